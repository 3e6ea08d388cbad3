using Engine;

namespace Game.Modes;

public sealed class DungeonScene : Scene
{
    protected override void Build() => Scenes.Add(new SceneObject
    {
        Name = "Dungeon",
        Components = [new DungeonLevelManager(), new DungeonInitializer()],
    });
}
