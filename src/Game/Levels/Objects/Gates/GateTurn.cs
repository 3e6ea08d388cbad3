using Game.Player;

namespace Game.Levels;

/// <summary>
/// Turns a bad gate good for a crowd that runs straight at it, and so keeps it under fire. Only the seconds count, not the hits: it takes the same
/// approach in every timeline, however strong the crowd and its companions are, and the sign can say beforehand whether there is still time. They
/// count from near the gate on, so that it turns in the last moments. Once it has turned, the gate gives at least as much as it would have taken.
/// A crowd that will make it if it goes on has made it: what the sign promises isn't taken back from one that steps aside for a moment.
/// </summary>
internal sealed class GateTurn(float initialValue)
{
    private const float PointsPerSecond = 7.1f;
    private const float AveragePointsPerSecond = 3.5f; // of a whole approach, of which only the last metres count
    private const float MaxDistance = 10; // in metres
    private const float LeastProgress = 0.5f; // a crowd that only crosses the lane isn't on its way to turn the gate

    /// <summary>The value after the turn.</summary>
    public float Result { get; set; } = -initialValue;

    /// <summary>True once the gate will give <see cref="Result"/>, whatever the crowd does from now on.</summary>
    public bool IsCertain { get; private set; }

    /// <summary>False if not even a crowd that runs straight at the gate from now on turns it in time.</summary>
    /// <param name="distance">In metres, to the gate.</param>
    public static bool IsPossible(float value, float distance) =>
        -value < PointsPerSecond * Math.Clamp(distance, 0, MaxDistance) / PlayerMovementSettings.Current.data.playerSpeed;

    /// <summary>How much of the approach is done, from 0 to 1.</summary>
    public float GetProgress(float value) => 1 - value / initialValue;

    /// <summary>The gate's value after the crowd has run at it for a moment.</summary>
    public float Advance(float value, float distance, float seconds)
    {
        value = TurnIfDone(value + (distance < MaxDistance ? seconds * PointsPerSecond : 0));
        IsCertain |= value > 0 || (GetProgress(value) > LeastProgress && IsPossible(value, distance));
        return value;
    }

    /// <summary>The gate's value after so many seconds of fire, roughly.</summary>
    public float Foresee(float value, float seconds) => IsCertain ? Result : TurnIfDone(value + AveragePointsPerSecond * seconds);

    private float TurnIfDone(float value) => value < 0 ? value : Result;
}
