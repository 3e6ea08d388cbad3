using Engine;

namespace Game.Levels;

/// <summary>Ties a <see cref="LevelEndController"/> to the level's lifetime. Attached to the last section's start node.</summary>
public sealed class LevelEnd : Component
{
    public LevelEndController? LevelEndController { get; private set; }

    public void Init(LevelEndController levelEndController, Road road)
    {
        LevelEndController = levelEndController;
        levelEndController.Init(road, Object);
    }

    protected override void OnDestroyed() => LevelEndController?.Exit();
}
