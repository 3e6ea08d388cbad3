/*
 * Simulates one emitter's particles and turns them into quads or model instances. ParticleSystem
 * arms it with Start and then calls Step, which moves the living particles through Integrate
 * before it emits the waiting burst and the steady stream; Draw then hands the result to the
 * renderer. ScreenParticles uses neither Start nor Step, but calls Emit, Integrate and WriteQuads
 * itself. The live particles fill the first Count slots of one array, and their order changes
 * whenever an expired one is replaced by the last.
 */
using System.Numerics;

namespace Engine;

/// <summary>The live particles of one emitter, in metres in the world or in canvas units on screen.</summary>
internal sealed class ParticleBuffer(Emitter emitter)
{
    /// <summary>
    /// The burst plus what the stream emits within the longest lifetime: 10 at once and 20 per
    /// second for up to 1.5 seconds give 40 slots. Emit enlarges the array when more are needed.
    /// </summary>
    private Particle[] _particles = new Particle[emitter.Count + (int)MathF.Ceiling(emitter.Rate * emitter.Lifetime.Y)]; // expected peak count
    /// <summary>
    /// Between steps, _pendingParticles holds only the fraction of a particle that was due but
    /// could not be emitted yet.
    /// </summary>
    private float _delayLeft, _pendingParticles;
    private bool _isEmitting;
    private int _burst;

    public int Count { get; private set; }

    public void Start()
    {
        _delayLeft = emitter.Delay;
        _isEmitting = emitter.Rate > 0;
        _pendingParticles = 0;
        _burst = emitter.Count;
    }

    public void Stop()
    {
        _isEmitting = false;
        _burst = 0;
    }

    public void Clear() => Count = 0;

    /// <summary>Simulates and emits. Returns false once no particle is alive and none is left to emit.</summary>
    public bool Step(SceneObject source, Rng rng, float delta)
    {
        // Moving comes before emitting, so that a new particle keeps age 0 and its starting place
        // until the next step.
        Integrate(delta);
        if (_delayLeft > 0)
        {
            _delayLeft -= delta;
            if (_delayLeft > 0)
            {
                // A waiting burst or stream counts as activity. Otherwise a pooled ParticleSystem
                // would return to its pool before the delay is over.
                return Count > 0 || _burst > 0 || _isEmitting;
            }
        }

        if (_burst > 0)
        {
            Emit(source, rng, _burst);
            _burst = 0;
        }

        if (_isEmitting)
        {
            // At a rate of 25 and a delta of 0.1, 2.5 particles are due: 2 are emitted and 0.5 is
            // carried over, so that the next step emits 3.
            _pendingParticles += emitter.Rate * delta;
            Emit(source, rng, (int)_pendingParticles);
            _pendingParticles -= (int)_pendingParticles;
        }

        return Count > 0 || _isEmitting;
    }

    /// <summary>
    /// Particles that follow the emitter are stored relative to it, and Draw adds its current
    /// position. Rotation and scale are applied only at birth, and only the X scale counts.
    /// </summary>
    public void Emit(SceneObject source, Rng rng, int count) =>
        Emit(emitter.FollowsEmitter ? Vector3.Zero : source.WorldPosition, source.WorldRotation, source.WorldScale.X, rng, count);

