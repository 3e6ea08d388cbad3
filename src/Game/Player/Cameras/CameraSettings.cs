using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Camera settings for each <see cref="CameraState"/>.</summary>
[Table]
public sealed class CameraSettings
{
    public float BlendSeconds = 0.6f;

    public Dictionary<CameraState, CameraData> Cameras = [];

    public static CameraSettings Current => Tables.Get<CameraSettings>("player/cameras");
}

public enum CameraState
{
    Menu = 0,
    Default = 1,
    LevelEndShooter = 2,
    Win = 3,
    Lose = 4,
}

/// <summary>Placement and lens settings of one camera.</summary>
public sealed class CameraData
{
    /// <summary>Relative to the follow target.</summary>
    public Vector3 defaultOffset;
    public bool useLookAtTarget;

    /// <summary>Euler angles in degrees, used when <see cref="useLookAtTarget"/> is false.</summary>
    public Vector3 defaultAngle;
    public Vector3 lookAtOffset;
    public float renderDistance = 500;
    public float fieldOfView = 60;
}
