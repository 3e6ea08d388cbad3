using System.Collections.Concurrent;
using NVorbis;

namespace Engine;

/// <summary>Decoded audio: interleaved 16-bit stereo samples at <see cref="SampleRate"/> Hz.</summary>
public sealed class Sound(string name, short[] samples)
{
    public const int SampleRate = 44100;

    /// <summary>Shared by all hosts of the process: decoding would otherwise be a third of every boot in tests and tools.</summary>
    private static readonly ConcurrentDictionary<(string Path, DateTime Modified), Sound> _decoded = [];

    static Sound() => AssetStore.Register<Sound>("sounds", ".ogg", static source =>
        _decoded.GetOrAdd((source.Path, File.GetLastWriteTimeUtc(source.Path)), _ => Read(source.Name, source.Path)));

    public string Name { get; } = name;

    public short[] Samples { get; } = samples;

    /// <summary>In seconds.</summary>
    public float Length => Samples.Length / 2f / SampleRate;

    private static Sound Read(string name, string path)
    {
        using var file = new VorbisReader(path);
        if (file.SampleRate != SampleRate || file.Channels is not (1 or 2))
        {
            throw new InvalidDataException($"expected mono or stereo at {SampleRate} Hz, found {file.Channels} channels at {file.SampleRate} Hz");
        }

        var samples = new float[file.TotalSamples * file.Channels];
        int length = 0;
        while (length < samples.Length && file.ReadSamples(samples.AsSpan(length)) is > 0 and int read)
        {
            length += read;
        }

        return new Sound(name, ToStereo(samples, file.Channels));
    }

    private static short[] ToStereo(float[] samples, int channels)
    {
        var stereo = new short[samples.Length * 2 / channels];
        for (int i = 0; i < stereo.Length; i++)
        {
            stereo[i] = (short)(samples[channels == 1 ? i / 2 : i] * short.MaxValue); // the decoder clips to the range of -1 to 1
        }

        return stereo;
    }
}
