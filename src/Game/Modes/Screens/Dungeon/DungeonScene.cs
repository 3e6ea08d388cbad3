using Engine;

namespace Game.Modes.Screens;

public sealed class DungeonScene : Scene
{
    protected override void Build()
    {
        var manager = new DungeonLevelManager();
        var ui = new ChallengeUI();
        Scenes.Add(new SceneObject { Name = "Dungeon", Components = [manager, new DungeonInitializer()], Children = [ui] });
        ui.Init(manager.ChallengeRun, manager.StartLevel);
    }
}
