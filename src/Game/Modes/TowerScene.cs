using Engine;

namespace Game;

/// <summary>The tower isn't built yet: whoever gets here is led back to the main game.</summary>
public sealed class TowerScene : Scene
{
    protected override void Build() => Scenes.Add(new SceneObject { Name = "Tower", Components = [new WayBack()] });
}
