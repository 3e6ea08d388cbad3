using Engine;
using Game.Data;

namespace Game.Modes.Screens;

public sealed class DungeonScene : Scene
{
    protected override void Build()
    {
        var manager = new DungeonLevelManager();
        var ui = new ChallengeUI();
        Scenes.Add(new SceneObject { Name = "Dungeon", Components = [manager, new DungeonInitializer()], Children = [ui] });
        var progress = LevelData.Current;
        string title = $"DUNGEON {progress.DungeonIndex + 1}-{progress.DungeonLevelIndex + 1}";
        ui.Init(manager.ChallengeRun, title, $"{manager.Dungeon.DungeonName}: reach the keys!", manager.StartLevel);
    }
}
