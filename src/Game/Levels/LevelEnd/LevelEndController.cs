using Engine;

namespace Game.Levels;

/// <summary>Builds and runs the challenge at the end of a level.</summary>
public abstract class LevelEndController
{
    public abstract void Init(Road road, SceneObject parent);

    /// <summary>Must release all level state: the controller is shared, and the next level may use a different one.</summary>
    public abstract void Exit();
}
