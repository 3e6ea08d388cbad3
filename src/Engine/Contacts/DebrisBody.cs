using System.Numerics;

namespace Engine;

/// <summary>Cosmetic physics: the object falls, bounces and settles. It collides only with its floor plane.</summary>
public sealed class DebrisBody : Component
{
    private const float Gravity = 9.81f, Restitution = 0.45f, TangentRetention = 0.75f;

    /// <summary>Impacts slower than this, in metres per second, don't bounce.</summary>
    private const float MinBounceSpeed = 0.5f;

    private Vector3 _velocity, _angularVelocity;
    private bool _isAsleep;

    /// <summary>In metres per second.</summary>
    public Vector3 Velocity
    {
        get => _velocity;
        set
        {
            _velocity = value;
            _isAsleep = false;
        }
    }

    /// <summary>In degrees per second around the world axes.</summary>
    public Vector3 AngularVelocity
    {
        get => _angularVelocity;
        set
        {
            _angularVelocity = value;
            _isAsleep = false;
        }
    }

    /// <summary>The world height at which the object's origin comes to rest.</summary>
    public float FloorHeight { get; set; }

    /// <summary>Turns the simulation off, so that other code can move the object.</summary>
    public bool Kinematic { get; set; }

    /// <summary>Zeroes the linear and angular velocity.</summary>
    public void Sleep()
    {
        Velocity = default;
        AngularVelocity = default;
    }

    protected override void OnEnabled() => _isAsleep = false;

    protected override void Update()
    {
        if (Kinematic || (_isAsleep && Object.WorldPosition.Y == FloorHeight))
        {
            return;
        }

        float seconds = Host!.Clock.Delta;
        _velocity.Y -= Gravity * seconds;
        var position = Object.WorldPosition + _velocity * seconds;
        if (position.Y <= FloorHeight && _velocity.Y <= 0)
        {
            position.Y = FloorHeight;
            HitFloor(seconds);
        }

        Object.WorldPosition = position;
        Rotate(_angularVelocity * seconds);
    }

    /// <summary>Bounces on a fast impact; otherwise slides and settles flat.</summary>
    private void HitFloor(float seconds)
    {
        if (_velocity.Y < -MinBounceSpeed)
        {
            _velocity *= new Vector3(TangentRetention, -Restitution, TangentRetention);
            _angularVelocity *= TangentRetention;
            return;
        }

        float damping = MathF.Exp(-6 * seconds);
        _velocity = new Vector3(_velocity.X * damping, 0, _velocity.Z * damping);
        _angularVelocity *= damping;
        var tilt = FindTilt();
        Rotate(tilt * (1 - MathF.Exp(-12 * seconds)));
        _isAsleep = _velocity.LengthSquared() < 1e-4f && tilt.LengthSquared() < 0.25f;
        if (_isAsleep)
        {
            _velocity = default;
            _angularVelocity = default;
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
