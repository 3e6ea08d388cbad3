using System.Numerics;

namespace Game.Player;

/// <summary>A change of the runner's movement, from <see cref="PlayerRunnerController.AddInfluence"/> until it is removed.</summary>
public sealed class RunnerInfluence
{
    /// <summary>Added to the forward speed, in metres per second. Several influences add up.</summary>
    public float ForwardSpeed { get; init; }

    /// <summary>Taken from the sideways speed, in metres per second. Only the strongest influence counts, so that the player keeps control.</summary>
    public float SidewaysSlowdown { get; init; }

    /// <summary>The minimum (X) and maximum (Y) horizontal position, or null for no limit.</summary>
    public Vector2? Bounds { get; set; }
}
