using Engine;

namespace Game.Levels;

/// <summary>Builds and runs the challenge at the end of a level.</summary>
public abstract class LevelEndController
{
    public abstract void Init(Road road, SceneObject parent);

    /// <summary>Pays what the run has earned but not received yet. Called once, before its result is known.</summary>
    public virtual void Settle() { }

    /// <summary>Compares the run with the last one and remembers it. Called before the game is saved.</summary>
    public virtual void RecordRun() { }

    /// <summary>Called before the game is saved when the level is lost and will be repeated.</summary>
    public virtual void RecordDefeat() { }

    /// <summary>Must release all level state: the controller is shared, and the next level may use a different one.</summary>
    public abstract void Exit();
}
