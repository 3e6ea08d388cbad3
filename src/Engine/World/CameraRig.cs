using System.Numerics;

namespace Engine;

/// <summary>Tracks the main camera and blends the view when it changes.</summary>
internal sealed class CameraRig(Host host)
{
    private readonly List<Camera> _active = [];
    private Vector3 _blendOffset;
    private CameraPose _previousPose;
    private long _switchFrame = -1;
    private float _blendProgress = 1;

    public float BlendSeconds { get; set; } = 0.5f;

    public Camera? Main => _active.Count == 0 ? null : _active[^1];

    /// <summary>The main camera's pose, including any blend in progress.</summary>
    public CameraPose CurrentPose
    {
        get
        {
            var pose = Main!.CurrentPose;
            if (_blendProgress >= 1)
            {
                return pose;
            }

            // The blend is stored as an offset from the new camera, so that it keeps up with a moving target.
            float eased = _blendProgress * _blendProgress * (3 - 2 * _blendProgress);
            return pose with
            {
                Position = pose.Position + _blendOffset * (1 - eased),
                Rotation = Quaternion.Slerp(_previousPose.Rotation, pose.Rotation, eased),
                FieldOfView = float.Lerp(_previousPose.FieldOfView, pose.FieldOfView, eased),
            };
        }
    }

    public void Switch(Camera camera, bool on)
    {
        var last = Main;
        if (last != null)
        {
            _previousPose = CurrentPose;
            _switchFrame = host.FrameNumber;
        }

        _active.Remove(camera);
        if (on)
        {
            _active.Add(camera);
        }

        if (Main is not { } next || (next == last && !on))
        {
            return;
        }

        var pose = next.CurrentPose;
        bool canBlend = _switchFrame == host.FrameNumber && BlendSeconds > 0 && _previousPose.OrthographicHeight == pose.OrthographicHeight;
        _blendOffset = _previousPose.Position - pose.Position;
        _blendProgress = canBlend ? 0 : 1;
    }

    /// <summary>Makes the next camera cut instead of blending from a destroyed one.</summary>
    public void CancelNextBlend() => _switchFrame = -1;

    public void Step(float delta)
    {
        if (_blendProgress < 1)
        {
            _blendProgress = MathF.Min(1, _blendProgress + delta / BlendSeconds);
        }

        foreach (var camera in _active)
        {
            camera.FollowTarget();
        }
    }
}
