using System.Numerics;

namespace LodBaker;

/// <summary>Draws triangles with a colour at each corner, and remembers which of them each sample shows.</summary>
internal sealed class Rasterizer(int width, int height)
{
    /// <summary>Grey, so that neither dark nor bright parts seem to belong to it.</summary>
    private static readonly Vector4 _background = new(128, 128, 128, 0);

    private readonly float[] _depths = new float[width * height];

    /// <summary>From 0 to 255. The last component is 0 where nothing is drawn.</summary>
    public Vector4[] Colors { get; } = new Vector4[width * height];

    /// <summary>The triangle or -1, and the barycentric coordinates of its second and third corner.</summary>
    public (int Triangle, float Second, float Third)[] Hits { get; } = new (int, float, float)[width * height];

    public SampleRect Bounds => new(0, 0, width, height);

    /// <param name="keepsHits">Leaves <see cref="Hits"/> as they are.</param>
    public void Clear(SampleRect area, bool keepsHits)
    {
        int length = area.Right - area.Left;
        for (int y = area.Top; y < area.Bottom; y++)
        {
            int start = y * width + area.Left;
            Colors.AsSpan(start, length).Fill(_background);
            _depths.AsSpan(start, length).Fill(float.MaxValue);
            if (!keepsHits)
            {
                Hits.AsSpan(start, length).Fill((-1, 0, 0));
            }
        }
    }

    /// <param name="points">In samples; Z is the depth.</param>
    /// <param name="area">Nothing outside it changes.</param>
    /// <param name="keepsHits">Leaves <see cref="Hits"/> as they are.</param>
    public void Draw(int triangle, ReadOnlySpan<EditableMesh.Corner> corners, Vector3[] points, SampleRect area, bool keepsHits)
    {
        Vector3 a = points[corners[0].Point], b = points[corners[1].Point] - a, c = points[corners[2].Point] - a;
        float scale = 1 / (b.X * c.Y - c.X * b.Y);
        Vector2 second = new Vector2(c.Y, -c.X) * scale, third = new Vector2(-b.Y, b.X) * scale;
        Vector3 steps = new(second.X, third.X, -second.X - third.X), inverses = Vector3.One / steps;
        for (int y = area.Top; y < area.Bottom; y++)
        {
            var offset = new Vector2(area.Left - a.X, y - a.Y);
            float u = Vector2.Dot(offset, second), v = Vector2.Dot(offset, third);
            float from = 0, to = area.Right - area.Left - 1;
            Clip(u, steps.X, inverses.X, ref from, ref to);
            Clip(v, steps.Y, inverses.Y, ref from, ref to);
            Clip(1 - u - v, steps.Z, inverses.Z, ref from, ref to);
            int first = (int)MathF.Ceiling(from), last = (int)MathF.Floor(to);
            u += first * second.X;
            v += first * third.X;
            for (int at = y * width + area.Left + first, end = y * width + area.Left + last; at <= end; at++, u += second.X, v += third.X)
            {
                float depth = a.Z + b.Z * u + c.Z * v;
                if (depth < _depths[at])
                {
                    _depths[at] = depth;
                    Colors[at] = corners[0].Color * (1 - u - v) + corners[1].Color * u + corners[2].Color * v;
                    if (!keepsHits)
                    {
                        Hits[at] = (triangle, u, v);
                    }
                }
            }
        }
    }

    /// <summary>Limits a range to where a value that changes by a step stays positive.</summary>
    private static void Clip(float start, float step, float inverse, ref float from, ref float to)
    {
        if (step > 0)
        {
            from = MathF.Max(from, -start * inverse);
        }
        else if (step < 0)
        {
            to = MathF.Min(to, -start * inverse);
        }
        else if (start < 0)
        {
            to = -1;
        }
    }
}
