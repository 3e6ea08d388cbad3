using Engine;

namespace Game;

/// <summary>The battle isn't built yet: whoever gets here is led back to the main game.</summary>
public sealed class BattleScene : Scene
{
    protected override void Build() => Scenes.Add(new SceneObject { Name = "Battle", Components = [new WayBack()] });
}
