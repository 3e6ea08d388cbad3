namespace Game.Screens;

/// <summary>The most recently entered scene.</summary>
public enum SceneFlowState
{
    MainGame,
    Battle,
    Dungeon,
    Tower,
}
