using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Shared transform helpers and animations.</summary>
public static class TransformUtils
{
    /// <summary>Invisibly small but not zero, to avoid division by zero.</summary>
    public static readonly Vector3 InteractAnimationEndScale = new(float.Epsilon);

    public static void SetLossyScale(this SceneObject sceneObject, float x, float y, float z)
    {
        sceneObject.LocalScale = Vector3.One;
        sceneObject.LocalScale = new Vector3(x, y, z) / sceneObject.WorldScale;
    }

    /// <summary>The disappear animation of a consumed object: swells, shrinks to nothing and sinks.</summary>
    public static Sequence PlayInteractAnimation(this SceneObject sceneObject, float duration, float delay = 0, Action? onComplete = null)
    {
        var sequence = Sequence.Of(sceneObject)
            .Interval(delay)
            .Append(sceneObject.ScaleTo(InteractAnimationEndScale, MathF.Max(0, duration - 0.1f)).Ease(Ease.InBack.Overshoot(3)))
            .Join(Tween.To(
                sceneObject,
                static sceneObject => sceneObject.LocalPosition.Y,
                static (sceneObject, height) => sceneObject.LocalPosition = sceneObject.LocalPosition.WithY(height),
                sceneObject.LocalPosition.Y - 0.5f,
                duration).Ease(Ease.Linear));
        return onComplete == null ? sequence : sequence.OnComplete(onComplete);
    }

    /// <summary>Orbits the target once around the pivot, following the pivot if it moves.</summary>
    public static Tween DoRotateAroundPivot(this SceneObject target, SceneObject pivot, float duration, Vector3 axis, bool facePivot)
    {
        var away = target.WorldPosition - pivot.WorldPosition;
        var flat = away;
        var direction = Vector3.Zero;
        if (axis != Vector3.Zero)
        {
            flat -= axis * (Vector3.Dot(away, axis) / axis.LengthSquared());
            direction = Vector3.Normalize(axis);
        }

        var orbit = new Orbit(target, pivot, direction, flat + away * axis, facePivot);
        return Tween.To(orbit, static orbit => orbit.Angle, static (orbit, angle) => orbit.SetAngle(angle), 360, duration);
    }

    private sealed class Orbit(SceneObject target, SceneObject pivot, Vector3 axis, Vector3 offset, bool facePivot)
    {
        public float Angle { get; private set; }

        public void SetAngle(float angle)
        {
            Angle = angle;
            if (!target.IsAlive() || !pivot.IsAlive())
            {
                return;
            }

            var rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(angle));
            target.WorldPosition = pivot.WorldPosition + Vector3.Transform(offset, rotation);
            if (facePivot)
            {
                target.LookAt(pivot.WorldPosition);
            }
        }
    }
}
