using System.Numerics;

namespace Engine;

/// <summary>The settings of one particle emitter of an effect, set from a file or from code.</summary>
public sealed class Emitter
{
    /// <summary>The particle's sprite; a soft dot if null. <see cref="Model"/> takes precedence.</summary>
    public Sprite? Sprite;

    public Model? Model;

    /// <summary>Without a sprite or model: draw a hard-edged puff instead of a soft dot.</summary>
    public bool Puff;

    /// <summary>Particles in the initial burst.</summary>
    public int Count;

    /// <summary>Particles per second, emitted until stopped.</summary>
    public float Rate;

    /// <summary>Seconds before emission starts.</summary>
    public float Delay;

    /// <summary>Random ranges (min, max): lifetime in seconds, speed in metres per second, size in metres.</summary>
    public Vector2 Lifetime = new(0.4f, 0.6f), Speed = new(1, 2), Size = new(0.1f, 0.2f);

    /// <summary>Radius of the sphere in which particles spawn.</summary>
    public float Radius;

    /// <summary>Axis of the emission cone. <see cref="Spread"/> is its half angle in degrees; 180 emits in all directions.</summary>
    public Vector3 Direction = Vector3.UnitY;

    public float Spread = 180;

    /// <summary>Downward acceleration in metres per second squared.</summary>
    public float Gravity;

    /// <summary>Exponential velocity damping per second.</summary>
    public float Drag;

    /// <summary>Maximum spin in degrees per second, in either direction.</summary>
    public float AngularSpeed;

    /// <summary>Size multipliers at the start, middle and end of a particle's lifetime.</summary>
    public Vector3 SizeOverLife = new(1, 1, 0);

    /// <summary>Interpolated over a particle's lifetime.</summary>
    public Color StartColor = Color.White, EndColor = Color.White;

    /// <summary>Use additive blending.</summary>
    public bool Additive;

    /// <summary>True if particles move with the emitting object; false to simulate them in world space.</summary>
    public bool FollowsEmitter;

    /// <summary>Stretches particles along their velocity by the distance they travel in this time.</summary>
    public float StreakSeconds;
}
