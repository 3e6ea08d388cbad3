using Engine;

namespace Game.Levels;

/// <summary>The challenge at the end of a road.</summary>
public abstract class LevelEndController : SceneObject
{
    public abstract void Init(Road road);
}
