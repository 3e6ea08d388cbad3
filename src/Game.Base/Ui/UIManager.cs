using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>The root of the UI: runs the UI state machine and holds the shared UI services. Survives scene loads.</summary>
public sealed class UIManager : Singleton<UIManager>
{
    private ScreenRegistry? _screens;

    /// <summary>Raised after every state change, including re-entering the current state.</summary>
    public event Action? OnStateChanged;

    /// <summary>Raised after <see cref="EnterMenuState"/> has tried the popups.</summary>
    public event Action? OnMenuEntered;

    /// <summary>Raised with a price in diamonds that the player tried to pay but can't. The shop offers a pack.</summary>
    public event Action<float>? OnDiamondsMissing;

    public State CurrentState { get; private set; }

    /// <summary>Parent of the screens, ordered by <see cref="ScreenLayer"/>.</summary>
    public Canvas MainCanvas { get; } = new() { Name = "Screens", Order = CanvasOrder.Screens };

    public NavigationMenu NavigationMenu => GetScreen<NavigationMenu>();

    /// <summary>The menu's panels: <c>Navigation.SlideTo(NavigationState.Shop)</c>.</summary>
    public SlidingPanelsController Navigation => NavigationMenu.SlidingPanelsController;

    /// <summary>Parent of all dialogs.</summary>
    public Canvas DialogsParent { get; } = new() { Name = "Dialogs", Order = CanvasOrder.Dialogs };

    /// <summary>Parent of the labels that are shown only during a currency fly-in.</summary>
    public Canvas CurrencyAnimationLabelsParent { get; } = new() { Name = "Flying currencies", Order = CanvasOrder.FlyingCurrencies };

    /// <summary>The rich-text icons by name, for use as images.</summary>
    public Dictionary<string, EmojiData> EmojiDictionary => field ??= BuildEmojiDictionary();

    /// <summary>The dialogs built so far; see <see cref="GetDialog{T}"/>.</summary>
    public ServiceLocator<DialogBase> DialogLocator { get; } = new();

    public RewardDisplayController RewardDisplayController { get; } = new();

    public NotificationBoxController NotificationBoxController { get; } = new();

    public TooltipController TooltipController { get; } = new();

    public CurrencyUIController CurrencyUIController { get; } = new();

    public PopupController PopupController { get; } = new();

    /// <summary>Sets up the UI services and enters the loading state.</summary>
    public void Init()
    {
        Object.KeepAcrossScenes = true;
        Object.Add(MainCanvas);
        Object.Add(DialogsParent);
        Object.Add(CurrencyAnimationLabelsParent);
        Object.Add(new Canvas { Name = "Notifications", Order = CanvasOrder.Notifications, Children = [NotificationBoxController, TooltipController] });
        ObjectPoolManager.Instance.GameplayPoolData.Add(Currency3DParticle.Template, 30);
        RewardDisplayController.Setup();
        NotificationBoxController.Setup();
        TooltipController.Setup();
        CurrencyUIController.Setup();

        // Elements added by hand before this call receive state changes in hierarchy order.
        var elements = new List<StateUIElement>();
        Object.FindAllInTree(elements, includeInactive: true);
        foreach (var element in elements)
        {
            element.Setup();
        }

        _screens = new ScreenRegistry(MainCanvas);
        _screens.BuildBootScreens();
        PopupController.Init();
        EventChannels.StateEntered.OnValueChanged += EnterState;
        EnterLoadingState();
    }

    /// <summary>Returns a screen marked with <see cref="UIScreenAttribute"/>, building it on first use.</summary>
    public T GetScreen<T>()
        where T : StateUIElement =>
        (_screens ?? throw new InvalidOperationException("The UI has not been initialized yet.")).Get<T>();

    /// <summary>Returns the dialog of a class, building and registering it on first use.</summary>
    public T GetDialog<T>()
        where T : DialogBase, new()
    {
        if (DialogLocator.Get<T>() is not { } dialog)
        {
            dialog = DialogsParent.Add(new T());
            DialogLocator.RegisterAs<T>(dialog);
            dialog.Setup();
        }

        return dialog;
    }

    /// <summary>Closes a dialog if it is open, without building it.</summary>
    public void CloseDialog<T>()
        where T : DialogBase
    {
        if (DialogLocator.Get<T>() is { IsEnabled: true } dialog)
        {
            dialog.Exit();
        }
    }

    public void ChangeState(State state)
    {
        CurrentState = state;
        _screens?.OnStateChanged(state);
        OnStateChanged?.Invoke();
    }

    public void EnterLoadingState() => ChangeState(State.Loading);

    public void EnterMenuState()
    {
        ChangeState(State.Menu);
        PopupController.TryTriggerPopups();
        PopupController.TriggerSessionBasedPopups();
        OnMenuEntered?.Invoke();
    }

    public void EnterBattleMenuState() => ChangeState(State.BattleMenu);

    public void EnterTowerMenuState() => ChangeState(State.TowerMenu);

    internal void ReportMissingDiamonds(float price) => OnDiamondsMissing?.Invoke(price);

    protected override void Update()
    {
        if (!Input.WasKeyPressed(Key.Escape))
        {
            return;
        }

        if (TooltipController.IsShown)
        {
            TooltipController.HideTooltip();
        }
        else
        {
            Modal.GoBack();
        }
    }

    private void EnterState(State state)
    {
        if (state == State.Menu)
        {
            EnterMenuState();
        }
        else
        {
            ChangeState(state);
        }
    }

    private static Dictionary<string, EmojiData> BuildEmojiDictionary() =>
        Assets.NamesOf<Sprite>().Select(Assets.Get<Sprite>).ToDictionary(
            static sprite => sprite.Name,
            static sprite => new EmojiData(sprite, new Vector2(sprite.SourceRect.X / sprite.Texture.Width, sprite.SourceRect.Y / sprite.Texture.Height)));
}
