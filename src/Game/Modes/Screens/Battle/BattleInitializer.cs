using Game.Levels.Screens;

namespace Game.Modes.Screens;

public sealed class BattleInitializer : SideModeInitializer
{
    protected override void LoadFirstLevel()
    {
        var manager = BattleLevelManager.Instance;
        manager.Init();
        manager.LoadNextLevel();
        Object.Add(new BattleUI()).Init(manager);
    }
}
