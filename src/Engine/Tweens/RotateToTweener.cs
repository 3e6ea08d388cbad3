/*
 * Turns a scene object to a fixed end rotation about a single axis. Set stores the end first; once
 * ReadStart or WriteStart has supplied the start, ComputeAxisAngle derives the axis and angle that
 * Write scales by progress and Distance reports in degrees.
 */
using System.Numerics;

namespace Engine;

/// <summary>Rotates an object to a target rotation along the shortest path.</summary>
internal sealed class RotateToTweener : TransformTweener
{
    private Quaternion _end;
    private Vector3 _axis;
    private float _angle;

    public void Set(Vector3 localAngles)
    {
        Channel = TransformChannel.Rotation;
        _end = Angles.ToRotation(localAngles);
    }

    protected override void ReadStart()
    {
        base.ReadStart();
        ComputeAxisAngle();
    }

    protected override void WriteStart(Vector4 value)
    {
        base.WriteStart(value);
        ComputeAxisAngle();
    }

    protected override float Distance() => float.RadiansToDegrees(MathF.Abs(_angle));

    protected override void Write(float progress) =>
        TargetObject.LocalRotation = progress switch
        {
            0 => StartRotation,
            1 => _end,
            _ => StartRotation * Quaternion.CreateFromAxisAngle(_axis, _angle * progress),
        };

    private void ComputeAxisAngle()
    {
        var delta = Quaternion.Normalize(Quaternion.Inverse(StartRotation) * _end);
        // A quaternion and its negative are the same rotation; W of at least 0 selects the turn of
        // at most 180 degrees, so 270 degrees becomes 90 the other way.
        delta = delta.W < 0 ? -delta : delta;
        var direction = new Vector3(delta.X, delta.Y, delta.Z);
        float length = direction.Length();
        (_axis, _angle) = length < 1e-7f ? (Vector3.UnitY, 0) : (direction / length, 2 * MathF.Atan2(length, delta.W));
    }
}
