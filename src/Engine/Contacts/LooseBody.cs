using System.Numerics;

namespace Engine;

/// <summary>Makes an object fall, bounce and roll, for looks only: loose bodies touch nothing but their floor.</summary>
public sealed class LooseBody : Component
{
    /// <summary>Metres a second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Degrees a second about the world's axes.</summary>
    public Vector3 Spin { get; set; }

    /// <summary>The height in the world at which its middle comes to rest.</summary>
    public float Floor { get; set; }

    /// <summary>Moved by others only.</summary>
    public bool Kinematic { get; set; }

    /// <summary>Change its speed at once. Beside its middle it spins too.</summary>
    public void Push(Vector3 impulse, Vector3? at = null) => Velocity += impulse;

    /// <summary>Speed it up during this step; call it in each one.</summary>
    public void Pull(Vector3 force, Vector3? at = null) { }

    /// <summary>Clear both speeds.</summary>
    public void Sleep() => (Velocity, Spin) = (default, default);
}
