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
