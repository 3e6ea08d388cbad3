using System.Numerics;

namespace Engine;

/// <summary>Makes an object fall, bounce and come to rest, for looks only: loose bodies touch nothing but their floor.</summary>
public sealed class LooseBody : Component
{
    private const float Gravity = 9.81f, Bounce = 0.45f, Grip = 0.75f, FastestSpin = 900;

    /// <summary>Slower than this, in metres a second, it stays on the floor.</summary>
    private const float Slow = 0.5f;

    private Vector3 velocity, spin;
    private bool rests;

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity
    {
        get => velocity;
        set => (velocity, rests) = (value, false);
    }

    /// <summary>Degrees a second about the world's axes.</summary>
    public Vector3 Spin
    {
        get => spin;
        set => (spin, rests) = (value, false);
    }

    /// <summary>The height in the world at which its middle comes to rest.</summary>
    public float Floor { get; set; }

    /// <summary>Moved by others only.</summary>
    public bool Kinematic { get; set; }

    /// <summary>Change its speed at once, as if it weighed a kilogram. Beside its middle it spins too.</summary>
    public void Push(Vector3 impulse, Vector3? at = null)
    {
        Velocity += impulse;
        if (at is { } point)
        {
            var turned = Spin + Vector3.Cross(point - Object.WorldPosition, impulse) * (6 * 180 / MathF.PI);
            float speed = turned.Length();
            Spin = speed > FastestSpin ? turned * (FastestSpin / speed) : turned;
        }
    }

    /// <summary>Speed it up for this step; call it in each one.</summary>
    public void Pull(Vector3 force, Vector3? at = null)
    {
        if (Host is { } host)
        {
            Push(force * (host.IsInFixedStep ? Host.FixedSeconds : host.Clock.Delta), at);
        }
    }

    /// <summary>Clear both speeds.</summary>
    public void Sleep() => (Velocity, Spin) = (default, default);

    protected override void OnEnabled() => rests = false;

    protected override void Update()
    {
        if (Kinematic || (rests && Object.WorldPosition.Y == Floor))
        {
            return;
        }

        float seconds = Host!.Clock.Delta;
        velocity.Y -= Gravity * seconds;
        var place = Object.WorldPosition + velocity * seconds;
        if (place.Y <= Floor && velocity.Y <= 0)
        {
            place.Y = Floor;
            Land(seconds);
        }

        Object.WorldPosition = place;
        Turn(spin * seconds);
    }

    /// <summary>Jump up again, or slide on and lie down flat.</summary>
    private void Land(float seconds)
    {
        if (velocity.Y < -Slow)
        {
            velocity *= new Vector3(Grip, -Bounce, Grip);
            spin *= Grip;
            return;
        }

        float kept = MathF.Exp(-6 * seconds);
        velocity = new Vector3(velocity.X * kept, 0, velocity.Z * kept);
        spin *= kept;
        var tilt = FindTilt();
        Turn(tilt * (1 - MathF.Exp(-12 * seconds)));
        rests = velocity.LengthSquared() < 1e-4f && tilt.LengthSquared() < 0.25f;
        if (rests)
        {
            (velocity, spin) = (default, default);
        }
    }

    /// <summary>The turn that brings its nearest side to the ground.</summary>
    private Vector3 FindTilt()
    {
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(Object.WorldRotation));
        var size = Vector3.Abs(up);
        var side = size.Y >= size.X && size.Y >= size.Z ? new Vector3(0, MathF.Sign(up.Y), 0)
            : size.X >= size.Z ? new Vector3(MathF.Sign(up.X), 0, 0)
            : new Vector3(0, 0, MathF.Sign(up.Z));
        var axis = Vector3.Cross(Vector3.Transform(side, Object.WorldRotation), Vector3.UnitY);
        float sine = axis.Length();
        return sine < 1e-5f ? Vector3.Zero : axis * (float.RadiansToDegrees(MathF.Asin(MathF.Min(sine, 1))) / sine);
    }

    private void Turn(Vector3 degrees)
    {
        float angle = degrees.Length();
        if (angle > 0)
        {
            var turn = Quaternion.CreateFromAxisAngle(degrees / angle, float.DegreesToRadians(angle));
            Object.WorldRotation = Quaternion.Normalize(turn * Object.WorldRotation);
        }
    }
}
