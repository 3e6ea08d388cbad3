using Engine;

namespace Game;

/// <summary>An object that takes damage from bullets.</summary>
public interface IHittable : ILiving
{
    /// <summary>The object to aim at.</summary>
    SceneObject Transform { get; }

    void Hit(HitInfo hitInfo);

    bool IsHittable();
}
