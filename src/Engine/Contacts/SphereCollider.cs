using System.Numerics;

namespace Engine;

/// <summary>A ball, also where its object is stretched: then the longest side counts.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    private protected override Shape ShapeOf(SceneObject thing, Vector3 scale) =>
        new() { Radius = Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)) };
}
