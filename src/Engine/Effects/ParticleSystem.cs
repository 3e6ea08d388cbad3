namespace Engine;

/// <summary>An instance of an effect. Pooled instances play at once and return to the pool when done; others wait for <see cref="Play"/>.</summary>
public sealed class ParticleSystem : SceneObject
{
    private readonly ParticleBuffer[] _buffers;

    public ParticleSystem(Effect effect)
    {
        Effect = effect;
        Name = effect.Name;
        _buffers = [.. effect.Emitters.Select(emitter => new ParticleBuffer(emitter))];
    }

    public Effect Effect { get; }

    /// <summary>Multiplies the colours of all particles.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Seconds since <see cref="Play"/>.</summary>
    public float Elapsed { get; private set; }

    /// <summary>True until emission has ended and the last particle has expired.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The number of live particles.</summary>
    public int Count => _buffers.Sum(buffer => buffer.Count);

    /// <summary>Restarts emission. Live particles are kept.</summary>
    public void Play()
    {
        Elapsed = 0;
        IsPlaying = true;
        foreach (var buffer in _buffers)
        {
            buffer.Start();
        }
    }

    /// <summary>Stops emission. Live particles are kept.</summary>
    public void Stop()
    {
        foreach (var buffer in _buffers)
        {
            buffer.Stop();
        }
    }

    /// <summary>Removes all live particles.</summary>
    public void Clear()
    {
        foreach (var buffer in _buffers)
        {
            buffer.Clear();
        }
    }

    /// <summary>Advances the simulation in a single step.</summary>
    public void Simulate(float seconds)
    {
        Elapsed += seconds;
        bool anyAlive = false;
        foreach (var buffer in _buffers)
        {
            anyAlive |= buffer.Step(this, CosmeticRng, seconds);
        }

        IsPlaying = anyAlive;
    }

    internal override void Draw(WorldRenderer renderer)
    {
        foreach (var buffer in _buffers)
        {
            buffer.Draw(this, renderer);
        }
    }

    internal override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Host!.Renderer.Drawables.Set(this, ActiveInScene);
        if (!ActiveInScene)
        {
            Stop();
            Clear();
            IsPlaying = false;
        }
        else if (PoolEntry != null)
        {
            Tint = Color.White;
            Play();
        }
    }

    /// <inheritdoc/>
    protected override void LateUpdate()
    {
        if (!IsPlaying)
        {
            return;
        }

        Simulate(Host!.Clock.Delta);
        if (!IsPlaying && PoolEntry != null)
        {
            Return();
        }
    }

    /// <summary>Effects use a separate generator, so that they never affect gameplay rolls.</summary>
    private Rng CosmeticRng => Host?.Renderer.Rng ?? Rng.Shared;
}
