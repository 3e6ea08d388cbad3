using Engine;

namespace Game.Player;

/// <summary>Owns one camera per state and blends between them when the state changes.</summary>
public sealed class CameraManager : SceneObject
{
    private readonly Dictionary<CameraState, Camera> _cameraDictionary = [];

    /// <param name="settings">Null for the main game's cameras.</param>
    public void Init(SceneObject playerTransform, CameraSettings? settings = null)
    {
        settings ??= CameraSettings.Current;
        Camera.BlendSeconds = settings.BlendSeconds;
        foreach (var (state, data) in settings.Cameras)
        {
            var camera = Add(new Camera { Name = $"{state} camera", Active = false });
            SetupCam(camera, data, playerTransform);
            _cameraDictionary.Add(state, camera);
        }

        SetCameraState(CameraState.Menu);
    }

    public void SetCameraState(CameraState state)
    {
        DisableAllCameras();
        _cameraDictionary[state].Active = true;
    }

    private static void SetupCam(Camera camera, CameraData data, SceneObject target)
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

    private void DisableAllCameras()
    {
        foreach (var camera in _cameraDictionary.Values)
        {
            camera.Active = false;
        }
    }
}
