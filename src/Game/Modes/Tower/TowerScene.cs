using Engine;

namespace Game.Modes;

/// <summary>The tower is not implemented yet, so this scene returns to the main game.</summary>
public sealed class TowerScene : Scene
{
    protected override void Build() => Scenes.Add(new SceneObject { Name = "Tower", Components = [new ReturnToMainGame()] });
}
