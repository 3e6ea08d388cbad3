using Engine;

namespace Game;

/// <summary>A hit, and who caused it.</summary>
public readonly record struct HitInfo(float Damage, SceneObject? Source)
{
    /// <summary>More than anything can stand.</summary>
    public static HitInfo Deadly(SceneObject? source) => new(float.MaxValue, source);

    public override string ToString() => $"Damage: {Damage}, Source: {Source?.Name}";
}
