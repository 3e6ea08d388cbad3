using System.Numerics;
using System.Runtime.CompilerServices;
using StbTrueTypeSharp;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>Turns the outline of a letter into pixels that tell how far away it is.</summary>
internal sealed class DistanceField
{
    /// <summary>How many pixels are stored for a text size. Larger text is drawn from the same letters.</summary>
    public const int StoredSize = 64;

    /// <summary>How many pixels the distances reach. It limits the thickness of outlines.</summary>
    public const int Reach = 10;

    /// <summary>The stored value at the outline.</summary>
    public const int EdgeValue = 128;

    private float[] distances = [];
    private int[] turns = [];
    private byte[] values = [];
    private int left, top, width, height, stride;

    /// <summary>Draw a letter's outline.</summary>
    /// <param name="box">Its rectangle in stored pixels, y up.</param>
    /// <param name="scale">Stored pixels for each unit of the font.</param>
    public unsafe ReadOnlySpan<byte> Draw(stbtt_fontinfo font, int glyph, Area box, float scale)
    {
        (left, top, width, height) = ((int)box.X, (int)box.Top, (int)box.Width, (int)box.Height);
        Clear();

        stbtt_vertex* points;
        int count = stbtt_GetGlyphShape(font, glyph, &points);
        var pen = Vector2.Zero;
        for (int i = 0; i < count; i++)
        {
            var to = new Vector2(points[i].x, points[i].y) * scale;
            switch (points[i].type)
            {
                case STBTT_vline:
                    AddLine(pen, to);
                    break;
                case STBTT_vcurve:
                    var middle = new Vector2(points[i].cx, points[i].cy) * scale;
                    AddCurve(pen, pen + (middle - pen) * (2 / 3f), to + (middle - to) * (2 / 3f), to);
                    break;
                case STBTT_vcubic:
                    AddCurve(pen, new Vector2(points[i].cx, points[i].cy) * scale, new Vector2(points[i].cx1, points[i].cy1) * scale, to);
                    break;
            }

            pen = to;
        }

        stbtt_FreeShape(font, points);
        WriteValues();
        return values.AsSpan(0, width * height);
    }

    private void Clear()
    {
        stride = width + Vector<float>.Count;
        int size = stride * height;
        if (distances.Length < size)
        {
            (distances, turns, values) = (new float[size], new int[size], new byte[size]);
        }

        Array.Fill(distances, float.MaxValue, 0, size);
        Array.Clear(turns, 0, size);
    }

    private void AddCurve(Vector2 from, Vector2 first, Vector2 second, Vector2 to)
    {
        // The more it bends, the more lines it takes to stay within a twentieth of a pixel.
        float bend = MathF.Max((from - 2 * first + second).Length(), (first - 2 * second + to).Length());
        int parts = 1 + (int)(4 * MathF.Sqrt(bend));
        var pen = from;
        for (int i = 1; i <= parts; i++)
        {
            float t = i / (float)parts, rest = 1 - t;
            var next = rest * rest * rest * from + 3 * rest * rest * t * first + 3 * rest * t * t * second + t * t * t * to;
            AddLine(pen, next);
            pen = next;
        }
    }

    private void AddLine(Vector2 from, Vector2 to)
    {
        // From here on y goes down and the picture's corner is 0.
        from = new Vector2(from.X - left, top - from.Y);
        to = new Vector2(to.X - left, top - to.Y);
        if (from != to)
        {
            CountTurns(from, to);
            MeasureDistances(from, to);
        }
    }

    /// <summary>What lies right of a line going up is inside, until another goes down.</summary>
    private void CountTurns(Vector2 from, Vector2 to)
    {
        int direction = from.Y < to.Y ? 1 : -1;
        var (upper, lower) = from.Y < to.Y ? (from, to) : (to, from);
        for (int y = Math.Max(0, (int)MathF.Ceiling(upper.Y - 0.5f)); y < height && y + 0.5f < lower.Y; y++)
        {
            float x = upper.X + (lower.X - upper.X) * (y + 0.5f - upper.Y) / (lower.Y - upper.Y);
            int column = Math.Max(0, (int)MathF.Ceiling(x - 0.5f));
            if (column < width)
            {
                turns[y * width + column] += direction;
            }
        }
    }

    /// <summary>Most of the work: several pixels at a time. Some beyond the reach are measured too, which does no harm.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void MeasureDistances(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var low = Vector2.Min(from, to) - new Vector2(Reach);
        var high = Vector2.Max(from, to) + new Vector2(Reach);
        int firstX = Math.Max(0, (int)low.X), lastX = Math.Min(width, (int)high.X + 1);
        int firstY = Math.Max(0, (int)low.Y), lastY = Math.Min(height, (int)high.Y + 1);

        float share = 1 / way.LengthSquared();
        Vector<float> wayX = new(way.X), wayY = new(way.Y), shareX = new(way.X * share);
        for (int y = firstY; y < lastY; y++)
        {
            float fromY = y + 0.5f - from.Y;
            Vector<float> down = new(fromY), shareY = new(fromY * way.Y * share);
            for (int x = firstX; x < lastX; x += Vector<float>.Count)
            {
                var across = new Vector<float>(x + 0.5f - from.X) + Vector<float>.Indices;
                var along = Vector.Min(Vector.Max(across * shareX + shareY, Vector<float>.Zero), Vector<float>.One);
                Vector<float> besideX = across - along * wayX, besideY = down - along * wayY;
                var pixels = distances.AsSpan(y * stride + x, Vector<float>.Count);
                Vector.Min(new Vector<float>(pixels), besideX * besideX + besideY * besideY).CopyTo(pixels);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void WriteValues()
    {
        const float slope = (float)EdgeValue / Reach;
        for (int y = 0; y < height; y++)
        {
            int turn = 0;
            for (int x = 0; x < width; x++)
            {
                turn += turns[y * width + x];
                float distance = MathF.Min(MathF.Sqrt(distances[y * stride + x]) * slope, EdgeValue);
                values[y * width + x] = (byte)Math.Min(255, EdgeValue + (turn != 0 ? distance : -distance));
            }
        }
    }
}
