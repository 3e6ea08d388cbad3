/*
 * Sets world scale and builds two tweened movements: one that makes a thing vanish and one that
 * circles it around a pivot. Both return their animation, so the caller can hold or extend it. The
 * circling keeps its state in an Orbit, whose Turn places the target anew for each angle.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Movements that many things share.</summary>
public static class TransformUtils
{
    /// <summary>Too small to be seen, but not zero, so that it can be divided by.</summary>
    public static readonly Vector3 InteractAnimationEndScale = new(float.Epsilon);

    public static void SetLossyScale(this SceneObject thing, float x, float y, float z)
    {
        // With a local scale of one, the world scale shows only what the parents contribute. If
        // that is 2 and 3 is wanted, the local scale becomes 1.5.
        thing.LocalScale = Vector3.One;
        thing.LocalScale = new Vector3(x, y, z) / thing.WorldScale;
    }

    /// <summary>Swell a little, shrink to nothing and sink: how things go that were used up.</summary>
    public static Sequence PlayInteractAnimation(this SceneObject thing, float duration, float delay = 0, Action? onComplete = null)
    {
        // Shrinking and sinking start together after the delay, but shrinking ends 0.1 earlier: a
        // duration of 0.5 gives 0.4 and 0.5. The height to sink to is worked out at the call, not
        // when the delay is over.
        var sequence = Sequence.Of(thing)
            .Interval(delay)
            .Append(thing.ScaleTo(InteractAnimationEndScale, MathF.Max(0, duration - 0.1f)).Ease(Ease.InBack.Overshoot(3)))
            .Join(Tween.To(
                thing,
                static thing => thing.LocalPosition.Y,
                static (thing, height) => thing.LocalPosition = thing.LocalPosition.WithY(height),
                thing.LocalPosition.Y - 0.5f,
                duration).Ease(Ease.Linear));
        return onComplete == null ? sequence : sequence.OnComplete(onComplete);
    }

    /// <summary>Carry a thing once around another, also when that one moves.</summary>
    public static Tween DoRotateAroundPivot(this SceneObject target, SceneObject pivot, float duration, Vector3 axis, bool facePivot)
    {
        var away = target.WorldPosition - pivot.WorldPosition;
        var (flat, direction) = (away, Vector3.Zero);
        // Normalizing a zero axis would give NaN, so the direction then stays zero.
        if (axis != Vector3.Zero)
        {
            // Takes out the part along the axis; dividing by the squared length makes this work
            // for an axis of any length. With axis (0, 1, 0), an offset of (3, 2, 0) leaves (3, 0,
            // 0).
            flat -= axis * (Vector3.Dot(away, axis) / axis.LengthSquared());
            direction = Vector3.Normalize(axis);
        }

        var orbit = new Orbit(target, pivot, direction, flat + away * axis, facePivot);
        return Tween.To(orbit, static orbit => orbit.Angle, static (orbit, angle) => orbit.Turn(angle), 360, duration);
    }

    private sealed class Orbit(SceneObject target, SceneObject pivot, Vector3 axis, Vector3 offset, bool facePivot)
    {
        public float Angle { get; private set; }

        public void Turn(float angle)
        {
            // Stored before the check, so the tween reads its progress even when one of the
            // objects is gone.
            Angle = angle;
            if (!target.IsAlive() || !pivot.IsAlive())
            {
                return;
            }

            // Turns the first offset by the full angle instead of adding steps, so errors don't
            // build up and a moving pivot is followed.
            var rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(angle));
            target.WorldPosition = pivot.WorldPosition + Vector3.Transform(offset, rotation);
            if (facePivot)
            {
                target.LookAt(pivot.WorldPosition);
            }
        }
    }
}
