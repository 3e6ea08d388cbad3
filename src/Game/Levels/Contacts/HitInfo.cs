using Engine;

namespace Game.Levels;

public readonly record struct HitInfo(float Damage, SceneObject? Source)
{
    /// <summary>A hit that kills regardless of health.</summary>
    public static HitInfo Lethal(SceneObject? source) => new(float.MaxValue, source);

    public override string ToString() => $"Damage: {Damage}, Source: {Source?.Name}";
}
