using System.Numerics;

namespace Engine;

/// <summary>A rounded post. The height holds both round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    /// <summary>The axis it stands along: 0 sideways, 1 upright, 2 forward.</summary>
    public int Axis { get; set; } = 1;

    private protected override Shape ShapeOf(SceneObject thing, Vector3 scale)
    {
        float radius = Radius * MathF.Max(scale[(Axis + 1) % 3], scale[(Axis + 2) % 3]);
        var arm = Vector3.Zero;
        arm[Axis] = MathF.Max(0, Height * scale[Axis] / 2 - radius);
        return new Shape { Radius = radius, Arm = Vector3.Transform(arm, thing.WorldRotation) };
    }
}
