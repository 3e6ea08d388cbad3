using System.Numerics;

namespace Game;

/// <summary>How the runner moves.</summary>
[Engine.Table]
public sealed class PlayerMovementSettings : BaseRemoteSO<PlayerMovementData>
{
    public static PlayerMovementSettings Instance => Engine.Tables.Get<PlayerMovementSettings>("player_movement");
}

public sealed class PlayerMovementData
{
    /// <summary>The player's leftmost and rightmost x.</summary>
    public Vector2 bounds = new(-18, 18);
    public float SidewaysSpeed = 50;

    /// <summary>Slower movements of the finger, in canvas units a step, don't steer; faster ones count so much.</summary>
    public float HorizontalInputSpeed = 1;

    /// <summary>Seconds in which steering dies down when the finger rests.</summary>
    public float ClampSpeed = 0.007f;
    public float playerSpeed = 40;
    public float bumpDistance = 5;
}
