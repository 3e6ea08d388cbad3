using System.Numerics;

namespace Engine;

/// <summary>Moves an object away from the pose it has at the start, in a way that no plain value describes.</summary>
internal abstract class PoseMotion : Motion
{
    private bool isFromGiven;

    protected Pose What { get; set; }

    protected SceneObject Thing => (SceneObject)Target;

    protected Vector3 Start { get; private set; }

    protected Quaternion StartRotation { get; private set; }

    public override void Clear()
    {
        base.Clear();
        isFromGiven = false;
    }

    protected override void ReadStart()
    {
        if (!isFromGiven)
        {
            (Start, StartRotation) = (What == Pose.Scale ? Thing.LocalScale : Thing.LocalPosition, Thing.LocalRotation);
        }
    }

    protected override void WriteStart(Vector4 value)
    {
        (Start, StartRotation, isFromGiven) = (value.AsVector3(), Angles.ToRotation(value.AsVector3()), true);
        Write(0);
    }

    protected override float Way() => 0;

    /// <summary>Stand so far from the start.</summary>
    protected void Offset(Vector3 by)
    {
        switch (What)
        {
            case Pose.Position:
                Thing.LocalPosition = Start + by;
                break;
            case Pose.Scale:
                Thing.LocalScale = Start + by;
                break;
            default:
                Thing.LocalRotation = by == Vector3.Zero ? StartRotation : StartRotation * Angles.ToRotation(by);
                break;
        }
    }
}
