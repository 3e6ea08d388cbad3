/*
 * Finds which of a model's distinct vertex colours lies closest to a given colour, by squared
 * distance over red, green and blue; alpha plays no part. The constructor unpacks the colours into
 * three parallel arrays padded to whole vectors, and FindNearest scans them one vector at a time
 * before it compares the lanes.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Finds the most similar of a model's colours, of which a shaded model has a thousand.</summary>
internal sealed class Palette
{
    /// <summary>One array for each channel, so that one instruction compares several colours.</summary>
    private readonly float[] _reds, _greens, _blues;

    public Palette(Model model)
    {
        Color[] colors = [.. model.Vertices.Select(static vertex => vertex.Color).Distinct().Select(Color.Unpack)];
        // Rounded up to whole vectors, so that no load runs past the end: with 8 lanes, 10 colours
        // give 16.
        int length = (colors.Length + Vector<float>.Count - 1) / Vector<float>.Count * Vector<float>.Count;
        (_reds, _greens, _blues) = (new float[length], new float[length], new float[length]);
        // The padding repeats the last colour, so it can't yield one that the model lacks.
        for (int i = 0; i < length; i++)
        {
            (_reds[i], _greens[i], _blues[i], _) = colors[Math.Min(i, colors.Length - 1)];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Color FindNearest(Color color)
    {
        Vector<float> reds = new(color.R), greens = new(color.G), blues = new(color.B), smallest = new(float.MaxValue);
        Vector<int> indices = Vector<int>.Indices, nearest = default;
        for (int i = 0; i < _reds.Length; i += Vector<float>.Count)
        {
            var red = new Vector<float>(_reds, i) - reds;
            var green = new Vector<float>(_greens, i) - greens;
            var blue = new Vector<float>(_blues, i) - blues;
            var distance = red * red + green * green + blue * blue;
            var isNearer = Vector.LessThan(distance, smallest);
            smallest = Vector.ConditionalSelect(isNearer, distance, smallest);
            nearest = Vector.ConditionalSelect(isNearer, indices, nearest);
            indices += new Vector<int>(Vector<int>.Count);
        }

        // Each lane now holds its own best match. On equal distances the tuple comparison prefers
        // the lower index.
        int lane = 0;
        for (int i = 1; i < Vector<float>.Count; i++)
        {
            lane = (smallest[i], nearest[i]).CompareTo((smallest[lane], nearest[lane])) < 0 ? i : lane;
        }

        int found = nearest[lane];
        return new(_reds[found], _greens[found], _blues[found]);
    }
}
