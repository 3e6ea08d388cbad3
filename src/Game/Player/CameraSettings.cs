using Engine;

namespace Game.Player;

/// <summary>Camera settings for each <see cref="CameraState"/>.</summary>
[Table]
public sealed class CameraSettings
{
    public float BlendSeconds = 0.6f;

    /// <summary>Fraction of the player's X position that the camera follows; below 1 to keep the road in view.</summary>
    public float HorizontalFollowFactor = 0.4f;
    public Dictionary<CameraState, CameraData> Cameras = [];

    public static CameraSettings Current => Tables.Get<CameraSettings>("player/cameras");
}
