using System.Numerics;

namespace Engine;

/// <summary>The most recently activated camera is the main one. Switching cameras blends the view.</summary>
public sealed class Camera : SceneObject
{
    private ModelStage? _stage;

    /// <summary>Null if no camera is active.</summary>
    public static Camera? Main => Host.Current.Cameras.Main;

    /// <summary>Duration of the blend between two cameras.</summary>
    public static float BlendSeconds
    {
        get => Host.Current.Cameras.BlendSeconds;
        set => Host.Current.Cameras.BlendSeconds = value;
    }

    /// <summary>The object to follow at <see cref="Offset"/>.</summary>
    public SceneObject? Follow { get; set; }

    /// <summary>Offset from the followed object in world space; it ignores that object's rotation.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>True to aim at the followed object's position plus <see cref="LookOffset"/>.</summary>
    public bool LookAtTarget { get; set; }

    public Vector3 LookOffset { get; set; }

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 45;

    /// <summary>Distance of the far plane in metres.</summary>
    public float Far { get; set; } = 200;

    /// <summary>If above 0, the projection is orthographic and shows this many metres vertically.</summary>
    public float OrthographicHeight { get; set; }

    /// <summary>The pose after following the target, without blending.</summary>
    internal CameraPose CurrentPose
    {
        get
        {
            FollowTarget();
            return new(WorldPosition, WorldRotation, FieldOfView, Far, OrthographicHeight);
        }
    }

    private CameraPose RenderedPose => this == Host?.Cameras.Main ? Host.Cameras.CurrentPose : CurrentPose;

    private Vector2 ViewSize => _stage?.Resolution ?? Host!.Ui.Size;

    /// <summary>Projects a world position to canvas units. Points behind the camera land far off screen.</summary>
    public Vector2 ToScreen(Vector3 world)
    {
        var pose = RenderedPose;
        var size = ViewSize;
        var viewSpace = Vector3.Transform(world - pose.Position, Quaternion.Conjugate(pose.Rotation));
        float unit = size.Y / 2 / pose.HalfHeight(MathF.Max(viewSpace.Z, 0.01f));
        return size / 2 + new Vector2(viewSpace.X, viewSpace.Y) * unit;
    }

    /// <summary>Unprojects a canvas point to the given depth in metres.</summary>
    public Vector3 ToWorld(Vector2 screen, float depth)
    {
        var pose = RenderedPose;
        var size = ViewSize;
        var viewSpace = (screen - size / 2) * (pose.HalfHeight(depth) / (size.Y / 2));
        return pose.Position + Vector3.Transform(new(viewSpace, depth), pose.Rotation);
    }

    internal override void OnActiveChanged()
    {
        base.OnActiveChanged();
        _stage = ModelStage.Of(this);
        if (_stage == null)
        {
            Host!.Cameras.Switch(this, ActiveInScene);
        }
    }

    internal override void OnDestroying()
    {
        base.OnDestroying();
        Host!.Cameras.CancelNextBlend();
    }

    internal void FollowTarget()
    {
        if (!Follow.IsAlive())
        {
            return;
        }

        var target = Follow.WorldPosition;
        WorldPosition = target + Offset;
        if (LookAtTarget)
        {
            LookAt(target + LookOffset);
        }
    }
}
