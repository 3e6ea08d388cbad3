namespace Engine;

/// <summary>A decoded sound: left and right in turn, <see cref="SampleRate"/> pairs a second.</summary>
public sealed class Sound(string name, float[] samples)
{
    public const int SampleRate = 44100;

    public string Name { get; } = name;

    public float[] Samples { get; } = samples;

    public float Length => Samples.Length / 2f / SampleRate;
}
