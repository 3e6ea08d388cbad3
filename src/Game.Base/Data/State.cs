using Game.Ui;

namespace Game.Data;

/// <summary>The states of the UI. Each <see cref="StateUIElement"/> lists the states in which it is shown.</summary>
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
