using System.Numerics;

namespace Game.Player;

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
