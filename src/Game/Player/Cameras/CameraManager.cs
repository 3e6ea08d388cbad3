using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Owns one camera per state and blends between them when the state changes.</summary>
public sealed class CameraManager : SceneObject
{
    private readonly Dictionary<CameraState, Camera> _cameraDictionary = [];

    /// <summary>Shakes the live camera by up to this many metres. Shakes don't add up.</summary>
    public static void Shake(float strength) => (Camera.Main?.Follow as Target)?.Shake(strength);

    /// <param name="settings">Null for the main game's cameras.</param>
    public void Init(SceneObject playerTransform, CameraSettings? settings = null)
    {
        settings ??= CameraSettings.Current;
        Camera.BlendSeconds = settings.BlendSeconds;
        var target = Add(new Target(playerTransform));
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
        camera.Follow = target;
        camera.Offset = data.defaultOffset;
        camera.LookAtTarget = data.useLookAtTarget;
        camera.LookOffset = data.lookAtOffset;
        camera.Far = data.renderDistance;
        camera.FieldOfView = data.fieldOfView;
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

    /// <summary>The cameras' follow target: the player's position with the shakes, interpolated like the player.</summary>
    private sealed class Target : SceneObject
    {
        private const float ShakeDecayPerStep = 0.86f;

        private readonly SceneObject _player;
        private float _shake;

        public Target(SceneObject player)
        {
            _player = player;
            Interpolate = true;
            Name = "Camera target";
        }

        public void Shake(float strength) => _shake = MathF.Max(_shake, strength);

        protected override void OnCreated() => Follow();

        protected override void FixedUpdate() => Follow();

        private void Follow()
        {
            _shake = _shake < 0.005f ? 0 : _shake * ShakeDecayPerStep;
            var jitter = new Vector3((float)Math.Sin(Time.Game * 71), (float)Math.Sin(Time.Game * 89), 0) * _shake;
            WorldPosition = _player.WorldPosition + jitter;
        }
    }
}
