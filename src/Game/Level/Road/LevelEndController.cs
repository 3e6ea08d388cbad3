using Engine;

namespace Game;

/// <summary>What waits at the end of an era's roads.</summary>
public abstract class LevelEndController
{
    protected Road Road { get; private set; } = null!;

    protected SceneObject Parent { get; private set; } = null!;

    public virtual void Init(Road road, SceneObject parent) => (Road, Parent) = (road, parent);

    /// <summary>The level is gone.</summary>
    public virtual void Exit() { }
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
