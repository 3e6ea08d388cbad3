using Engine;
using Game.Levels;

namespace Game.Screens;

/// <summary>The main scene: the road, the home screens and the mine.</summary>
public sealed class GameScene : Scene
{
    protected override void Build() => Scenes.Add(new SceneObject
    {
        Name = "Main Game",
        Components = [new LevelManager(), new GameManager(), new MainGameInitializer()],
    });
}