    /// <param name="rotation">Rotates the emitter's direction.</param>
    public void Emit(Vector3 start, Quaternion rotation, float scale, Rng rng, int count, bool fromRest = false)
    {
        if (count <= 0)
        {
            return;
        }

        if (Count + count > _particles.Length)
        {
            // Has to happen before the loop takes references into the array, since resizing
            // replaces it.
            Array.Resize(ref _particles, Math.Max(Count + count, _particles.Length * 2));
        }

        var axis = Vector3.Normalize(Vector3.Transform(emitter.Direction, rotation));
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref _particles[Count++];
            // Assigning a whole new value also resets the age and angle that an expired particle
            // left in this slot.
            particle = new()
            {
                Position = start + (emitter.Radius > 0 ? rng.InUnitSphere() * (emitter.Radius * scale) : default),
                Velocity = fromRest ? default : RandomDirection(axis, rng) * (rng.Range(emitter.Speed.X, emitter.Speed.Y) * scale),
                Lifetime = rng.Range(emitter.Lifetime.X, emitter.Lifetime.Y),
                Size = rng.Range(emitter.Size.X, emitter.Size.Y) * scale,
            };
            if (emitter.AngularSpeed != 0)
            {
                particle.Angle = rng.Range(0, MathF.Tau);
                particle.AngularSpeed = float.DegreesToRadians(rng.Range(-emitter.AngularSpeed, emitter.AngularSpeed));
            }
        }
    }

    public void Draw(ParticleSystem source, WorldRenderer renderer)
    {
        if (Count == 0)
        {
            return;
        }

        var origin = emitter.FollowsEmitter ? source.WorldPosition : Vector3.Zero;
        if (emitter.Model != null)
        {
            DrawModels(emitter.Model, source.Tint, origin, renderer);
            return;
        }

        var sprite = emitter.Sprite ?? (emitter.Puff ? renderer.Sprites.Puff : renderer.Sprites.SoftDot);
        WriteQuads(renderer.Add(sprite.Texture, Count, emitter.Additive), sprite, origin, null, source.Tint, renderer.Basis);
    }

    /// <summary>Writes one quad per particle.</summary>
    /// <param name="target">If set, particles home in on this point and reach it at the end of their lifetime.</param>
    public void WriteQuads(Span<Vertex> vertices, Sprite sprite, Vector3 origin, Vector3? target, Color tint, in CameraBasis basis)
    {
        // Scales the longer side to 1, so that a particle's size means its longer side: a sprite
        // of 64 by 32 gives (1, 0.5).
        var shape = sprite.Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        for (int i = 0; i < Count; i++)
        {
            ref readonly var particle = ref _particles[i];
            float age = particle.Age / particle.Lifetime;
            float half = particle.Size * SizeAt(age) / 2;
            float length = half;
            var position = origin + particle.Position;
            var right = basis.Right;
            var up = basis.Up;
            // A streak lies along the velocity and ignores the angle. Half the distance covered in
            // StreakSeconds is added at either end: 0.5 for a speed of 10 and 0.1 seconds. Nearly
            // resting particles are left out because a zero vector can't be normalized.
            if (emitter.StreakSeconds > 0 && particle.Velocity.LengthSquared() > 1e-6f)
            {
                right = Vector3.Normalize(particle.Velocity);
                up = basis.Perpendicular(right, position);
                length += particle.Velocity.Length() * emitter.StreakSeconds / 2;
            }
            else if (particle.Angle != 0)
            {
                var (sin, cos) = MathF.SinCos(particle.Angle);
                (right, up) = (right * cos + up * sin, up * cos - right * sin);
            }

            // The cube lets particles scatter first and rush to the target late: at half their
            // lifetime they have covered only an eighth of the way.
            position = target is { } end ? Vector3.Lerp(position, end, age * age * age) : position;
            WorldRenderer.WriteQuad(vertices.Slice(i * 4, 4), sprite, position, right * (length * shape.X), up * (half * shape.Y),
                (Color.Lerp(emitter.StartColor, emitter.EndColor, age) * tint).Packed);
        }
    }

    private void DrawModels(Model model, Color tint, Vector3 origin, WorldRenderer renderer)
    {
        for (int i = 0; i < Count; i++)
        {
            ref readonly var particle = ref _particles[i];
            float age = particle.Age / particle.Lifetime;
            var world = Matrix4x4.CreateScale(particle.Size * SizeAt(age)) *
                Matrix4x4.CreateFromYawPitchRoll(particle.Angle * 0.7f, particle.Angle, 0);
            // Set after scaling and rotating, so that neither of them shifts the position.
            world.Translation = origin + particle.Position;
            renderer.Add(model, world, Color.Lerp(emitter.StartColor, emitter.EndColor, age) * tint);
        }
    }

    /// <summary>Moves the particles and removes the expired ones.</summary>
    public void Integrate(float delta)
    {
        if (Count == 0)
        {
            return;
        }

        // The exponential makes damping independent of the frame rate: two steps of half the
        // length slow a particle as much as one full step.
        float damping = MathF.Exp(-emitter.Drag * delta);
        var fall = new Vector3(0, emitter.Gravity * delta, 0);
        // Runs backwards because an expired particle is overwritten by the last one, which this
        // pass has already moved. Going forwards, the replacement would miss its step.
        for (int i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Lifetime)
            {
                particle = _particles[--Count];
                continue;
            }

            var velocity = particle.Velocity * damping - fall;
            particle.Velocity = velocity;
            particle.Position += velocity * delta;
            particle.Angle += particle.AngularSpeed * delta;
        }
    }

    /// <summary>
    /// Goes from X at birth through Y at half the lifetime to Z at the end. With (0, 1, 0), ages
    /// 0.25 and 0.75 both give 0.5.
    /// </summary>
    private float SizeAt(float age) => age < 0.5f
        ? float.Lerp(emitter.SizeOverLife.X, emitter.SizeOverLife.Y, age * 2)
        : float.Lerp(emitter.SizeOverLife.Y, emitter.SizeOverLife.Z, age * 2 - 1);

    /// <summary>A uniformly distributed direction within the emitter's cone.</summary>
    private Vector3 RandomDirection(Vector3 axis, Rng rng)
    {
        if (emitter.Spread <= 0)
        {
            return axis;
        }

        // Equal ranges of the cosine cover equal areas of a sphere, so drawing the cosine rather
        // than the angle avoids crowding around the axis. Spread is measured from the axis: 60
        // draws from 0.5 to 1, and 180 covers the whole sphere.
        float along = rng.Range(MathF.Cos(float.DegreesToRadians(MathF.Min(emitter.Spread, 180))), 1);
        var (sin, cos) = MathF.SinCos(rng.Range(0, MathF.Tau));
        // The helper vector must not be parallel to the axis, or the cross product would be zero
        // and have no direction.
        var side = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        return axis * along + (side * cos + Vector3.Cross(axis, side) * sin) * MathF.Sqrt(MathF.Max(0, 1 - along * along));
    }

    private struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Lifetime, Size, Angle, AngularSpeed;
    }
}
