using Engine;

namespace Game;

/// <summary>The dungeon isn't built yet: whoever gets here is led back to the main game.</summary>
public sealed class DungeonScene : Scene
{
    protected override void Build() => Scenes.Add(new SceneObject { Name = "Dungeon", Components = [new WayBack()] });
}
