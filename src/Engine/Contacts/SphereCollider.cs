using System.Numerics;

namespace Engine;

/// <summary>Stays a sphere under non-uniform scale: the largest axis scales the radius.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius { get; set => SetDimension(ref field, value); } = 0.5f;

    private protected override CollisionShape CreateShape(SceneObject sceneObject, Vector3 scale) =>
        new() { Radius = Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)) };
}
