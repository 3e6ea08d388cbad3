using System.Numerics;

namespace Engine;

/// <summary>An eye in the scene. The one switched on last is live; a switch blends.</summary>
public sealed class Camera : SceneObject
{
    private ModelStage? stage;

    /// <summary>The live camera, null while none is on.</summary>
    public static Camera? Main => Host.Current.Cameras.Main;

    /// <summary>How long the view takes from one camera to the next.</summary>
    public static float BlendSeconds
    {
        get => Host.Current.Cameras.BlendSeconds;
        set => Host.Current.Cameras.BlendSeconds = value;
    }

    /// <summary>What it keeps its distance to.</summary>
    public SceneObject? Follow { get; set; }

    /// <summary>From what it follows, along the axes of the world: it never turns with it.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Look at what it follows, or rather so far beside it.</summary>
    public bool LookAtTarget { get; set; }

    public Vector3 LookOffset { get; set; }

    /// <summary>What it sees from bottom to top, in degrees.</summary>
    public float FieldOfView { get; set; } = 45;

    /// <summary>How far it sees, in metres.</summary>
    public float Far { get; set; } = 200;

    /// <summary>Above 0 it shows everything in the same size, and so many metres from bottom to top.</summary>
    public float FlatHeight { get; set; }

    /// <summary>What it sees from where it stands now.</summary>
    internal Eye Eye
    {
        get
        {
            Place();
            return new(WorldPosition, WorldRotation, FieldOfView, Far, FlatHeight);
        }
    }

    private Eye ShownEye => this == Host?.Cameras.Main ? Host.Cameras.Eye : Eye;

    private Vector2 ShownSize => stage?.Pixels ?? Host!.Screen.Size;

    /// <summary>Where a place appears, in canvas units. Behind the camera there is no such place: it appears far outside.</summary>
    public Vector2 ToScreen(Vector3 world)
    {
        var (eye, size) = (ShownEye, ShownSize);
        var seen = Vector3.Transform(world - eye.Position, Quaternion.Conjugate(eye.Rotation));
        float unit = size.Y / 2 / eye.HalfHeight(MathF.Max(seen.Z, 0.01f));
        return size / 2 + new Vector2(seen.X, seen.Y) * unit;
    }

    /// <summary>The place that appears at a point of the canvas, so many metres ahead of the camera.</summary>
    public Vector3 ToWorld(Vector2 screen, float depth)
    {
        var (eye, size) = (ShownEye, ShownSize);
        var seen = (screen - size / 2) * (eye.HalfHeight(depth) / (size.Y / 2));
        return eye.Position + Vector3.Transform(new(seen, depth), eye.Rotation);
    }

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        stage = ModelStage.Of(this);
        if (stage == null)
        {
            Host!.Cameras.Switch(this, ActiveInScene);
        }
    }

    internal override void LifeEnded()
    {
        base.LifeEnded();
        Host!.Cameras.Forget();
    }

    /// <summary>Go where it has to be for what it follows.</summary>
    internal void Place()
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
