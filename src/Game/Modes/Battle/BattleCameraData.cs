using System.Numerics;

namespace Game.Modes;

/// <summary>One view of the battle camera.</summary>
public sealed class BattleCameraData
{
    /// <summary>X is relative to the player; Y and Z are world coordinates.</summary>
    public Vector3 Offset;

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Angle;
    public float RenderDistance = 100;
    public float ToTransitionDuration = 0.2f;
}
