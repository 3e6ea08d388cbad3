using Engine;

namespace Game.Levels;

/// <summary>An object that takes damage from bullets.</summary>
public interface IHittable : IDestroyable
{
    /// <summary>The object to aim at.</summary>
    SceneObject Transform { get; }

    void Hit(HitInfo hitInfo);

    bool IsHittable();
}
