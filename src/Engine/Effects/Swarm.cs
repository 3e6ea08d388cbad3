/*
 * Keeps the particles of one emitter in an array and advances, emits and draws them for Particles.
 * Start loads the delay, the burst and the emission time; each Step then ages and moves what is
 * alive, waits out the delay and emits what is due, and its result tells Particles whether the
 * effect goes on. Particles can also call Emit directly for extra bursts, which needs no Start.
 * Slots below Count are alive, and the contents of the others are meaningless until Emit
 * overwrites them.
 */
using System.Numerics;

namespace Engine;

/// <summary>The live particles of one emitter, in metres in the world or in canvas units on screen.</summary>
internal sealed class Swarm(Emitter emitter)
{
    /// <summary>
    /// Room for the burst and for a stream at full rate over the longest lifetime. Extra bursts or
    /// a repeated Start can exceed this, and Emit then grows the array.
    /// </summary>
    private Particle[] particles = new Particle[emitter.Count + (int)MathF.Ceiling(emitter.Rate * emitter.Life.Y)]; // expected peak count
    private float delayLeft, emissionTimeLeft, pendingParticles;
    private int burst;

    public int Count { get; private set; }

    /// <summary>
    /// Without a positive Seconds, the emission time is float.MaxValue. Subtracting a frame's delta
    /// from so large a float leaves it unchanged, so the stream runs until Stop.
    /// </summary>
    public void Start()
    {
        (delayLeft, emissionTimeLeft, pendingParticles) = (emitter.Delay, emitter.Seconds > 0 ? emitter.Seconds : float.MaxValue, 0);
        // Without a rate there is no stream to wait for, and a remaining time would keep Step
        // returning true after the last particle has expired.
        emissionTimeLeft = emitter.Rate > 0 ? emissionTimeLeft : 0;
        burst = emitter.Count;
    }

    /// <summary>
    /// Step now returns true only while particles are left, so the effect ends once they have
    /// expired.
    /// </summary>
    public void Stop() => (emissionTimeLeft, burst) = (0, 0);

    public void Clear() => Count = 0;

    /// <summary>Simulates and emits. Returns false once no particle is alive and none is left to emit.</summary>
    public bool Step(SceneObject source, Dice rng, float delta)
    {
        Move(delta);
        if (delayLeft > 0)
        {
            delayLeft -= delta;
            if (delayLeft > 0)
            {
                // Reports what is still waiting behind the delay, so that Particles goes on
                // calling Step.
                return Count > 0 || burst > 0 || emissionTimeLeft > 0;
            }
        }

        if (burst > 0)
        {
            Emit(source, rng, burst);
            burst = 0;
        }

        if (emissionTimeLeft > 0)
        {
            // The last step counts only the time that is left. With a rate of 20, 0.25 seconds and
            // a delta of 0.1, the steps add 2, 2 and 1 particles, 5 in all, as 20 * 0.25 demands.
            pendingParticles += emitter.Rate * MathF.Min(delta, emissionTimeLeft);
            emissionTimeLeft -= delta;
            Emit(source, rng, (int)pendingParticles);
            // Keeps the fraction for the next step, or a rate below one particle per frame would
            // never emit anything.
            pendingParticles -= (int)pendingParticles;
        }

        return Count > 0 || emissionTimeLeft > 0;
    }

    /// <summary>
    /// For an emitter that follows, the start is zero because Draw adds the source's position
    /// later. For others the world position is fixed at birth, so they stay behind when the source
    /// moves.
    /// </summary>
    public void Emit(SceneObject source, Dice rng, int count) =>
        Emit(emitter.Follows ? Vector3.Zero : source.WorldPosition, source.WorldRotation, source.WorldScale.X, rng, count);

