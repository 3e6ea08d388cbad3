using System.Numerics;
using Game.Data;

namespace Game.Player;

[Engine.Table]
public sealed class PlayerMovementSettings : BaseRemoteSO<PlayerMovementData>
{
    public static PlayerMovementSettings Instance => Engine.Tables.Get<PlayerMovementSettings>("player_movement");
}

public sealed class PlayerMovementData
{
    /// <summary>Minimum (X) and maximum (Y) horizontal position.</summary>
    public Vector2 bounds = new(-18, 18);
    public float SidewaysSpeed = 50;

    /// <summary>Both the drag dead zone, in canvas units per fixed step, and the multiplier for faster drags.</summary>
    public float HorizontalInputSpeed = 1;

    /// <summary>Smoothing time in seconds for steering to decay when the pointer stops.</summary>
    public float ClampSpeed = 0.007f;
    public float playerSpeed = 40;
    public float bumpDistance = 5;
}
