using System.Numerics;

namespace Engine;

/// <summary>An eye in the scene. The one switched on last is live; a switch blends.</summary>
public sealed class Camera : SceneObject
{
    /// <summary>The live camera, null while none is on.</summary>
    public static Camera? Main => null;

    /// <summary>How long the view takes from one camera to the next.</summary>
    public static float BlendSeconds { get; set; } = 0.5f;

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

    /// <summary>Where a place appears, in canvas units.</summary>
    public Vector2 ToScreen(Vector3 world) => default;

    /// <summary>The place that appears at a point of the canvas, so many metres away from the camera.</summary>
    public Vector3 ToWorld(Vector2 screen, float depth) => default;
}
