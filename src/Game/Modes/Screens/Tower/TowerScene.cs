using Engine;

namespace Game.Modes.Screens;

public sealed class TowerScene : Scene
{
    protected override void Build() => Scenes.Add(new TowerInitializer());
}
