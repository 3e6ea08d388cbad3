using System.Numerics;

namespace Engine;

/// <summary>Cosmetic physics: the object falls, bounces and settles. It collides only with its floor plane.</summary>
public sealed class LooseBody : Component
{
    private const float Gravity = 9.81f, Restitution = 0.45f, TangentRetention = 0.75f, MaxAngularSpeed = 900;

    /// <summary>Impacts slower than this, in metres per second, don't bounce.</summary>
    private const float MinBounceSpeed = 0.5f;

    private Vector3 velocity, angularVelocity;
    private bool isAsleep;

    /// <summary>In metres per second.</summary>
    public Vector3 Velocity
    {
        get => velocity;
        set => (velocity, isAsleep) = (value, false);
    }

    /// <summary>In degrees per second around the world axes.</summary>
    public Vector3 Spin
    {
        get => angularVelocity;
        set => (angularVelocity, isAsleep) = (value, false);
    }

    /// <summary>The world height at which the object's origin comes to rest.</summary>
    public float Floor { get; set; }

    /// <summary>Turns the simulation off, so that other code can move the object.</summary>
    public bool Kinematic { get; set; }

    /// <summary>Applies an impulse to a mass of 1 kg. An off-centre impulse also adds spin.</summary>
    public void Push(Vector3 impulse, Vector3? at = null)
    {
        Velocity += impulse;
        if (at is { } point)
        {
            var combined = Spin + Vector3.Cross(point - Object.WorldPosition, impulse) * (6 * 180 / MathF.PI);
            float speed = combined.Length();
            Spin = speed > MaxAngularSpeed ? combined * (MaxAngularSpeed / speed) : combined;
        }
    }

    /// <summary>Applies a force for the current step only; call it every step for a steady force.</summary>
    public void Pull(Vector3 force, Vector3? at = null)
    {
        if (Host is { } host)
        {
            Push(force * (host.IsInFixedStep ? Host.FixedSeconds : host.Clock.Delta), at);
        }
    }

    /// <summary>Zeroes the linear and angular velocity.</summary>
    public void Sleep() => (Velocity, Spin) = (default, default);

    protected override void OnEnabled() => isAsleep = false;

    protected override void Update()
    {
        if (Kinematic || (isAsleep && Object.WorldPosition.Y == Floor))
        {
            return;
        }

        float seconds = Host!.Clock.Delta;
        velocity.Y -= Gravity * seconds;
        var position = Object.WorldPosition + velocity * seconds;
        if (position.Y <= Floor && velocity.Y <= 0)
        {
            position.Y = Floor;
            HitFloor(seconds);
        }

        Object.WorldPosition = position;
        Rotate(angularVelocity * seconds);
    }

    /// <summary>Bounces on a fast impact; otherwise slides and settles flat.</summary>
    private void HitFloor(float seconds)
    {
        if (velocity.Y < -MinBounceSpeed)
        {
            velocity *= new Vector3(TangentRetention, -Restitution, TangentRetention);
            angularVelocity *= TangentRetention;
            return;
        }

        float damping = MathF.Exp(-6 * seconds);
        velocity = new Vector3(velocity.X * damping, 0, velocity.Z * damping);
        angularVelocity *= damping;
        var tilt = FindTilt();
        Rotate(tilt * (1 - MathF.Exp(-12 * seconds)));
        isAsleep = velocity.LengthSquared() < 1e-4f && tilt.LengthSquared() < 0.25f;
        if (isAsleep)
        {
            (velocity, angularVelocity) = (default, default);
        }
    }

    /// <summary>The rotation (axis times degrees) that lays the nearest face flat on the floor.</summary>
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

    private void Rotate(Vector3 degrees)
    {
        float angle = degrees.Length();
        if (angle > 0)
        {
            var rotation = Quaternion.CreateFromAxisAngle(degrees / angle, float.DegreesToRadians(angle));
            Object.WorldRotation = Quaternion.Normalize(rotation * Object.WorldRotation);
        }
    }
}
