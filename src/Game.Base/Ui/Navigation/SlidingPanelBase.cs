using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>One full-screen panel of the main navigation. Register a subclass with <see cref="SlidingPanelAttribute"/>.</summary>
public abstract class SlidingPanelBase : Element
{
    private const float ButtonMoveSeconds = 0.5f;

    private readonly NavigationPanelLockController? _lockController;
    private readonly Element _touchBlocker = new() { Anchor = Anchor.Fill, HitTest = HitTestMode.Block, Active = false };
    private Tween _buttonTween;
    private bool _isBuilt;

    /// <param name="name">Label of the bar button; in capitals, the default title.</param>
    /// <param name="lockController">Null for a panel that is always open.</param>
    protected SlidingPanelBase(NavigationState navigationState, string name, string icon, NavigationPanelLockController? lockController = null)
    {
        NavigationState = navigationState;
        Title = name.ToUpperInvariant();
        _lockController = lockController;
        Anchor = Anchor.Fill;
        MovesAsAWhole = true;
        MenuButton = new MenuButton(name, icon);
        if (navigationState != NavigationState.Home)
        {
            Add(new Kit.Page());
        }

        Add(Content);
        if (lockController != null)
        {
            Add(lockController.Inset(0, HeaderLabel.Height, 0, NavigationMenu.BarHeight)).UnlockView = Content;
        }

        Add(HeaderLabel);
        Add(_touchBlocker);
    }

    public event Action? OnPanelFocused;

    public event Action? OnPanelUnfocused;

    /// <summary>Raised when the panel has finished sliding in.</summary>
    public event Action? OnPanelFocusedCompleted;

    public NavigationState NavigationState { get; }

    /// <summary>Position relative to the middle of the row.</summary>
    public int PanelIndex { get; private set; }

    public MenuButton MenuButton { get; }

    public HeaderLabel HeaderLabel { get; } = new();

    public bool IsFocused { get; private set; }

    /// <summary>The width that the panel's own widgets take in the top left corner, where the energy label stands.</summary>
    public virtual float TopLeftWidth => 0;

    public bool IsLocked => _lockController is { IsLocked: true };

    internal Tween Slide { get; set; }

    /// <summary>Calls <see cref="OnPanelFocusComplete"/>. Kept, so that no slide allocates it.</summary>
    internal Action SlidIn => field ??= OnPanelFocusComplete;

    /// <summary>Calls <see cref="OnPanelUnfocusComplete"/>.</summary>
    internal Action SlidOut => field ??= OnPanelUnfocusComplete;

    /// <summary>The area between the header and the bar; hidden while the panel is locked.</summary>
    protected Element Content { get; } = new Element().Inset(0, HeaderLabel.Height, 0, NavigationMenu.BarHeight);

    protected string Title { get; }

    /// <summary>Called once, when the menu is first shown. Subscribe here; create views in <see cref="Build"/>.</summary>
    public virtual void Setup(int panelIndex, Action onButtonClick)
    {
        PanelIndex = panelIndex;
        MenuButton.OnClicked += onButtonClick;
        SetInitialEnabledState();
    }

    /// <summary>Called on every panel whenever the menu is entered.</summary>
    public virtual void Init() => _lockController?.Init();

    /// <summary>Called on every panel whenever the menu is left. The active panel keeps its focus.</summary>
    public virtual void Exit() => HeaderLabel.Exit();

    /// <summary>Called when the panel starts to slide in, and again whenever the menu reopens on it.</summary>
    public virtual void OnPanelFocus()
    {
        IsFocused = true;
        Active = true;
        _touchBlocker.Active = false;
        if (!_isBuilt && !IsLocked)
        {
            _isBuilt = true;
            Build();
        }

        MoveButton(isRaised: true);
        OnPanelFocused?.Invoke();
    }

    public virtual void OnPanelFocusComplete() => OnPanelFocusedCompleted?.Invoke();

    public virtual void OnPanelUnfocus()
    {
        IsFocused = false;
        _touchBlocker.Active = true;
        MoveButton(isRaised: false);
        HideDialogs();
        OnPanelUnfocused?.Invoke();
    }

    public virtual void OnPanelUnfocusComplete()
    {
        HeaderLabel.Exit();
        Active = false;
    }

    public virtual void OnSlide(float delta) => MenuButton.Move(delta);

    public void SetAnchoredPosX(float x) => Position = Position with { X = x };

    public static void HideDialogs() => UIManager.Instance.DialogLocator.ForEach(static dialog =>
    {
        if (dialog is { IsEnabled: true, ForceShow: false })
        {
            dialog.Exit();
        }
    });

    /// <summary>Creates the views in <see cref="Content"/>. Called once, on the first focus while unlocked.</summary>
    protected virtual void Build()
    {
    }

    protected virtual void SetInitialEnabledState()
    {
        MenuButton.Move(0);
        MenuButton.SetBackgroundImage(false);
    }

    private void MoveButton(bool isRaised)
    {
        MenuButton.SetBackgroundImage(isRaised);
        _buttonTween.Kill();
        _buttonTween = Tween.To(
            this, static panel => panel.MenuButton.LastDeltaPos, static (panel, delta) => panel.OnSlide(delta), isRaised ? 1 : 0, ButtonMoveSeconds);
    }
}
