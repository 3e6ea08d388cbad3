namespace Game;

/// <summary>Which of the game's scenes was entered last.</summary>
public enum SceneFlowState
{
    MainGame,
    Battle,
    Dungeon,
    Tower,
}
