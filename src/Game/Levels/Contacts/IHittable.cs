using Engine;

namespace Game.Levels;

/// <summary>An object that takes damage from bullets.</summary>
public interface IHittable : IDestroyable
{
    /// <summary>The object to aim at.</summary>
    SceneObject Transform => (SceneObject)this;

    void Hit(HitInfo hitInfo);

    bool IsHittable();
}

/// <summary>An object that blocks bullets without taking damage.</summary>
public interface IUnhittable : IDestroyable;

public readonly record struct HitInfo(float Damage, SceneObject? Source)
{
    /// <summary>A hit that kills regardless of health.</summary>
    public static HitInfo Lethal(SceneObject? source) => new(float.MaxValue, source);

    public override string ToString() => $"Damage: {Damage}, Source: {Source?.Name}";
}
