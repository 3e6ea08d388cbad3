namespace Engine;

/// <summary>
/// What can stand in a scene: an object, or a component on one. It lives from the moment it is added to a scene
/// or to something that lives, until it is destroyed. Override a step to take part in it; nothing else is needed.
/// </summary>
public abstract class SceneItem : ILiving
{
    internal readonly StepKinds Kinds;

    /// <summary>Places in the lists of the host's steps, -1 while absent.</summary>
    internal int FirstSlot = -1, FixedSlot = -1, UpdateSlot = -1, LateSlot = -1;

    internal bool HasRoutines, HasTweens, HadFirstFrame;
    private bool active = true, heardEnabled;

    protected SceneItem() => Kinds = StepKindsOfType.Find(GetType());

    /// <summary>Its own switch.</summary>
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

    /// <summary>Its own switch and those of all above it. False before it lives.</summary>
    public bool ActiveInScene { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>The host it lives in, null before that.</summary>
    internal Host? Host { get; private set; }

    /// <summary>What it hangs on, null for the roots of a scene.</summary>
    internal abstract SceneObject? Above { get; }

    /// <summary>Once in its life, through the whole new tree, parents first, also on what is switched off.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once in its life, before its first <see cref="Update"/>.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void FixedUpdate() { }

    protected virtual void Update() { }

    protected virtual void LateUpdate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Two colliders began to touch.</summary>
    protected virtual void OnContact(Contact contact) { }

    /// <summary>They parted. Not called when one was switched off or destroyed.</summary>
    protected virtual void OnContactEnded(Contact contact) { }

    /// <summary>Start a routine that ends when this is switched off or destroyed. Refused while this is off.</summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        if (!ActiveInScene)
        {
            Log.Write($"{this} is switched off or gone and starts no routine.");
            steps.Dispose();
            return default;
        }

        return Host!.Routines.Start(steps, this, endsWhenOff: true);
    }

    /// <summary>Start a routine that ends only when this is destroyed.</summary>
    public Routine RunWhileAlive(IEnumerator<Wait> steps)
    {
        if (IsDestroyed || Host == null)
        {
            Log.Write($"{this} does not live and starts no routine.");
            steps.Dispose();
            return default;
        }

        return Host.Routines.Start(steps, this, endsWhenOff: false);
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

    /// <summary>The tree below, for those passes that go through all of it. Lists may change during a pass.</summary>
    internal virtual SceneItem? Below(int index) => null;

    /// <summary>For the engine's own lists, before the callbacks run.</summary>
    internal virtual void ActivityChanged() { }

    internal virtual void LifeEnded() { }

    /// <summary>Begin to live, with all below.</summary>
    internal void BeginLife(Host host)
    {
        Create(host);
        RefreshActivity();
    }

    /// <summary>Bring this and all below in line with the switches above.</summary>
    internal void RefreshActivity()
    {
        if (Host == null || IsDestroyed)
        {
            return;
        }

        MarkActivity(Above == null || Above.ActiveInScene);
        AnnounceActivity();
    }

    /// <summary>End all lives from here down. The caller takes it out of its parent.</summary>
    internal void EndLife()
    {
        if (IsDestroyed)
        {
            return;
        }

        if (Host != null)
        {
            MarkActivity(false);
            AnnounceActivity();
        }

        Die();
    }

    private void Create(Host host)
    {
        if (Host == null && !IsDestroyed)
        {
            Host = host;
            host.Guard(this, static item => item.OnCreated());
        }

        CallBelow(static (item, host) => item.Create(host), host);
    }

    /// <summary>For calls that may change the lists: where one leaves, the next one stands in its place.</summary>
    private void CallBelow(Action<SceneItem, Host> call, Host host)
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

    private void MarkActivity(bool above)
    {
        bool next = above && active && !IsDestroyed;
        if (next == ActiveInScene && next == heardEnabled)
        {
            return; // all below is in line already
        }

        ActiveInScene = next;
        for (int i = 0; Below(i) is { } item; i++)
        {
            item.MarkActivity(next);
        }
    }

    /// <summary>Flags first, then calls: a parent's OnEnabled may already use its children.</summary>
    private void AnnounceActivity()
    {
        if (Host == null)
        {
            return;
        }

        if (heardEnabled != ActiveInScene)
        {
            heardEnabled = ActiveInScene;
            ActivityChanged();
            if (heardEnabled)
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
        else if (!heardEnabled)
        {
            return; // it was off before: so was all below
        }

        CallBelow(static (item, _) => item.AnnounceActivity(), Host);
    }

    private void Die()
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
            item.Die();
        }
    }
}
