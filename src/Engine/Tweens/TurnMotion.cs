using System.Numerics;

namespace Engine;

/// <summary>Turns an object the short way to a rotation.</summary>
internal sealed class TurnMotion : PoseMotion
{
    private Quaternion end;
    private Vector3 axis;
    private float angle;

    public void Set(Vector3 localAngles) => (What, end) = (Pose.Angles, Angles.ToRotation(localAngles));

    protected override void ReadStart()
    {
        base.ReadStart();
        FindWay();
    }

    protected override void WriteStart(Vector4 value)
    {
        base.WriteStart(value);
        FindWay();
    }

    protected override float Way() => float.RadiansToDegrees(MathF.Abs(angle));

    protected override void Write(float part) =>
        Thing.LocalRotation = part switch
        {
            0 => StartRotation,
            1 => end,
            _ => StartRotation * Quaternion.CreateFromAxisAngle(axis, angle * part),
        };

    private void FindWay()
    {
        var turn = Quaternion.Normalize(Quaternion.Inverse(StartRotation) * end);
        turn = turn.W < 0 ? -turn : turn;
        var direction = new Vector3(turn.X, turn.Y, turn.Z);
        float length = direction.Length();
        (axis, angle) = length < 1e-7f ? (Vector3.UnitY, 0) : (direction / length, 2 * MathF.Atan2(length, turn.W));
    }
}
