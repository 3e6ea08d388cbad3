using System.Numerics;
using Engine;

namespace Game;

public enum CameraState
{
    Menu = 0,
    Default = 1,
    LevelEndShooter = 2,
}

/// <summary>Where a camera stands and how it looks.</summary>
public sealed class CameraData
{
    /// <summary>From the player.</summary>
    public Vector3 defaultOffset;
    public bool useLookAtTarget;

    /// <summary>Its fixed angles when it doesn't look at the player.</summary>
    public Vector3 defaultAngle;
    public Vector3 lookAtOffset;
    public float renderDistance = 500;
    public float fieldOfView = 60;
}

/// <summary>The cameras of a run.</summary>
[Table]
public sealed class CameraSettings
{
    public float BlendSeconds = 0.6f;

    /// <summary>How much of the player's way to the side the cameras go with him: the road should stay in view.</summary>
    public float SidewaysShare = 0.4f;
    public Dictionary<CameraState, CameraData> Cameras = [];

    public static CameraSettings Instance => Tables.Get<CameraSettings>("cameras");
}

/// <summary>Shows the run through one of its cameras; a change blends.</summary>
public sealed class CameraManager : SceneObject
{
    private readonly Dictionary<CameraState, Camera> _cameraDictionary = [];

    public void Init(SceneObject playerTransform)
    {
        var settings = CameraSettings.Instance;
        Camera.BlendSeconds = settings.BlendSeconds;
        var target = Add(new Target(playerTransform, settings.SidewaysShare));
        foreach (var (state, data) in settings.Cameras)
        {
            var camera = Add(new Camera { Name = $"{state} camera", Active = false });
            SetupCam(camera, data, target);
            _cameraDictionary.Add(state, camera);
        }

        SetCameraState(CameraState.Menu);
    }

    public void SetupCam(Camera camera, CameraData data, SceneObject target)
    {
        (camera.Follow, camera.Offset) = (target, data.defaultOffset);
        (camera.LookAtTarget, camera.LookOffset) = (data.useLookAtTarget, data.lookAtOffset);
        (camera.Far, camera.FieldOfView) = (data.renderDistance, data.fieldOfView);
        if (!data.useLookAtTarget)
        {
            camera.LocalAngles = data.defaultAngle;
        }
    }

    public void SetCameraState(CameraState state)
    {
        DisableAllCameras();
        _cameraDictionary[state].Active = true;
    }

    public void DisableAllCameras()
    {
        foreach (var camera in _cameraDictionary.Values)
        {
            camera.Active = false;
        }
    }

    /// <summary>Tune the running view; later levels keep it too.</summary>
    public void SetDefaultCameraRenderDistance(float maxRenderDistance)
    {
        CameraSettings.Instance.Cameras[CameraState.Default].renderDistance = maxRenderDistance;
        SetupAgain(CameraState.Default);
    }

    /// <inheritdoc cref="SetDefaultCameraRenderDistance"/>
    public void SetDefaultCameraAngle(float angle)
    {
        CameraSettings.Instance.Cameras[CameraState.Default].defaultAngle.X = angle;
        SetupAgain(CameraState.Default);
    }

    private void SetupAgain(CameraState state)
    {
        var camera = _cameraDictionary[state];
        SetupCam(camera, CameraSettings.Instance.Cameras[state], camera.Follow!);
    }

    /// <summary>What the cameras follow: beside the player, and as smooth as he is.</summary>
    private sealed class Target : SceneObject
    {
        private readonly SceneObject _player;
        private readonly float _sidewaysShare;

        public Target(SceneObject player, float sidewaysShare)
        {
            (_player, _sidewaysShare, Smooth) = (player, sidewaysShare, true);
            Name = "Camera target";
        }

        protected override void OnCreated() => Follow();

        protected override void FixedUpdate() => Follow();

        private void Follow()
        {
            var place = _player.WorldPosition;
            WorldPosition = place with { X = place.X * _sidewaysShare };
        }
    }
}
