using System.Numerics;

namespace Engine;

/// <summary>One playing effect. Those from a pool start at once and return themselves; those built into a thing wait for <see cref="Play"/>.</summary>
public sealed class Particles : SceneObject, IDrawn
{
    private readonly Swarm[] swarms;
    private int slot = -1;

    public Particles(Effect effect)
    {
        (Effect, Name) = (effect, effect.Name);
        swarms = [.. effect.Emitters.Select(emitter => new Swarm(emitter))];
    }

    public Effect Effect { get; }

    /// <summary>What all its colours are multiplied with.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Seconds since its start.</summary>
    public float Played { get; private set; }

    /// <summary>Until the last of them has vanished.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>How many fly.</summary>
    public int Count => swarms.Sum(swarm => swarm.Count);

    ref int IDrawn.Slot => ref slot;

    SceneObject IDrawn.Place => this;

    /// <summary>From the start. Those that still fly live on.</summary>
    public void Play()
    {
        (Played, IsPlaying) = (0, true);
        foreach (var swarm in swarms)
        {
            swarm.Start();
        }
    }

    /// <summary>Start no more of them. Those that fly live on.</summary>
    public void Stop()
    {
        foreach (var swarm in swarms)
        {
            swarm.Stop();
        }
    }

    /// <summary>Take away all that fly.</summary>
    public void Clear()
    {
        foreach (var swarm in swarms)
        {
            swarm.Clear();
        }
    }

    /// <summary>Start so many at once, of each kind.</summary>
    public void Emit(int count)
    {
        IsPlaying = true;
        foreach (var swarm in swarms)
        {
            swarm.Emit(this, Chance, count);
        }
    }

    /// <summary>Go on by so much time at once.</summary>
    public void Simulate(float seconds)
    {
        Played += seconds;
        bool lives = false;
        foreach (var swarm in swarms)
        {
            lives |= swarm.Step(this, Chance, seconds);
        }

        IsPlaying = lives;
    }

    void IDrawn.Draw(WorldPainter painter)
    {
        foreach (var swarm in swarms)
        {
            swarm.Draw(this, painter);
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

    /// <summary>Looks have dice of their own, so that they never change what the game draws.</summary>
    private Dice Chance => Host?.Drawing.Dice ?? Dice.Shared;
}
