using Engine;

namespace Game;

/// <summary>Can be shot.</summary>
public interface IHittable : ILiving
{
    /// <summary>Where shots aim.</summary>
    SceneObject Transform { get; }

    void Hit(HitInfo hitInfo);

    bool IsHittable();
}
