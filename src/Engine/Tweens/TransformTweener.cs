/*
 * Holds the start state of a transform tween and applies offsets to it. Subclasses choose Channel
 * before the start is read; ReadStart then captures the current transform unless WriteStart has
 * already supplied a start. ApplyOffset builds on that stored start, not on the current value, so
 * offsets don't accumulate between updates.
 */
using System.Numerics;

namespace Engine;

/// <summary>Base class for transform tweens that aren't a plain interpolation between two values.</summary>
internal abstract class TransformTweener : Tweener
{
    private bool _hasExplicitStart;

    protected TransformChannel Channel { get; set; }

    protected SceneObject TargetObject => (SceneObject)Target;

    protected Vector3 Start { get; private set; }

    protected Quaternion StartRotation { get; private set; }

    public override void Clear()
    {
        base.Clear();
        _hasExplicitStart = false;
    }

    protected override void ReadStart()
    {
        if (!_hasExplicitStart)
        {
            Start = Channel == TransformChannel.Scale ? TargetObject.LocalScale : TargetObject.LocalPosition;
            StartRotation = TargetObject.LocalRotation;
        }
    }

    protected override void WriteStart(Vector4 value)
    {
        // The same three numbers fill both forms, as a vector and as Euler angles. They must be
        // set before Write(0), which shows the start immediately.
        Start = value.AsVector3();
        StartRotation = Angles.ToRotation(value.AsVector3());
        _hasExplicitStart = true;
        Write(0);
    }

    protected override float Distance() => 0;

    /// <summary>Sets the channel to its start value plus an offset.</summary>
    protected void ApplyOffset(Vector3 offset)
    {
        switch (Channel)
        {
            case TransformChannel.Position:
                TargetObject.LocalPosition = Start + offset;
                break;
            case TransformChannel.Scale:
                TargetObject.LocalScale = Start + offset;
                break;
            default:
                // A zero offset assigns the stored rotation itself, so the tween ends exactly
                // there without rounding from a multiplication.
                TargetObject.LocalRotation = offset == Vector3.Zero ? StartRotation : StartRotation * Angles.ToRotation(offset);
                break;
        }
    }
}
