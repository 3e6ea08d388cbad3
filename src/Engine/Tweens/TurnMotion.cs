/*
 * Rotates its object from the start rotation to the one given to Set, about one fixed axis. The
 * axis and angle are recomputed whenever the start is read or written, and Write applies a
 * fraction of the angle.
 */
using System.Numerics;

namespace Engine;

/// <summary>Rotates an object to a target rotation along the shortest path.</summary>
internal sealed class TurnMotion : PoseMotion
{
    private Quaternion end;
    private Vector3 axis;
    private float angle;

    public void Set(Vector3 localAngles) => (What, end) = (Pose.Angles, Angles.ToRotation(localAngles));

    protected override void ReadStart()
    {
        base.ReadStart();
        ComputeAxisAngle();
    }

    protected override void WriteStart(Vector4 value)
    {
        // The base call comes first because the axis and angle depend on the start rotation.
        base.WriteStart(value);
        ComputeAxisAngle();
    }

    protected override float Way() => float.RadiansToDegrees(MathF.Abs(angle));

    protected override void Write(float progress) =>
        Thing.LocalRotation = progress switch
        {
            0 => StartRotation,
            1 => end,
            _ => StartRotation * Quaternion.CreateFromAxisAngle(axis, angle * progress),
        };

    private void ComputeAxisAngle()
    {
        var delta = Quaternion.Normalize(Quaternion.Inverse(StartRotation) * end);
        delta = delta.W < 0 ? -delta : delta;
        var direction = new Vector3(delta.X, delta.Y, delta.Z);
        // The length is the sine of half the angle. Near zero there is no usable direction to
        // divide by, so an arbitrary axis with angle 0 stands in.
        float length = direction.Length();
        (axis, angle) = length < 1e-7f ? (Vector3.UnitY, 0) : (direction / length, 2 * MathF.Atan2(length, delta.W));
    }
}
