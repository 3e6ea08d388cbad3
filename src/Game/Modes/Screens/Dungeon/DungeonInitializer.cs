namespace Game.Modes.Screens;

public sealed class DungeonInitializer : SideModeInitializer
{
    protected override void LoadFirstLevel()
    {
        DungeonLevelManager.Instance.Init();
        DungeonLevelManager.Instance.LoadNextLevel();
    }
}
