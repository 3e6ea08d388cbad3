using Engine;

namespace Game.Modes.Screens;

public sealed class BattleScene : Scene
{
    protected override void Build() => Scenes.Add(new SceneObject
    {
        Name = "Battle",
        Components = [new BattleLevelManager(), new BattleInitializer()],
    });
}