    /// <param name="rotation">Rotates the emitter's direction.</param>
    public void Emit(Vector3 start, Quaternion rotation, float scale, Dice rng, int count, bool fromRest = false)
    {
        if (count <= 0)
        {
            return;
        }

        if (Count + count > particles.Length)
        {
            // At least doubles the length, so that many small bursts don't copy the array each
            // time.
            Array.Resize(ref particles, Math.Max(Count + count, particles.Length * 2));
        }

        // RandomDirection relies on an axis of length 1.
        var axis = Vector3.Normalize(Vector3.Transform(emitter.Direction, rotation));
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[Count++];
            // The number of draws from the dice depends on the emitter: up to eight per particle
            // with Radius, Spread and Turn set, but three fewer from rest, without direction and
            // speed. Changing the draws or their order changes every later result of the same
            // seed.
            particle = new()
            {
                Position = start + (emitter.Radius > 0 ? rng.InSphere() * (emitter.Radius * scale) : default),
                Velocity = fromRest ? default : RandomDirection(axis, rng) * (rng.Between(emitter.Speed.X, emitter.Speed.Y) * scale),
                Lifetime = rng.Between(emitter.Life.X, emitter.Life.Y),
                Size = rng.Between(emitter.Size.X, emitter.Size.Y) * scale,
            };
            if (emitter.Turn != 0)
            {
                particle.Angle = rng.Between(0, MathF.Tau);
                particle.AngularSpeed = float.DegreesToRadians(rng.Between(-emitter.Turn, emitter.Turn));
            }
        }
    }

    public void Draw(Particles source, WorldPainter renderer)
    {
        if (Count == 0)
        {
            return;
        }

        // Must match the choice of start in Emit, or the source's position would be added twice or
        // not at all.
        var origin = emitter.Follows ? source.WorldPosition : Vector3.Zero;
        if (emitter.Model != null)
        {
            DrawModels(emitter.Model, source.Tint, origin, renderer);
            return;
        }

        var sprite = emitter.Sprite ?? (emitter.Puff ? renderer.Spots.Ball : renderer.Spots.Soft);
        Write(renderer.Add(sprite.Picture, Count, emitter.Adds), sprite, origin, null, source.Tint, renderer.Directions);
    }

    /// <summary>Writes one quad per particle.</summary>
    /// <param name="target">If set, particles home in on this point and reach it at the end of their lifetime.</param>
    public void Write(Span<Corner> vertices, Sprite sprite, Vector3 origin, Vector3? target, Color tint, in Directions basis)
    {
        // Keeps the sprite's proportions while its longer side takes the particle's size.
        var shape = sprite.Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        for (int i = 0; i < Count; i++)
        {
            ref readonly var particle = ref particles[i];
            float age = particle.Age / particle.Lifetime;
            // Half the size, because the quad extends from its centre to both sides.
            float half = particle.Size * SizeAt(age) / 2, length = half;
            var position = origin + particle.Position;
            var (right, up) = (basis.Right, basis.Up);
            if (emitter.Streak > 0 && particle.Velocity.LengthSquared() > 1e-6f)
            {
                right = Vector3.Normalize(particle.Velocity);
                up = basis.Across(right, position);
                length += particle.Velocity.Length() * emitter.Streak / 2;
            }
            else if (particle.Angle != 0)
            {
                // Turns both axes by the same angle within their plane, so the quad stays at right
                // angles and keeps facing the same way.
                var (sin, cos) = MathF.SinCos(particle.Angle);
                (right, up) = (right * cos + up * sin, up * cos - right * sin);
            }

            position = target is { } end ? Vector3.Lerp(position, end, age * age * age) : position;
            WorldPainter.Write(vertices.Slice(i * 4, 4), sprite.Place, position, right * (length * shape.X), up * (half * shape.Y),
                (Color.Lerp(emitter.From, emitter.To, age) * tint).Packed);
        }
    }

    private void DrawModels(Model model, Color tint, Vector3 origin, WorldPainter renderer)
    {
        for (int i = 0; i < Count; i++)
        {
            ref readonly var particle = ref particles[i];
            float age = particle.Age / particle.Lifetime;
            // A model is scaled by the full size, not half of it. The single angle drives both yaw
            // and pitch, at different speeds, so that it tumbles.
            var world = Matrix4x4.CreateScale(particle.Size * SizeAt(age)) *
                Matrix4x4.CreateFromYawPitchRoll(particle.Angle * 0.7f, particle.Angle, 0);
            world.Translation = origin + particle.Position;
            renderer.Add(model, world, Color.Lerp(emitter.From, emitter.To, age) * tint);
        }
    }

    /// <summary>Moves the particles and removes the expired ones.</summary>
    public void Move(float delta)
    {
        // Stays between 0 and 1 for any drag and delta that aren't negative, so drag can slow a
        // particle but never reverse it.
        float damping = MathF.Exp(-emitter.Drag * delta);
        for (int i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Lifetime)
            {
                // Fills the gap with the last live particle, which was already moved in this
                // backward pass. If this is the last one itself, it is copied onto itself and
                // dropped by the lower Count.
                particle = particles[--Count];
                continue;
            }

            particle.Velocity *= damping;
            // Positive gravity pulls down. The velocity changes before the position, so the new
            // speed already counts for this step.
            particle.Velocity.Y -= emitter.Gravity * delta;
            particle.Position += particle.Velocity * delta;
            particle.Angle += particle.AngularSpeed * delta;
        }
    }

    /// <summary>
    /// Two straight pieces that meet at Y in the middle of the lifetime: with (1, 2, 0), age 0.25
    /// gives 1.5 and age 0.75 gives 1.
    /// </summary>
    private float SizeAt(float age) => age < 0.5f
        ? float.Lerp(emitter.SizeOverLife.X, emitter.SizeOverLife.Y, age * 2)
        : float.Lerp(emitter.SizeOverLife.Y, emitter.SizeOverLife.Z, age * 2 - 1);

    /// <summary>A uniformly distributed direction within the emitter's cone.</summary>
    private Vector3 RandomDirection(Vector3 axis, Dice rng)
    {
        if (emitter.Spread <= 0)
        {
            return axis;
        }

        // Draws the cosine of the angle to the axis, which spreads directions evenly over the
        // cone's cap. A spread of 90 gives 0 to 1, half a sphere.
        float along = rng.Between(MathF.Cos(float.DegreesToRadians(MathF.Min(emitter.Spread, 180))), 1);
        var (sin, cos) = MathF.SinCos(rng.Between(0, MathF.Tau));
        var side = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        // The sideways part gets the length that makes the sum a unit vector. Max guards against
        // rounding just below zero, whose root would be NaN.
        return axis * along + (side * cos + Vector3.Cross(axis, side) * sin) * MathF.Sqrt(MathF.Max(0, 1 - along * along));
    }

    /// <summary>
    /// Changed in place through references into the array; a plain local would only change a copy.
    /// Angles are in radians.
    /// </summary>
    private struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Lifetime, Size, Angle, AngularSpeed;
    }
}
