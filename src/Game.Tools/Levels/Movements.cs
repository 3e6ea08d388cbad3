using System.Numerics;
using Game.Levels;

namespace Game.Tools;

/// <summary>Gives placed objects the movements that level files support. One object can have several.</summary>
internal static class Movements
{
    /// <summary>Sweeps up to <paramref name="reach"/> metres to each side of the object's position.</summary>
    public static void Sweep(this SpawnData data, float reach, float seconds, bool fromLeft)
    {
        var movement = data.spawnableMovementData;
        movement.IsHorizontalMoving = true;
        movement.StartFromLeft = fromLeft;
        movement.IsLocalBounds = true;
        movement.HorizontalBounds = new Vector2(-reach, reach);
        movement.HorizontalMinDuration = seconds;
        movement.HorizontalMaxDuration = seconds;
    }

    /// <param name="speed">Metres per second.</param>
    public static void MoveOnHit(this SpawnData data, float sideways, float speed)
    {
        var movement = data.spawnableMovementData;
        movement.MoveOnHit = true;
        movement.MoveOnHitPosition = new Vector2(sideways, 0);
        movement.VerticalMovementSpeed = speed;
    }

    /// <summary>Stays underground until the player is 46 m away.</summary>
    public static void Emerge(this SpawnData data)
    {
        data.spawnableMovementData.IsEmergeFromGround = true;
        data.spawnableMovementData.DistanceToEmerge = 46;
    }
}
