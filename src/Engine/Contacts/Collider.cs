using System.Numerics;

namespace Engine;

/// <summary>A shape that reports what it touches, and never pushes anything.</summary>
public abstract class Collider : Component
{
    private SceneObject? owner;

    public Vector3 Center { get; set; }

    /// <summary>Test the whole path since the last step, for things that are faster than the targets are thick.</summary>
    public bool Swept { get; set; }

    /// <summary>Who is told, and who is meant by a touch. The collider's own object unless set.</summary>
    public SceneObject Owner
    {
        get => owner ?? Object;
        set => owner = value;
    }
}

public sealed class SphereCollider : Collider
{
    public float Radius { get; set; } = 0.5f;
}

/// <summary>An upright rounded post. The height holds both round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    /// <summary>The axis it stands along: 0 sideways, 1 upright, 2 forward.</summary>
    public int Axis { get; set; } = 1;
}

public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set; } = Vector3.One;
}
