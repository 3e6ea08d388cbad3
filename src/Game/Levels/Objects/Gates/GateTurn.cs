using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Turns a bad gate good for a crowd that runs towards it and keeps it under fire. Only the seconds count, so that it takes the same approach
/// in every timeline, however strong the crowd and its companions are.
/// </summary>
internal sealed class GateTurn
{
    public const float PointsPerSecond = 4;

    private const float MaxPause = 0.3f; // between the shots of a small crowd, in seconds

    private double _lastHit;

    /// <summary>False if not even a crowd that shoots at the gate from now on turns it in time.</summary>
    /// <param name="distance">In metres, to the gate.</param>
    public static bool IsPossible(float value, float distance) =>
        -value < PointsPerSecond * MathF.Min(distance, ChosenFrame.Distance) / PlayerMovementSettings.Current.data.playerSpeed;

    /// <summary>Call for each hit.</summary>
    /// <returns>What it adds to the gate's value.</returns>
    public float Count()
    {
        float pause = MathF.Min(MaxPause, (float)(Time.Game - _lastHit));
        _lastHit = Time.Game;
        return PointsPerSecond * pause;
    }
}
