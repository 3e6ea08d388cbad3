namespace Engine;

/// <summary>A node of the scene graph. Subclasses build their children and components in the constructor.</summary>
public partial class SceneObject : SceneItem
{
    private readonly ItemList<SceneObject> _children = [];
    private readonly ItemList<Component> _components = [];

    public SceneObject()
    {
        Name = GetType().Name;
        _children.Owner = this;
        _components.Owner = this;
    }

    public string Name { get; set; }

    public Layer Layer { get; set; }

    /// <summary>Keeps this object and its descendants when another scene is loaded. Only applies to scene roots.</summary>
    public bool KeepAcrossScenes { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>True while the object waits in its pool.</summary>
    public bool IsIdle => PoolEntry is { IsIdle: true };

    public ItemList<SceneObject> Children
    {
        get => _children;
        init => AddAll(value);
    }

    public ItemList<Component> Components
    {
        get => _components;
        init => AddAll(value);
    }

    /// <summary>The index among its siblings. In the UI, later siblings are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
            {
                return;
            }

            int next = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings.IndexOf(this) != next)
            {
                siblings.Remove(this);
                siblings.Insert(next, this);
                Parent?.OnChildrenChanged();
            }
        }
    }

    internal override SceneObject? ParentObject => Parent;

    /// <summary>Null unless a pool created this object.</summary>
    internal Pool.Entry? PoolEntry { get; set; }

    private ItemList<SceneObject>? Siblings => Parent?._children ?? Host?.Roots;

    /// <summary>Adds a child or a component. A child keeps its local transform.</summary>
    public T Add<T>(T item)
        where T : SceneItem
    {
        if (WarnIfDestroyed(item))
        {
            return item;
        }

        switch (item)
        {
            case Component component:
                component.AttachTo(this);
                _components.Insert(_components.Count, component);
                break;
            case SceneObject child when child.Parent == null && child.Host == null:
                child.Parent = this;
                _children.Insert(_children.Count, child);
                child.InvalidateTransform();
                child.OnParentChanged();
                OnChildrenChanged();
                break;
            case SceneObject child:
                child.SetParent(this, keepWorldTransform: false);
                return item;
        }

        if (Host != null && !IsDestroyed)
        {
            item.EnterScene(Host);
        }

        return item;
    }

    /// <summary>This object if it is a T, otherwise its first component of that type.</summary>
    public T? Find<T>()
        where T : class
    {
        if (this is T self)
        {
            return self;
        }

        foreach (var component in _components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Like <see cref="Find{T}"/>, but throws if there is no match.</summary>
    public T Get<T>()
        where T : class =>
        Find<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");

    public T GetOrAdd<T>()
        where T : Component, new() =>
        Find<T>() ?? Add(new T());

    /// <summary>The first T on this object or its descendants, depth first.</summary>
    public T? FindInTree<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !ActiveInScene)
        {
            return null;
        }

        if (Find<T>() is { } found)
        {
            return found;
        }

        foreach (var child in _children)
        {
            if (child.FindInTree<T>(includeInactive) is { } below)
            {
                return below;
            }
        }

        return null;
    }

    /// <summary>Collects every T on this object and its descendants, parents first.</summary>
    public void FindAllInTree<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !ActiveInScene)
        {
            return;
        }

        if (this is T self)
        {
            found.Add(self);
        }

        foreach (var component in _components)
        {
            if (component is T part)
            {
                found.Add(part);
            }
        }

        foreach (var child in _children)
        {
            child.FindAllInTree(found, includeInactive);
        }
    }

    /// <summary>Reparents the object; null makes it a scene root.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldTransform = true)
    {
        if (WarnIfDestroyed(this) || (parent == Parent && (parent != null || Host != null)))
        {
            return;
        }

        if (parent != null && IsAncestorOf(parent))
        {
            throw new InvalidOperationException($"Cannot parent {Name} to {parent.Name}: that would create a cycle.");
        }

        var (position, rotation, scale) = keepWorldTransform ? (WorldPosition, WorldRotation, WorldScale) : default;
        var host = Host ?? parent?.Host;
        ChangeParent(parent, host);
        if (keepWorldTransform)
        {
            WorldPosition = position;
            WorldRotation = rotation;
            LocalScale = parent == null ? scale : Divide(scale, parent.WorldScale);
        }

        if (Host == null && host != null)
        {
            EnterScene(host);
        }
        else
        {
            RefreshActiveState();
        }
    }

    /// <summary>Destroys the object and its descendants at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsDestroyed && Host != null)
        {
            Host.DestroyLater(this);
        }
        else
        {
            DestroyNow();
        }
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
        {
            return;
        }

        DestroyTree();
        Siblings?.Remove(this);
        if (Parent is { IsDestroyed: false } parent)
        {
            parent.OnChildrenChanged();
        }

        Parent = null;
    }

    /// <summary>Returns the object to its pool, or destroys it if it isn't pooled.</summary>
    public void Return()
    {
        if (PoolEntry != null)
        {
            PoolEntry.Pool.Return(this);
        }
        else
        {
            Destroy();
        }
    }

    public override string ToString() => Name;

    /// <summary>Logs and returns true if an item that is being attached was already destroyed.</summary>
    internal static bool WarnIfDestroyed(SceneItem item)
    {
        if (item.IsDestroyed)
        {
            Log.Write($"Cannot attach {item}: it has been destroyed.");
        }

        return item.IsDestroyed;
    }

    internal override SceneItem? GetChildItem(int index)
    {
        if (index < _components.Count)
        {
            return _components[index];
        }

        index -= _components.Count;
        return index < _children.Count ? _children[index] : null;
    }

    internal override void OnDestroying()
    {
        if (PoolEntry is not { } entry)
        {
            return;
        }

        entry.Pool.Untrack(entry);
        entry.Notify(static listener => listener.OnDestroyPoolObject());
    }

    internal virtual void OnParentChanged() { }

    /// <summary>Called when a child is added, removed or reordered.</summary>
    internal virtual void OnChildrenChanged() { }

    /// <summary>True for the object itself, too.</summary>
    private bool IsAncestorOf(SceneObject? other) => other != null && (other == this || IsAncestorOf(other.Parent));

    /// <summary>Makes the object the last child of its new parent, or the last root of the host.</summary>
    private void ChangeParent(SceneObject? parent, Host? host)
    {
        var oldParent = Parent;
        Siblings?.Remove(this);
        Parent = parent;
        var siblings = parent?._children ?? host?.Roots;
        siblings?.Insert(siblings.Count, this);
        InvalidateTransform();
        OnParentChanged();
        oldParent?.OnChildrenChanged();
        parent?.OnChildrenChanged();
    }

    private void AddAll<T>(ItemList<T> items)
        where T : SceneItem
    {
        foreach (var item in items)
        {
            Add(item);
        }
    }
}
