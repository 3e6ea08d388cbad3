namespace Engine;

/// <summary>A thing that stands for itself in a scene. Its constructor builds its parts.</summary>
public partial class SceneObject : SceneItem
{
    private readonly ItemList<SceneObject> children = [];
    private readonly ItemList<Component> components = [];

    public SceneObject()
    {
        Name = GetType().Name;
        (children.Owner, components.Owner) = (this, this);
    }

    public string Name { get; set; }

    public Layer Layer { get; set; }

    /// <summary>It, and everything below, outlives the loading of another scene. For the roots of a scene.</summary>
    public bool KeepAcrossScenes { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>Waiting in its pool for its next use.</summary>
    public bool IsIdle => PoolEntry is { IsIdle: true };

    public ItemList<SceneObject> Children
    {
        get => children;
        init => AddAll(value);
    }

    public ItemList<Component> Components
    {
        get => components;
        init => AddAll(value);
    }

    /// <summary>Its place among its siblings: later ones are drawn over earlier ones on the screen.</summary>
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

    internal override SceneObject? Above => Parent;

    /// <summary>What its pool knows of it, if one made it.</summary>
    internal Pool.Entry? PoolEntry { get; set; }

    private ItemList<SceneObject>? Siblings => Parent?.children ?? Host?.Roots;

    /// <summary>Add a child or a component. A child keeps its local place.</summary>
    public T Add<T>(T item)
        where T : SceneItem
    {
        if (IsGone(item))
        {
            return item;
        }

        switch (item)
        {
            case Component component:
                component.SitOn(this);
                components.Insert(components.Count, component);
                break;
            case SceneObject child when child.Parent == null && child.Host == null:
                child.Parent = this;
                children.Insert(children.Count, child);
                child.MarkMoved();
                child.OnParentChanged();
                OnChildrenChanged();
                break;
            case SceneObject child:
                child.SetParent(this, keepWorldPlace: false);
                return item;
        }

        if (Host != null && !IsDestroyed)
        {
            item.BeginLife(Host);
        }

        return item;
    }

    /// <summary>Itself, else its first component that is a T.</summary>
    public T? Find<T>()
        where T : class
    {
        if (this is T self)
        {
            return self;
        }

        foreach (var component in components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>The same as <see cref="Find{T}"/>, or an error that names both.</summary>
    public T Get<T>()
        where T : class =>
        Find<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");

    public T GetOrAdd<T>()
        where T : Component, new() =>
        Find<T>() ?? Add(new T());

    /// <summary>The first T on this object or below it, depth first.</summary>
    public T? FindBelow<T>(bool alsoInactive = false)
        where T : class
    {
        if (!alsoInactive && !ActiveInScene)
        {
            return null;
        }

        if (Find<T>() is { } found)
        {
            return found;
        }

        foreach (var child in children)
        {
            if (child.FindBelow<T>(alsoInactive) is { } below)
            {
                return below;
            }
        }

        return null;
    }

    /// <summary>Every T on this object and below it, parents first.</summary>
    public void FindAllBelow<T>(List<T> found, bool alsoInactive = false)
        where T : class
    {
        if (!alsoInactive && !ActiveInScene)
        {
            return;
        }

        if (this is T self)
        {
            found.Add(self);
        }

        foreach (var component in components)
        {
            if (component is T part)
            {
                found.Add(part);
            }
        }

        foreach (var child in children)
        {
            child.FindAllBelow(found, alsoInactive);
        }
    }

    /// <summary>Hang it on another object, or make it a root of the scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (IsGone(this) || (parent == Parent && (parent != null || Host != null)))
        {
            return;
        }

        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
            {
                throw new InvalidOperationException($"{Name} can't hang on {parent!.Name}, which hangs on it.");
            }
        }

        var (position, rotation, scale) = keepWorldPlace ? (WorldPosition, WorldRotation, WorldScale) : default;
        var former = Parent;
        Siblings?.Remove(this);
        Parent = parent;
        var host = Host ?? parent?.Host;
        var siblings = parent?.children ?? host?.Roots;
        siblings?.Insert(siblings.Count, this);
        MarkMoved();
        OnParentChanged();
        former?.OnChildrenChanged();
        parent?.OnChildrenChanged();

        if (keepWorldPlace)
        {
            (WorldPosition, WorldRotation) = (position, rotation);
            LocalScale = parent == null ? scale : Divide(scale, parent.WorldScale);
        }

        if (Host == null && host != null)
        {
            BeginLife(host);
        }
        else
        {
            RefreshActivity();
        }
    }

    /// <summary>Gone, with all below, at the end of this frame.</summary>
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

        EndLife();
        Siblings?.Remove(this);
        if (Parent is { IsDestroyed: false } parent)
        {
            parent.OnChildrenChanged();
        }

        Parent = null;
    }

    /// <summary>Back to its pool; destroyed if no pool made it.</summary>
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

    /// <summary>Whether it can't be put anywhere any more. That is told, for somebody tries to.</summary>
    internal static bool IsGone(SceneItem item)
    {
        if (item.IsDestroyed)
        {
            Log.Write($"{item} was destroyed and can't be put anywhere.");
        }

        return item.IsDestroyed;
    }

    internal override SceneItem? Below(int index)
    {
        if (index < components.Count)
        {
            return components[index];
        }

        index -= components.Count;
        return index < children.Count ? children[index] : null;
    }

    internal override void LifeEnded()
    {
        if (PoolEntry is not { } entry)
        {
            return;
        }

        entry.Pool.Forget(entry);
        entry.Tell(static listener => listener.OnDestroyPoolObject());
    }

    /// <summary>It hangs on another object now.</summary>
    internal virtual void OnParentChanged() { }

    /// <summary>A child came, went or changed its place among the others.</summary>
    internal virtual void OnChildrenChanged() { }

    private void AddAll<T>(ItemList<T> items)
        where T : SceneItem
    {
        foreach (var item in items)
        {
            Add(item);
        }
    }
}
