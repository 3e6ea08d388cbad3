using Engine;

namespace Game.Levels;

/// <summary>An object that takes damage from bullets.</summary>
public interface IHittable : IDestroyable
{
    /// <summary>The object to aim at.</summary>
    SceneObject Transform { get; }

    /// <summary>True if the object has a number or bar of its own, which damage numbers must not hide.</summary>
    bool ShowsOwnValue => false;

    void Hit(HitInfo hitInfo);

    bool IsHittable();
}
