using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Turns a bad gate good for a crowd that runs towards it and keeps it under fire. Only the seconds count, so that it takes the same approach
/// in every timeline, however strong the crowd and its companions are. They count the more the nearer the crowd is, so that the gate turns in
/// the last moments, however far the shots go. Once it has turned, the gate gives as much as it would have taken.
/// A crowd that will make it if it goes on has made it: what the sign promises isn't taken back from one that steps aside for a moment.
/// </summary>
internal sealed class GateTurn(float initialValue)
{
    private const float AveragePointsPerSecond = 3.5f; // of a whole approach
    private const float MaxPointsPerSecond = 14.2f; // right in front of the gate
    private const float MaxDistance = 10; // in metres
    private const float Margin = 2; // in metres, by which a crowd must be early to be certain
    private const float SteeringWay = 5; // in metres, until a crowd that begins to steer runs at the gate
    private const float LeastProgress = 0.3f; // a crowd that only crosses the lane isn't on its way to turn the gate
    private const float LateShare = 0.3f; // of what the gate takes at first, and still takes of a crowd that has come too late
    private const float MaxPause = 0.5f; // between the shots of a small crowd, in seconds

    private double _lastHit;
    private bool _asksForShots = true;

    /// <summary>The value after the turn.</summary>
    public float Result => -initialValue;

    /// <summary>True once the gate will give <see cref="Result"/>, whatever the crowd does from now on.</summary>
    public bool IsCertain { get; private set; }

    /// <summary>False if not even a crowd that shoots at the gate from now on turns it in time.</summary>
    /// <param name="distance">In metres, to the gate.</param>
    public static bool IsPossible(float value, float distance)
    {
        float way = Math.Clamp(distance, 0, MaxDistance);
        float seconds = way / PlayerMovementSettings.Current.data.playerSpeed;
        return -value < seconds * GetPointsPerSecond(way / 2);
    }

    /// <summary>True until it is too late for a crowd that isn't on its way yet. One that is has more time, because its shots are on their way too.</summary>
    /// <param name="distance">In metres, to the gate.</param>
    public bool AsksForShots(float value, float distance, bool isAimedAt) =>
        _asksForShots &= IsPossible(value, isAimedAt ? distance : (distance - SteeringWay) * PlayerShooterController.ShotLead);

    /// <summary>The share of the fire that it takes, from 0 to 1.</summary>
    public float GetProgress(float value) => 1 - value / initialValue;

    /// <summary>The gate's value after one more hit.</summary>
    public float Hit(float value, float distance)
    {
        float pause = (float)(Time.Game - _lastHit);
        _lastHit = Time.Game;
        value += pause < MaxPause ? pause * GetPointsPerSecond(distance) : 0;
        if (!_asksForShots)
        {
            return MathF.Min(value, LateShare * initialValue);
        }

        value = TurnIfDone(value);
        IsCertain |= value > 0 || (distance < ChosenFrame.Distance && GetProgress(value) > LeastProgress && IsPossible(value, distance - Margin));
        return value;
    }

    /// <summary>The gate's value after so many seconds of fire, roughly.</summary>
    public float Foresee(float value, float seconds) => IsCertain ? Result : TurnIfDone(value + AveragePointsPerSecond * seconds);

    private float TurnIfDone(float value) => value < 0 ? value : Result;

    private static float GetPointsPerSecond(float distance) => MaxPointsPerSecond * (1 - Math.Clamp(distance / MaxDistance, 0, 1));
}
