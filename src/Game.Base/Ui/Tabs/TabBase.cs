using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>One page of a <see cref="TabController"/>. A hidden tab stays active, so its coroutines keep running.</summary>
public abstract class TabBase : Element
{
    private readonly HashSet<DialogBase> _coveringDialogs = [];
    private bool _isBuilt;

    /// <param name="name">Shown on the tab's button and in the panel's header.</param>
    protected TabBase(string name, BaseNavigationPanelLockController? lockController = null)
    {
        Name = name;
        Anchor = Anchor.Fill;
        LockController = lockController;
        Add(Content);
        if (lockController != null)
        {
            Add(lockController).UnlockView = Content;
        }
    }

    public event Action? OnTabFocused;

    public event Action? OnTabUnfocused;

    public TabButton TabButton { get; private set; } = null!;

    public bool IsFocused { get; private set; }

    /// <summary>True between <see cref="OnShown"/> and <see cref="OnHidden"/>.</summary>
    public bool IsShown { get; private set; }

    public bool IsIndicatorOn => TabButton.IsIndicatorActive;

    public virtual bool IsLocked => LockController is { IsLocked: true };

    /// <summary>The dialogs requested through <see cref="GetDialog{T}"/>.</summary>
    public ServiceLocator<DialogBase> DialogLocator { get; } = new();

    /// <summary>Shown on the right of the header.</summary>
    public virtual ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [];

    /// <summary>Shown on the left of the header.</summary>
    public virtual ReadOnlySpan<CurrencyType> FeatureCurrenciesToDisplay => [];

    protected BaseNavigationPanelLockController? LockController { get; }

    /// <summary>Parent of the tab's views; hidden while the tab is locked.</summary>
    protected Element Content { get; } = new() { Anchor = Anchor.Fill };

    /// <summary>The rule for the dot on the tab's button. Without an override, the dot changes only through <see cref="SetIndicator"/>.</summary>
    protected virtual bool ShowsIndicator => IsIndicatorOn;

    /// <summary>True while a dialog from <see cref="GetCoveringDialog{T}"/> is open.</summary>
    protected bool IsCovered => _coveringDialogs.Any(static dialog => dialog.IsEnabled);

    /// <summary>Called once. Subscribe here; create views in <see cref="Build"/>.</summary>
    public virtual void Setup(TabButton tabButton)
    {
        TabButton = tabButton;
        tabButton.Setup(Name);
    }

    /// <summary>Called on every tab when its owner opens.</summary>
    public virtual void Init()
    {
        TabButton.Init();
        LockController?.Init();
        RefreshIndicator();
    }

    public virtual void Exit()
    {
        TabButton.Exit();
        Hide();
    }

    public virtual void OnTabFocus()
    {
        IsFocused = Visible = true;
        TabButton.Activate();
        if (!IsLocked && !IsShown)
        {
            EnsureBuilt();
            IsShown = true;
            OnShown();
        }

        RefreshIndicator();
        OnTabFocused?.Invoke();
    }

    public virtual void OnTabUnfocus()
    {
        IsFocused = Visible = false;
        TabButton.Deactivate();
        Hide();
        RefreshIndicator();
        OnTabUnfocused?.Invoke();
    }

    public virtual void OnParentPanelFocused()
    {
    }

    public virtual void OnParentPanelUnfocused()
    {
    }

    public virtual void OnParentPanelFocusCompleted()
    {
    }

    public void SetIndicator(bool active) => TabButton.ToggleIndicator(active);

    /// <summary>Applies <see cref="ShowsIndicator"/>. Runs by itself when the owner opens and when the focus changes.</summary>
    public virtual void RefreshIndicator() => SetIndicator(ShowsIndicator);

    /// <summary>Creates the views now, for callers that need them before the tab is first shown.</summary>
    public void EnsureBuilt()
    {
        if (!_isBuilt)
        {
            _isBuilt = true;
            Build();
        }
    }

    /// <summary>Returns a dialog like <see cref="UIManager.GetDialog{T}"/> and remembers it as one of this tab's.</summary>
    public T GetDialog<T>()
        where T : DialogBase, new()
    {
        var dialog = UIManager.Instance.GetDialog<T>();
        DialogLocator.Register(dialog);
        return dialog;
    }

    /// <summary>Like <see cref="GetDialog{T}"/>; the dialog also calls <see cref="OnCoverChanged"/> when it opens or closes.</summary>
    public T GetCoveringDialog<T>()
        where T : DialogBase, new()
    {
        var dialog = GetDialog<T>();
        if (_coveringDialogs.Add(dialog))
        {
            dialog.OnInit += OnCoverChanged;
            dialog.OnExit += OnCoverChanged;
        }

        return dialog;
    }

    protected virtual void OnCoverChanged()
    {
    }

    /// <summary>Creates the views in <see cref="Content"/>. Called once, on the first focus while unlocked.</summary>
    protected virtual void Build()
    {
    }

    /// <summary>Fill the views and subscribe here. Never called while locked, and always followed by one <see cref="OnHidden"/>.</summary>
    protected virtual void OnShown()
    {
    }

    protected virtual void OnHidden()
    {
    }

    private void Hide()
    {
        if (IsShown)
        {
            IsShown = false;
            OnHidden();
        }
    }
}
