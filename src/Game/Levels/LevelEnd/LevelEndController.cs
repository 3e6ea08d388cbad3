using Engine;

namespace Game.Levels;

/// <summary>The challenge at the end of a road.</summary>
public abstract class LevelEndController : SceneObject
{
    public abstract void Init(Road road);

    /// <summary>Called when the road objects stand, before their own <see cref="Spawnable.Init"/>.</summary>
    public virtual void PlaceEnemies() { }
}
