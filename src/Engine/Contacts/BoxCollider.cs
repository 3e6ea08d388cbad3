/*
 * Describes a box trigger, whose shape the base class requests, caches and centres.
 */
using System.Numerics;

namespace Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set => SetDimension(ref field, value); } = Vector3.One;

    /// <summary>
    /// Abs keeps the half extents non-negative, as clamping between -HalfExtents and HalfExtents
    /// needs.
    /// </summary>
    private protected override CollisionShape CreateShape(SceneObject sceneObject, Vector3 scale) =>
        new() { IsBox = true, HalfExtents = Vector3.Abs(Size) * scale / 2, Rotation = sceneObject.WorldRotation };
}
