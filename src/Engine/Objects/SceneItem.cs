namespace Engine;

/// <summary>
/// Base class of scene objects and components. An item is live from the moment it is added to the scene or to a live
/// object until it is destroyed. Overriding an update callback is enough to register for it.
/// </summary>
public abstract class SceneItem : ILiving
{
    internal readonly StepKinds Kinds;

    /// <summary>Indices in the host's update lists; -1 if not registered.</summary>
    internal int FirstSlot = -1, FixedSlot = -1, UpdateSlot = -1, LateSlot = -1;

    internal bool HasRoutines, HasTweens, HadFirstFrame;
    private bool active = true, wasEnabled;

    protected SceneItem() => Kinds = StepKindsOfType.Find(GetType());

    /// <summary>The item's own active flag, regardless of its ancestors.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
            {
                return;
            }

            active = value;
            RefreshActivity();
        }
    }

    /// <summary>True if the item is in the scene and it and all its ancestors are active.</summary>
    public bool ActiveInScene { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Null until the item is added to the scene.</summary>
    internal Host? Host { get; private set; }

    /// <summary>The parent, or a component's owner; null for scene roots.</summary>
    internal abstract SceneObject? Above { get; }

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
    public Routine Run(IEnumerator<Wait> coroutine)
    {
        if (!ActiveInScene)
        {
            Log.Write($"Cannot start a coroutine on {this}: it is inactive or destroyed.");
            coroutine.Dispose();
            return default;
        }

        return Host!.Routines.Start(coroutine, this, endsWhenOff: true);
    }

    /// <summary>Starts a coroutine that stops only when this item is destroyed.</summary>
    public Routine RunWhileAlive(IEnumerator<Wait> coroutine)
    {
        if (IsDestroyed || Host == null)
        {
            Log.Write($"Cannot start a coroutine on {this}: it is destroyed or not in the scene.");
            coroutine.Dispose();
            return default;
        }

        return Host.Routines.Start(coroutine, this, endsWhenOff: false);
    }

    public void StopRoutines()
    {
        if (HasRoutines)
        {
            Host!.Routines.StopOwned(this, alsoWhileAlive: true);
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
    internal virtual SceneItem? Below(int index) => null;

    /// <summary>Engine hook, called before OnEnabled or OnDisabled.</summary>
    internal virtual void ActivityChanged() { }

    internal virtual void LifeEnded() { }

    /// <summary>Creates and activates this item and its descendants.</summary>
    internal void BeginLife(Host host)
    {
        Create(host);
        RefreshActivity();
    }

    /// <summary>Recomputes the active state of this item and its descendants.</summary>
    internal void RefreshActivity()
    {
        if (Host == null || IsDestroyed)
        {
            return;
        }

        PropagateActiveState(Above == null || Above.ActiveInScene);
        RaiseActiveCallbacks();
    }

    /// <summary>Destroys this item and its descendants. The caller removes it from its parent.</summary>
    internal void EndLife()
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
            host.Guard(this, static item => item.OnCreated());
        }

        ForEachChild(static (item, host) => item.Create(host), host);
    }

    /// <summary>Tolerates a child removing itself during the call: the index advances only if the child is still there.</summary>
    private void ForEachChild(Action<SceneItem, Host> call, Host host)
    {
        for (int i = 0; Below(i) is { } item;)
        {
            call(item, host);
            if (Below(i) == item)
            {
                i++;
            }
        }
    }

    private void PropagateActiveState(bool parentActive)
    {
        bool next = parentActive && active && !IsDestroyed;
        if (next == ActiveInScene && next == wasEnabled)
        {
            return; // the descendants are already up to date
        }

        ActiveInScene = next;
        for (int i = 0; Below(i) is { } item; i++)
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

        if (wasEnabled != ActiveInScene)
        {
            wasEnabled = ActiveInScene;
            ActivityChanged();
            if (wasEnabled)
            {
                Host.Steps.Join(this);
                Host.Guard(this, static item => item.OnEnabled());
            }
            else
            {
                Host.Steps.Leave(this);
                if (HasRoutines)
                {
                    Host.Routines.StopOwned(this, alsoWhileAlive: false);
                }

                Host.Guard(this, static item => item.OnDisabled());
            }
        }
        else if (!wasEnabled)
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
            StopRoutines();
            Host.Tweens.Forget(this);
            Host.Guard(this, static item => item.LifeEnded());
            Host.Guard(this, static item => item.OnDestroyed());
        }

        for (int i = 0; Below(i) is { } item; i++)
        {
            item.RaiseDestroyed();
        }
    }
}
