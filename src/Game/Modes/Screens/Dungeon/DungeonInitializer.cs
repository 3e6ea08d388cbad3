using Game.Levels.Screens;

namespace Game.Modes.Screens;

public sealed class DungeonInitializer : SideModeInitializer
{
    protected override void LoadFirstLevel()
    {
        var manager = DungeonLevelManager.Instance;
        manager.Init();
        manager.LoadNextLevel();
    }
}
