using Engine;

namespace Game;

/// <summary>The root of all screens. It lives as long as the game and tells the screens when to show themselves.</summary>
public sealed class UIManager : Singleton<UIManager>
{
    /// <summary>Raised after every change, also to the state that was there.</summary>
    public Action? OnStateChanged { get; set; }

    public State CurrentState { get; private set; }

    public ServiceLocator<Element> DialogLocator { get; } = new();

    public CurrencyUIController CurrencyUIController { get; } = new();

    public PopupController PopupController { get; } = new();

    public void Init()
    {
        Object.KeepAcrossScenes = true;
        EnterLoadingState();
    }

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
}
