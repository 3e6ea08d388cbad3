/*
 * Sets an object's world scale and animates orbits. DoRotateAroundPivot works out the starting
 * offset once and keeps it in an Orbit, whose angle the tween drives from 0 to 360 degrees.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="TransformUtils"/>.</summary>
public static class TransformExtras
{
    public static void SetLossyScale(this SceneObject sceneObject, float x, float y, float z)
    {
        // With a local scale of 1, WorldScale shows what the ancestors contribute. Under a parent
        // scaled by 2, a wanted 6 then becomes a local 3.
        sceneObject.LocalScale = Vector3.One;
        sceneObject.LocalScale = new Vector3(x, y, z) / sceneObject.WorldScale;
    }

    /// <summary>Orbits the target once around the pivot, following the pivot if it moves.</summary>
    public static Tween DoRotateAroundPivot(this SceneObject target, SceneObject pivot, float duration, Vector3 axis, bool facePivot)
    {
        var away = target.WorldPosition - pivot.WorldPosition;
        var flat = away;
        var direction = Vector3.Zero;
        // A zero axis has no direction, and dividing by its length would give NaN.
        if (axis != Vector3.Zero)
        {
            // Removes the part of the offset that runs along the axis, leaving the part in the
            // orbit's plane.
            flat -= axis * (Vector3.Dot(away, axis) / axis.LengthSquared());
            direction = Vector3.Normalize(axis);
        }

        // The product is taken per component: with axis (0, 1, 0) and away (3, 2, 0), flat is (3,
        // 0, 0) and the sum is (3, 2, 0).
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
                // The tween can outlive either object; the angle still advances, but nothing is
                // moved.
                return;
            }

            var rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(angle));
            // Starts from the original offset each time, so rounding errors don't build up and a
            // moving pivot is followed.
            target.WorldPosition = pivot.WorldPosition + Vector3.Transform(offset, rotation);
            if (facePivot)
            {
                // Must come after the move, since the facing depends on the new position.
                target.LookAt(pivot.WorldPosition);
            }
        }
    }
}
