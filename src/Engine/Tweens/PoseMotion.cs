/*
 * Holds the start pose for motions that displace an object around it. ReadStart captures the pose
 * when the motion begins, unless WriteStart has set one, and derived classes then call Offset from
 * their Write. Offsets are relative to that start and so don't accumulate from frame to frame.
 */
using System.Numerics;

namespace Engine;

/// <summary>Base class for transform tweens that aren't a plain interpolation between two values.</summary>
internal abstract class PoseMotion : Motion
{
    private bool hasExplicitStart;

    protected Pose What { get; set; }

    protected SceneObject Thing => (SceneObject)Target;

    protected Vector3 Start { get; private set; }

    protected Quaternion StartRotation { get; private set; }

    public override void Clear()
    {
        base.Clear();
        // Without this, the next use would skip reading the object's pose.
        hasExplicitStart = false;
    }

    protected override void ReadStart()
    {
        if (!hasExplicitStart)
        {
            (Start, StartRotation) = (What == Pose.Scale ? Thing.LocalScale : Thing.LocalPosition, Thing.LocalRotation);
        }
    }

    protected override void WriteStart(Vector4 value)
    {
        (Start, StartRotation, hasExplicitStart) = (value.AsVector3(), Angles.ToRotation(value.AsVector3()), true);
        Write(0);
    }

    /// <summary>
    /// There is no distance to travel, so a motion given a Speed gets a length of 0 in FixLength
    /// and ends at its first step.
    /// </summary>
    protected override float Way() => 0;

    /// <summary>Sets the channel to its start value plus an offset.</summary>
    protected void Offset(Vector3 offset)
    {
        switch (What)
        {
            case Pose.Position:
                Thing.LocalPosition = Start + offset;
                break;
            case Pose.Scale:
                Thing.LocalScale = Start + offset;
                break;
            default:
                // Multiplying on the right turns the object about its own axes at the start; a
                // zero offset restores the start rotation exactly.
                Thing.LocalRotation = offset == Vector3.Zero ? StartRotation : StartRotation * Angles.ToRotation(offset);
                break;
        }
    }
}
