using System.Numerics;

namespace Engine;

/// <summary>The part of the world that a camera sees. Its tests may let in what is just outside, but never leave out what is inside.</summary>
internal sealed class Frustum
{
    private readonly Vector4[] _planes = new Vector4[6];

    public void Set(in Matrix4x4 viewProjection, in CameraBasis basis, float far)
    {
        ref readonly var m = ref viewProjection;
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        (_planes[0], _planes[1]) = (Normalize(w + x), Normalize(w - x));
        (_planes[2], _planes[3]) = (Normalize(w + y), Normalize(w - y));

        float depth = Vector3.Dot(basis.Forward, basis.Position);
        (_planes[4], _planes[5]) = (new(basis.Forward, -depth), new(-basis.Forward, depth + far));

        static Vector4 Normalize(Vector4 plane) => plane / plane.AsVector3().Length();
    }

    public bool Intersects(Vector3 center, float radius)
    {
        var point = new Vector4(center, 1);
        foreach (var plane in _planes)
        {
            if (Vector4.Dot(plane, point) < -radius)
            {
                return false;
            }
        }

        return true;
    }

    /// <param name="size">The size in model space, before the world transform.</param>
    public bool Intersects(Model model, Vector3 size, in Matrix4x4 world)
    {
        // Animation can leave the rest-pose bounds (a fallen character is long, not tall), so use a cube that covers any rotation.
        size = model.Bones.Length > 0 ? new Vector3(size.Length() / 2) : size / 2;
        var point = new Vector4(Vector3.Transform(model.Bounds.Center, world), 1);
        var right = new Vector3(world.M11, world.M12, world.M13) * size.X;
        var up = new Vector3(world.M21, world.M22, world.M23) * size.Y;
        var forward = new Vector3(world.M31, world.M32, world.M33) * size.Z;
        foreach (var plane in _planes)
        {
            float distance = Vector4.Dot(plane, point);
            if (distance < 0 && distance < -ProjectedRadius(plane.AsVector3()))
            {
                return false;
            }
        }

        return true;

        float ProjectedRadius(Vector3 normal) =>
            MathF.Abs(Vector3.Dot(normal, right)) + MathF.Abs(Vector3.Dot(normal, up)) + MathF.Abs(Vector3.Dot(normal, forward));
    }
}
