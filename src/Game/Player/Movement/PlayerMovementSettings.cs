using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Player;

[Table]
public sealed class PlayerMovementSettings : BaseRemoteSO<PlayerMovementData>
{
    private const float MaxBound = 100;

    public static PlayerMovementSettings Current => Tables.Get<PlayerMovementSettings>("player/movement");

    protected override string? FindProblem(PlayerMovementData record) =>
        record.bounds is { X: >= -MaxBound and <= 0, Y: >= 0 and <= MaxBound } ? null : "the bounds must enclose the middle of the road";
}

public sealed class PlayerMovementData
{
    /// <summary>Minimum (X) and maximum (Y) horizontal position.</summary>
    public Vector2 bounds = new(-18, 18);
    [ValidRange(0.1, 1000)] public float SidewaysSpeed = 50;

    /// <summary>Both the drag dead zone, in canvas units per fixed step, and the multiplier for faster drags.</summary>
    [ValidRange(0.01, 100)] public float HorizontalInputSpeed = 1;

    /// <summary>Smoothing time in seconds for steering to decay when the pointer stops.</summary>
    [ValidRange(0, 10)] public float ClampSpeed = 0.007f;
    [ValidRange(1, 100)] public float playerSpeed = 40;
    [ValidRange(0, 50)] public float bumpDistance = 5;
}
