using System.Numerics;

namespace Engine;

/// <summary>Tracks the main camera and blends the view when it changes.</summary>
internal sealed class CameraRig(Host host)
{
    private readonly List<Camera> active = [];
    private Vector3 blendOffset;
    private Eye previousPose;
    private long switchFrame = -1;
    private float blendProgress = 1;

    public float BlendSeconds { get; set; } = 0.5f;

    public Camera? Main => active.Count == 0 ? null : active[^1];

    /// <summary>The main camera's pose, including any blend in progress.</summary>
    public Eye Eye
    {
        get
        {
            var pose = Main!.Eye;
            if (blendProgress >= 1)
            {
                return pose;
            }

            // The blend is stored as an offset from the new camera, so that it keeps up with a moving target.
            float eased = blendProgress * blendProgress * (3 - 2 * blendProgress);
            return pose with
            {
                Position = pose.Position + blendOffset * (1 - eased),
                Rotation = Quaternion.Slerp(previousPose.Rotation, pose.Rotation, eased),
                FieldOfView = float.Lerp(previousPose.FieldOfView, pose.FieldOfView, eased),
            };
        }
    }

    public void Switch(Camera camera, bool on)
    {
        var last = Main;
        if (last != null)
        {
            (previousPose, switchFrame) = (Eye, host.FrameNumber);
        }

        active.Remove(camera);
        if (on)
        {
            active.Add(camera);
        }

        if (Main is not { } next || (next == last && !on))
        {
            return;
        }

        var pose = next.Eye;
        bool canBlend = switchFrame == host.FrameNumber && BlendSeconds > 0 && previousPose.FlatHeight == pose.FlatHeight;
        (blendOffset, blendProgress) = (previousPose.Position - pose.Position, canBlend ? 0 : 1);
    }

    /// <summary>Makes the next camera cut instead of blending from a destroyed one.</summary>
    public void Forget() => switchFrame = -1;

    public void Step(float delta)
    {
        if (blendProgress < 1)
        {
            blendProgress = MathF.Min(1, blendProgress + delta / BlendSeconds);
        }

        foreach (var camera in active)
        {
            camera.Place();
        }
    }
}
