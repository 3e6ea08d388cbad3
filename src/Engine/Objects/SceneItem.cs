namespace Engine;

/// <summary>
/// Base class of scene objects and components. An item is live from the moment it is added to the scene or to a live
/// object until it is destroyed. Overriding an update callback is enough to register for it.
/// </summary>
public abstract class SceneItem : IDestroyable
{
    internal readonly CallbackFlags Callbacks;

    /// <summary>Indices in the host's lists of what to update and draw; -1 if not registered.</summary>
    internal int FirstSlot = -1, FixedSlot = -1, UpdateSlot = -1, LateSlot = -1, DrawSlot = -1;

    internal bool HasCoroutines, HasTweens, HadFirstFrame;
    private bool _active = true, _wasEnabled;

    protected SceneItem() => Callbacks = CallbackFlagsCache.Find(GetType());

    /// <summary>The item's own active flag, regardless of its ancestors.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
            {
                return;
            }

            _active = value;
            RefreshActiveState();
        }
    }

    /// <summary>True if the item is in the scene and it and all its ancestors are active.</summary>
    public bool ActiveInScene { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Null until the item is added to the scene.</summary>
    internal Host? Host { get; private set; }

    /// <summary>The parent, or a component's owner; null for scene roots.</summary>
    internal abstract SceneObject? ParentObject { get; }

    /// <summary>Called once when the item enters the scene, parents first, even if the item is inactive.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Called once, before the first <see cref="Update"/>.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void FixedUpdate() { }

    protected virtual void Update() { }

    protected virtual void LateUpdate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Called when two colliders start touching.</summary>
    protected virtual void OnContact(Contact contact) { }

    /// <summary>Called when two colliders separate, but not when one is deactivated or destroyed.</summary>
    protected virtual void OnContactEnded(Contact contact) { }

    /// <summary>Starts a coroutine that stops when this item is deactivated or destroyed. Does nothing if the item is inactive.</summary>
    public Coroutine Run(IEnumerator<Wait> coroutine)
    {
        if (!ActiveInScene)
        {
            Log.Write($"Cannot start a coroutine on {this}: it is inactive or destroyed.");
            coroutine.Dispose();
            return default;
        }

        return Host!.Coroutines.Start(coroutine, this, stopsOnDisable: true);
    }

    /// <summary>Starts a coroutine that stops only when this item is destroyed.</summary>
    public Coroutine RunWhileAlive(IEnumerator<Wait> coroutine)
    {
        if (IsDestroyed || Host == null)
        {
            Log.Write($"Cannot start a coroutine on {this}: it is destroyed or not in the scene.");
            coroutine.Dispose();
            return default;
        }

        return Host.Coroutines.Start(coroutine, this, stopsOnDisable: false);
    }

    public void StopCoroutines()
    {
        if (HasCoroutines)
        {
            Host!.Coroutines.StopOwned(this, includeWhileAlive: true);
        }
    }

    public override string ToString() => GetType().Name;

    internal void CallFirstFrame() => OnFirstFrame();

    internal void CallFixedUpdate() => FixedUpdate();

    internal void CallUpdate() => Update();

    internal void CallLateUpdate() => LateUpdate();

    internal void CallContact(in Contact contact) => OnContact(contact);

    internal void CallContactEnded(in Contact contact) => OnContactEnded(contact);

    /// <summary>The component or child at an index; null past the end. Index-based because the lists may change during traversal.</summary>
    internal virtual SceneItem? GetChildItem(int index) => null;

    /// <summary>Engine hook, called before OnEnabled or OnDisabled.</summary>
    internal virtual void OnActiveChanged() { }

    internal virtual void OnDestroying() { }

    /// <summary>Draws the item in the world. Called while it is listed in <see cref="Renderer.Drawables"/>.</summary>
    internal virtual void Draw(WorldRenderer renderer) { }

    /// <summary>Creates and activates this item and its descendants.</summary>
    internal void EnterScene(Host host)
    {
        Create(host);
        RefreshActiveState();
    }

    /// <summary>Recomputes the active state of this item and its descendants.</summary>
    internal void RefreshActiveState()
    {
        if (Host == null || IsDestroyed)
        {
            return;
        }

        PropagateActiveState(ParentObject == null || ParentObject.ActiveInScene);
        RaiseActiveCallbacks();
    }

    /// <summary>Destroys this item and its descendants. The caller removes it from its parent.</summary>
    internal void DestroyTree()
    {
        if (IsDestroyed)
        {
            return;
        }

        if (Host != null)
        {
            PropagateActiveState(false);
            RaiseActiveCallbacks();
        }

        RaiseDestroyed();
    }

    private void Create(Host host)
    {
        if (Host == null && !IsDestroyed)
        {
            Host = host;
            host.InvokeGuarded(this, static item => item.OnCreated());
        }

        ForEachChild(static (item, host) => item.Create(host), host);
    }

    /// <summary>Tolerates a child removing itself during the call: the index advances only if the child is still there.</summary>
    private void ForEachChild(Action<SceneItem, Host> call, Host host)
    {
        for (int i = 0; GetChildItem(i) is { } item;)
        {
            call(item, host);
            if (GetChildItem(i) == item)
            {
                i++;
            }
        }
    }

    private void PropagateActiveState(bool parentActive)
    {
        bool next = parentActive && _active && !IsDestroyed;
        if (next == ActiveInScene && next == _wasEnabled)
        {
            return; // the descendants are already up to date
        }

        ActiveInScene = next;
        for (int i = 0; GetChildItem(i) is { } item; i++)
        {
            item.PropagateActiveState(next);
        }
    }

    /// <summary>Runs after all flags are set, so that a parent's OnEnabled can already use its children.</summary>
    private void RaiseActiveCallbacks()
    {
        if (Host == null)
        {
            return;
        }

        if (_wasEnabled != ActiveInScene)
        {
            _wasEnabled = ActiveInScene;
            OnActiveChanged();
            if (_wasEnabled)
            {
                Host.UpdateLists.Register(this);
                Host.InvokeGuarded(this, static item => item.OnEnabled());
            }
            else
            {
                Host.UpdateLists.Unregister(this);
                if (HasCoroutines)
                {
                    Host.Coroutines.StopOwned(this, includeWhileAlive: false);
                }

                Host.InvokeGuarded(this, static item => item.OnDisabled());
            }
        }
        else if (!_wasEnabled)
        {
            return; // already inactive, and so are the descendants
        }

        ForEachChild(static (item, _) => item.RaiseActiveCallbacks(), Host);
    }

    private void RaiseDestroyed()
    {
        if (IsDestroyed)
        {
            return;
        }

        IsDestroyed = true;
        if (Host != null)
        {
            StopCoroutines();
            Host.Tweens.KillOwned(this);
            Host.InvokeGuarded(this, static item => item.OnDestroying());
            Host.InvokeGuarded(this, static item => item.OnDestroyed());
        }

        for (int i = 0; GetChildItem(i) is { } item; i++)
        {
            item.RaiseDestroyed();
        }
    }
}
