namespace Engine;

/// <summary>One playing effect. Those from a pool start at once and return themselves; those built into a thing wait for <see cref="Play"/>.</summary>
public sealed class Particles(Effect effect) : SceneObject
{
    public Effect Effect { get; } = effect;

    /// <summary>What all its colours are multiplied with.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Seconds since its start.</summary>
    public float Played { get; private set; }

    public bool IsPlaying { get; private set; }

    public void Play() { }

    /// <summary>Start no more of them. Those that fly live on.</summary>
    public void Stop() { }

    /// <summary>Start so many at once.</summary>
    public void Emit(int count) { }

    /// <summary>Go on by so much time at once.</summary>
    public void Simulate(float seconds) { }
}
