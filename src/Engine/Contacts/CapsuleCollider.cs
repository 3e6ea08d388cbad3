/*
 * Turns a capsule's local size and axis into a world-space segment with a radius, which the base
 * class caches and centres.
 */
using System.Numerics;

namespace Engine;

/// <summary>A capsule whose height includes both caps.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set => SetDimension(ref field, value); } = 0.5f;

    public float Height { get; set => SetDimension(ref field, value); } = 2;

    /// <summary>The long axis: 0 = X, 1 = Y, 2 = Z.</summary>
    public int Axis { get; set => SetDimension(ref field, value); } = 1;

    private protected override CollisionShape CreateShape(SceneObject sceneObject, Vector3 scale)
    {
        // The larger scale across the axis sets the radius: for axis 1, those of Z and X.
        float radius = Radius * MathF.Max(scale[(Axis + 1) % 3], scale[(Axis + 2) % 3]);
        var halfSegment = Vector3.Zero;
        // Leaves out the cap: the defaults at scale 1 give 2 / 2 - 0.5 = 0.5. A height below twice
        // the radius gives 0, a sphere.
        halfSegment[Axis] = MathF.Max(0, Height * scale[Axis] / 2 - radius);
        return new CollisionShape { Radius = radius, HalfSegment = Vector3.Transform(halfSegment, sceneObject.WorldRotation) };
    }
}
