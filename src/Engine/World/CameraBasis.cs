using System.Numerics;

namespace Engine;

/// <summary>A camera's position and axes, for billboards.</summary>
internal readonly record struct CameraBasis(Vector3 Position, Vector3 Right, Vector3 Up, Vector3 Forward)
{
    /// <summary>The basis for screen space: a camera far in front of the canvas.</summary>
    public static readonly CameraBasis Screen = new(new(0, 0, -1e6f), Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);

    public static CameraBasis FromPose(in CameraPose pose) => new(
        pose.Position,
        Vector3.Transform(Vector3.UnitX, pose.Rotation),
        Vector3.Transform(Vector3.UnitY, pose.Rotation),
        Vector3.Transform(Vector3.UnitZ, pose.Rotation));

    /// <summary>The unit vector perpendicular to both the direction and the line of sight.</summary>
    public Vector3 Perpendicular(Vector3 direction, Vector3 at)
    {
        var perpendicular = Vector3.Cross(direction, at - Position);
        float length = perpendicular.Length();
        return length < 1e-6f ? Right : perpendicular / length;
    }
}
