using Engine;

namespace Game;

/// <summary>What waits at the end of an era's roads.</summary>
public abstract class LevelEndController
{
    public abstract void Init(Road road, SceneObject parent);

    /// <summary>The level is gone. The next one may have another end, so nothing of it may be kept.</summary>
    public abstract void Exit();
}

/// <summary>Stands at the start of the last section and lives with the level.</summary>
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
