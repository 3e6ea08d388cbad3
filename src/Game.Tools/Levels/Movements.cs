using System.Numerics;
using Game.Levels;

namespace Game.Tools;

/// <summary>Gives placed objects one of the movements that level files support.</summary>
internal static class Movements
{
    /// <summary>Sweeps up to <paramref name="reach"/> metres to each side of the object's position.</summary>
    public static void Sweep(this SpawnData data, float reach, float seconds, bool fromLeft) => data.spawnableMovementData = new()
    {
        IsHorizontalMoving = true,
        StartFromLeft = fromLeft,
        IsLocalBounds = true,
        HorizontalBounds = new Vector2(-reach, reach),
        HorizontalMinDuration = seconds,
        HorizontalMaxDuration = seconds,
    };

    /// <param name="speed">Metres per second.</param>
    public static void MoveOnHit(this SpawnData data, float sideways, float forward, float speed) => data.spawnableMovementData = new()
    {
        MoveOnHit = true,
        MoveOnHitPosition = new Vector2(sideways, forward),
        VerticalMovementSpeed = speed,
    };

    /// <summary>Stays underground until the player is <paramref name="distance"/> metres away.</summary>
    public static void Emerge(this SpawnData data, float distance) =>
        data.spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = distance };
}
