using System.Numerics;

namespace Engine;

/// <summary>The particles that one emitter has started: in the world, or on the screen with canvas units for metres.</summary>
internal sealed class Swarm(Emitter emitter)
{
    private Particle[] particles = new Particle[emitter.Count + (int)MathF.Ceiling(emitter.Rate * emitter.Life.Y)]; // all that fly at once
    private float waits, left, due;
    private int burst;

    public int Count { get; private set; }

    public void Start()
    {
        (waits, left, due) = (emitter.Delay, emitter.Seconds > 0 ? emitter.Seconds : float.MaxValue, 0);
        left = emitter.Rate > 0 ? left : 0;
        burst = emitter.Count;
    }

    public void Stop() => (left, burst) = (0, 0);

    public void Clear() => Count = 0;

    /// <summary>Move on. False when nothing flies and nothing will.</summary>
    public bool Step(SceneObject source, Dice dice, float delta)
    {
        Move(delta);
        if (waits > 0)
        {
            waits -= delta;
            if (waits > 0)
            {
                return Count > 0 || burst > 0 || left > 0;
            }
        }

        if (burst > 0)
        {
            Emit(source, dice, burst);
            burst = 0;
        }

        if (left > 0)
        {
            due += emitter.Rate * MathF.Min(delta, left);
            left -= delta;
            Emit(source, dice, (int)due);
            due -= (int)due;
        }

        return Count > 0 || left > 0;
    }

    public void Emit(SceneObject source, Dice dice, int count) =>
        Emit(emitter.Follows ? Vector3.Zero : source.WorldPosition, source.WorldRotation, source.WorldScale.X, dice, count);

    /// <param name="turn">How the emitter's direction is turned.</param>
    public void Emit(Vector3 start, Quaternion turn, float scale, Dice dice, int count, bool fromRest = false)
    {
        if (count <= 0)
        {
            return;
        }

        if (Count + count > particles.Length)
        {
            Array.Resize(ref particles, Math.Max(Count + count, particles.Length * 2));
        }

        var axis = Vector3.Normalize(Vector3.Transform(emitter.Direction, turn));
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[Count++];
            particle = new()
            {
                Position = start + (emitter.Radius > 0 ? dice.InSphere() * (emitter.Radius * scale) : default),
                Velocity = fromRest ? default : Stray(axis, dice) * (dice.Between(emitter.Speed.X, emitter.Speed.Y) * scale),
                Life = dice.Between(emitter.Life.X, emitter.Life.Y),
                Size = dice.Between(emitter.Size.X, emitter.Size.Y) * scale,
            };
            if (emitter.Turn != 0)
            {
                particle.Angle = dice.Between(0, MathF.Tau);
                particle.Turn = float.DegreesToRadians(dice.Between(-emitter.Turn, emitter.Turn));
            }
        }
    }

    public void Draw(Particles source, WorldPainter painter)
    {
        if (Count == 0)
        {
            return;
        }

        var origin = emitter.Follows ? source.WorldPosition : Vector3.Zero;
        if (emitter.Model != null)
        {
            DrawModels(emitter.Model, source.Tint, origin, painter);
            return;
        }

        var sprite = emitter.Sprite ?? (emitter.Puff ? painter.Spots.Ball : painter.Spots.Soft);
        Write(painter.Add(sprite.Picture, Count, emitter.Adds), sprite, origin, null, source.Tint, painter.Directions);
    }

    /// <summary>Write them as rectangles, four corners each.</summary>
    /// <param name="target">What draws them in: there they end.</param>
    public void Write(Span<Corner> corners, Sprite sprite, Vector3 origin, Vector3? target, Color tint, in Directions seen)
    {
        var shape = sprite.Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        for (int i = 0; i < Count; i++)
        {
            ref readonly var particle = ref particles[i];
            float age = particle.Age / particle.Life;
            float half = particle.Size * SizeAt(age) / 2, length = half;
            var at = origin + particle.Position;
            var (right, up) = (seen.Right, seen.Up);
            if (emitter.Streak > 0 && particle.Velocity.LengthSquared() > 1e-6f)
            {
                right = Vector3.Normalize(particle.Velocity);
                up = seen.Across(right, at);
                length += particle.Velocity.Length() * emitter.Streak / 2;
            }
            else if (particle.Angle != 0)
            {
                var (sin, cos) = MathF.SinCos(particle.Angle);
                (right, up) = (right * cos + up * sin, up * cos - right * sin);
            }

            at = target is { } end ? Vector3.Lerp(at, end, age * age * age) : at;
            WorldPainter.Write(corners.Slice(i * 4, 4), sprite.Place, at, right * (length * shape.X), up * (half * shape.Y),
                (Color.Lerp(emitter.From, emitter.To, age) * tint).Packed);
        }
    }

    private void DrawModels(Model model, Color tint, Vector3 origin, WorldPainter painter)
    {
        for (int i = 0; i < Count; i++)
        {
            ref readonly var particle = ref particles[i];
            float age = particle.Age / particle.Life;
            var place = Matrix4x4.CreateScale(particle.Size * SizeAt(age)) *
                Matrix4x4.CreateFromYawPitchRoll(particle.Angle * 0.7f, particle.Angle, 0);
            place.Translation = origin + particle.Position;
            painter.Add(model, place, Color.Lerp(emitter.From, emitter.To, age) * tint);
        }
    }

    /// <summary>Move those that fly, and take away those whose life is over.</summary>
    public void Move(float delta)
    {
        float keep = MathF.Exp(-emitter.Drag * delta);
        for (int i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
            {
                particle = particles[--Count];
                continue;
            }

            particle.Velocity *= keep;
            particle.Velocity.Y -= emitter.Gravity * delta;
            particle.Position += particle.Velocity * delta;
            particle.Angle += particle.Turn * delta;
        }
    }

    private float SizeAt(float age) => age < 0.5f
        ? float.Lerp(emitter.SizeOverLife.X, emitter.SizeOverLife.Y, age * 2)
        : float.Lerp(emitter.SizeOverLife.Y, emitter.SizeOverLife.Z, age * 2 - 1);

    /// <summary>A direction around an axis, evenly spread up to the emitter's angle.</summary>
    private Vector3 Stray(Vector3 axis, Dice dice)
    {
        if (emitter.Spread <= 0)
        {
            return axis;
        }

        float along = dice.Between(MathF.Cos(float.DegreesToRadians(MathF.Min(emitter.Spread, 180))), 1);
        var (sin, cos) = MathF.SinCos(dice.Between(0, MathF.Tau));
        var side = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        return axis * along + (side * cos + Vector3.Cross(axis, side) * sin) * MathF.Sqrt(MathF.Max(0, 1 - along * along));
    }

    private struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Life, Size, Angle, Turn;
    }
}
