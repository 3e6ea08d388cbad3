using System.Numerics;
using Engine;

namespace Game;

/// <summary>The root of all screens. It lives as long as the game and tells the screens when to show themselves.</summary>
public sealed class UIManager : Singleton<UIManager>
{
    /// <summary>Width to height of a standard button.</summary>
    public const float DefaultButtonAspectRatio = 2.4f;

    /// <summary>Raised after every change, also to the state that was there.</summary>
    public Action? OnStateChanged { get; set; }

    public State CurrentState { get; private set; }

    /// <summary>The screens, from bottom to top.</summary>
    public Canvas MainCanvas { get; } = new() { Name = "Screens", Order = CanvasOrder.Screens };

    public LevelStarterButton LevelStarterButton { get; } = new();

    public IdlePanel IdlePanel { get; } = new();

    public TimeMachineSlider TimeMachineSlider { get; } = new();

    /// <summary>Every dialog lies here, whoever made it.</summary>
    public Canvas DialogsParent { get; } = new() { Name = "Dialogs", Order = CanvasOrder.Dialogs };

    /// <summary>Counters that come in only while something flies to them.</summary>
    public Canvas CurrencyAnimationLabelsParent { get; } = new() { Name = "Flying currencies", Order = CanvasOrder.FlyingCurrencies };

    /// <summary>The icons of the texts by name, to be shown as images.</summary>
    public Dictionary<string, EmojiData> EmojiDictionary => field ??= BuildEmojiDictionary();

    public StatsDisplayConfig StatsDisplayConfig => StatsDisplayConfig.Current;

    public RarityVisualsConfig RarityVisualsConfig => RarityVisualsConfig.Current;

    public ServiceLocator<DialogBase> DialogLocator { get; } = new();

    public RewardDisplayController RewardDisplayController { get; } = new();

    public NotificationBoxController NotificationBoxController { get; } = new();

    public TooltipController TooltipController { get; } = new();

    public CurrencyUIController CurrencyUIController { get; } = new();

    public PopupController PopupController { get; } = new();

    /// <summary>Build the screens and wait for the first scene.</summary>
    public void Init()
    {
        Object.KeepAcrossScenes = true;
        Object.Add(MainCanvas);
        Object.Add(DialogsParent);
        Object.Add(CurrencyAnimationLabelsParent);
        Object.Add(new Canvas { Name = "Notifications", Order = CanvasOrder.Notifications, Children = [NotificationBoxController, TooltipController] });
        RewardDisplayController.Setup();
        NotificationBoxController.Setup();
        TooltipController.Setup();
        BuildScreens();

        // The order in which they are found is the one in which they hear of a new state.
        var elements = new List<StateUIElement>();
        Object.FindAllBelow(elements, alsoInactive: true);
        foreach (var element in elements)
        {
            element.Setup();
        }

        PopupController.Init();
        InitStateMachine();
    }

    public void InitStateMachine() => EnterLoadingState();

    public void ChangeState(State state)
    {
        CurrentState = state;
        OnStateChanged?.Invoke();
    }

    public void EnterLoadingState() => ChangeState(State.Loading);

    public void EnterMenuState()
    {
        ChangeState(State.Menu);
        TimelinePassManager.Instance.TrySetTimelinePassState();
        AppRatingManager.Instance.TryTriggerRateUs();
    }

    public void EnterInGameState() => ChangeState(State.InGame);

    public void EnterLevelSuccessState() => ChangeState(State.LevelSuccess);

    public void EnterLevelFailState() => ChangeState(State.LevelFail);

    public void EnterEraUnlockState() => ChangeState(State.EraUnlock);

    public void EnterTimelineUnlockState() => ChangeState(State.TimelineUnlock);

    public void EnterBattleMenuState() => ChangeState(State.BattleMenu);

    public void EnterTowerMenuState() => ChangeState(State.TowerMenu);

    public void EnterMineGameplayState() => ChangeState(State.MineGameplay);

    private static Dictionary<string, EmojiData> BuildEmojiDictionary() =>
        Assets.NamesOf<Sprite>().Select(Assets.Get<Sprite>).ToDictionary(
            static sprite => sprite.Name,
            static sprite => new EmojiData(sprite, new Vector2(sprite.Place.X / sprite.Picture.Width, sprite.Place.Y / sprite.Picture.Height)));

    /// <summary>What lies on the main canvas, bottom to top.</summary>
    private void BuildScreens()
    {
        MainCanvas.Add(LevelStarterButton);
        MainCanvas.Add(IdlePanel);
        MainCanvas.Add(new LevelLabel());
        MainCanvas.Add(new EnergyLabel());
        MainCanvas.Add(new EnergyLabelAnimation());
        MainCanvas.Add(TimeMachineSlider);
        MainCanvas.Add(new CurrencyLabelsContainerStateUIElement(
            new CurrencyLabelsContainer(inOneRow: true, horizontalOffset: 150), [CurrencyType.Diamond, CurrencyType.Coin], State.Menu));
        MainCanvas.Add(new CurrencyLabelsContainerStateUIElement(
            new CurrencyLabelsContainer(), [CurrencyType.Coin, CurrencyType.Diamond], State.InGame));
        MainCanvas.Add(new LevelEndPanel());
        MainCanvas.Add(new EraUnlockPanel());
        MainCanvas.Add(new TimelineUnlockPanel());
        MainCanvas.Add(new SettingsButton());
        AdManager.Instance.BannerService.BannerPlaceHolder = MainCanvas.Add(new BannerPlaceholder());
    }
}
