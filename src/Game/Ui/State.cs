namespace Game;

/// <summary>What the screen is about. Each of its elements knows in which states it is there.</summary>
public enum State
{
    None,
    Menu,
    InGame,
    LevelSuccess,
    LevelFail,
    EraUnlock,
    TimelineUnlock,
    Loading,
    BattleMenu,
    TowerMenu,
    MineGameplay,
}
