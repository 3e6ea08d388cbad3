using System.Numerics;
using Engine;

namespace Game.Levels;

public static class Turning
{
    private const float LookAtSpeed = 10;

    /// <summary>Turns a part of the way towards a point, on the ground plane. Call once per frame.</summary>
    /// <returns>The distance to the point.</returns>
    public static float TurnTowards(this SceneObject body, Vector3 point, bool atOnce = false)
    {
        var direction = (point - body.WorldPosition) with { Y = 0 };
        if (direction == Vector3.Zero)
        {
            return 0;
        }

        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(direction.X, direction.Z));
        body.WorldRotation = Quaternion.Slerp(body.WorldRotation, rotation, atOnce ? 1 : MathF.Min(1, Time.Delta * LookAtSpeed));
        return direction.Length();
    }
}
