using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Turns a bad gate good for a crowd that runs towards it and keeps it under fire. Only the seconds count, so that it takes the same approach
/// in every timeline, however strong the crowd and its companions are. They count the more the nearer the crowd is, so that the gate turns in
/// the last moments, however far the shots go.
/// </summary>
internal sealed class GateTurn
{
    /// <summary>What the value gains on average, for who knows only how long the gate is under fire.</summary>
    public const float AveragePointsPerSecond = 3;

    private const float MaxPointsPerSecond = 6; // right in front of the gate
    private const float MaxDistance = 20; // in metres
    private const float MaxPause = 0.3f; // between the shots of a small crowd, in seconds

    private double _lastHit;

    /// <summary>False if not even a crowd that shoots at the gate from now on turns it in time.</summary>
    /// <param name="distance">In metres, to the gate.</param>
    public static bool IsPossible(float value, float distance)
    {
        float way = Math.Clamp(distance, 0, MaxDistance);
        float seconds = way / PlayerMovementSettings.Current.data.playerSpeed;
        return -value < seconds * GetPointsPerSecond(way / 2);
    }

    /// <summary>Call for each hit.</summary>
    /// <returns>What it adds to the gate's value.</returns>
    public float Count(float distance)
    {
        float pause = MathF.Min(MaxPause, (float)(Time.Game - _lastHit));
        _lastHit = Time.Game;
        return pause * GetPointsPerSecond(distance);
    }

    private static float GetPointsPerSecond(float distance) => MaxPointsPerSecond * (1 - Math.Clamp(distance / MaxDistance, 0, 1));
}
