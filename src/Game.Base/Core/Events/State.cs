namespace Game.Core;

/// <summary>What the player is doing. Each screen lists the states in which it is shown.</summary>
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
