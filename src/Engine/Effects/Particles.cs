using System.Numerics;

namespace Engine;

/// <summary>An instance of an effect. Pooled instances play at once and return to the pool when done; others wait for <see cref="Play"/>.</summary>
public sealed class Particles : SceneObject, IDrawn
{
    private readonly Swarm[] buffers;
    private int slot = -1;

    public Particles(Effect effect)
    {
        (Effect, Name) = (effect, effect.Name);
        buffers = [.. effect.Emitters.Select(emitter => new Swarm(emitter))];
    }

    public Effect Effect { get; }

    /// <summary>Multiplies the colours of all particles.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Seconds since <see cref="Play"/>.</summary>
    public float Played { get; private set; }

    /// <summary>True until emission has ended and the last particle has expired.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The number of live particles.</summary>
    public int Count => buffers.Sum(buffer => buffer.Count);

    ref int IDrawn.Slot => ref slot;

    SceneObject IDrawn.Place => this;

    /// <summary>Restarts emission. Live particles are kept.</summary>
    public void Play()
    {
        (Played, IsPlaying) = (0, true);
        foreach (var buffer in buffers)
        {
            buffer.Start();
        }
    }

    /// <summary>Stops emission. Live particles are kept.</summary>
    public void Stop()
    {
        foreach (var buffer in buffers)
        {
            buffer.Stop();
        }
    }

    /// <summary>Removes all live particles.</summary>
    public void Clear()
    {
        foreach (var buffer in buffers)
        {
            buffer.Clear();
        }
    }

    /// <summary>Emits a burst of this many particles from each emitter.</summary>
    public void Emit(int count)
    {
        IsPlaying = true;
        foreach (var buffer in buffers)
        {
            buffer.Emit(this, CosmeticRng, count);
        }
    }

    /// <summary>Advances the simulation in a single step.</summary>
    public void Simulate(float seconds)
    {
        Played += seconds;
        bool anyAlive = false;
        foreach (var buffer in buffers)
        {
            anyAlive |= buffer.Step(this, CosmeticRng, seconds);
        }

        IsPlaying = anyAlive;
    }

    void IDrawn.Draw(WorldPainter renderer)
    {
        foreach (var buffer in buffers)
        {
            buffer.Draw(this, renderer);
        }
    }

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        Host!.Drawing.Things.Set(this, ActiveInScene);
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
    private Dice CosmeticRng => Host?.Drawing.Dice ?? Dice.Shared;
}
