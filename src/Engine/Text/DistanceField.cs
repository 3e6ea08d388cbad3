/*
 * Turns a glyph outline into bytes that tell how far each pixel centre lies from the edge, and on
 * which side. Rasterize resets the buffers, splits the outline into straight segments and hands
 * them to AddLine, which updates two separate records: signed crossings per scanline and the
 * smallest squared distance per pixel. WriteValues merges them, the crossings giving the sign. The
 * buffers are reused, so an instance can serve one call at a time.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>Rasterises a glyph outline into a signed distance field (SDF).</summary>
internal sealed class DistanceField
{
    /// <summary>The resolution at which glyphs are stored. All font sizes are drawn from the same field.</summary>
    public const int PixelsPerEm = 64;

    /// <summary>The largest stored distance, in pixels. It limits the outline thickness.</summary>
    public const int Spread = 10;

    /// <summary>The value stored on the glyph's edge.</summary>
    public const int EdgeValue = 128;

    /// <summary>
    /// Squared distance from each pixel centre to the nearest segment so far. Rows are _stride
    /// apart, while those of the other two buffers are _width apart.
    /// </summary>
    private float[] _distances = [];
    /// <summary>
    /// Each entry is the change in winding number on reaching that pixel from the left, not the
    /// number itself.
    /// </summary>
    private int[] _windings = [];
    private byte[] _values = [];
    private int _left, _top, _width, _height, _stride;

    /// <summary>Returns the glyph's field, one byte per pixel, valid until the next call.</summary>
    /// <param name="box">The glyph's bounds in field pixels, y up.</param>
    /// <param name="scale">Field pixels per font unit.</param>
    public unsafe ReadOnlySpan<byte> Rasterize(stbtt_fontinfo font, int glyph, Rect box, float scale)
    {
        _left = (int)box.X;
        _top = (int)box.Top;
        _width = (int)box.Width;
        _height = (int)box.Height;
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
                    var control = new Vector2(points[i].cx, points[i].cy) * scale;
                    // A quadratic curve equals the cubic whose control points lie two thirds of
                    // the way from each end to its single control point.
                    AddCurve(pen, pen + (control - pen) * (2 / 3f), to + (control - to) * (2 / 3f), to);
                    break;
                case STBTT_vcubic:
                    AddCurve(pen, new Vector2(points[i].cx, points[i].cy) * scale, new Vector2(points[i].cx1, points[i].cy1) * scale, to);
                    break;
            }

            pen = to;
        }

        stbtt_FreeShape(font, points);
        WriteValues();
        return _values.AsSpan(0, _width * _height);
    }

    private void Clear()
    {
        // The vector loop may start at the last column and still write a full vector; the extra
        // room keeps it out of the next row and inside the array.
        _stride = _width + Vector<float>.Count;
        int size = _stride * _height;
        if (_distances.Length < size)
        {
            _distances = new float[size];
            _windings = new int[size];
            _values = new byte[size];
        }

        Array.Fill(_distances, float.MaxValue, 0, size);
        Array.Clear(_windings, 0, size);
    }

    private void AddCurve(Vector2 from, Vector2 first, Vector2 second, Vector2 to)
    {
        // Use enough segments to stay within 1/20 pixel of the curve.
        float curvature = MathF.Max((from - 2 * first + second).Length(), (first - 2 * second + to).Length());
        // The chords stray from a cubic by at most 0.75 * curvature / segments². A curvature of 4
        // gives 9 segments and at most 0.037 pixels; 0 gives a single line.
        int segments = 1 + (int)(4 * MathF.Sqrt(curvature));
        var pen = from;
        for (int i = 1; i <= segments; i++)
        {
            float t = i / (float)segments;
            float rest = 1 - t;
            var next = rest * rest * rest * from + 3 * rest * rest * t * first + 3 * rest * t * t * second + t * t * t * to;
            AddLine(pen, next);
            pen = next;
        }
    }

    private void AddLine(Vector2 from, Vector2 to)
    {
        // Convert to bitmap space: origin at the top left, y down.
        from = new Vector2(from.X - _left, _top - from.Y);
        to = new Vector2(to.X - _left, _top - to.Y);
        // A segment of zero length would make MeasureDistances divide by zero and fill the field
        // with NaN.
        if (from != to)
        {
            AccumulateWinding(from, to);
            MeasureDistances(from, to);
        }
    }

    /// <summary>Records where the segment crosses each scanline, for the non-zero winding rule.</summary>
    private void AccumulateWinding(Vector2 from, Vector2 to)
    {
        int direction = from.Y < to.Y ? 1 : -1;
        var (upper, lower) = from.Y < to.Y ? (from, to) : (to, from);
        // Takes the rows whose centre lies from upper.Y up to, but not including, lower.Y. A
        // vertex shared by two segments is thus not counted twice, and a horizontal segment never
        // reaches the division.
        for (int y = Math.Max(0, (int)MathF.Ceiling(upper.Y - 0.5f)); y < _height && y + 0.5f < lower.Y; y++)
        {
            float x = upper.X + (lower.X - upper.X) * (y + 0.5f - upper.Y) / (lower.Y - upper.Y);
            // The first pixel whose centre is at or right of the crossing: 2.3 gives column 2,
            // centre 2.5. Crossings left of the bitmap must still count, so they move to column 0.
            int column = Math.Max(0, (int)MathF.Ceiling(x - 0.5f));
            if (column < _width)
            {
                _windings[y * _width + column] += direction;
            }
        }
    }

    /// <summary>The hot loop, vectorised with SIMD. Processing a few pixels beyond the spread is harmless.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void MeasureDistances(Vector2 from, Vector2 to)
    {
        var segment = to - from;
        var low = Vector2.Min(from, to) - new Vector2(Spread);
        var high = Vector2.Max(from, to) + new Vector2(Spread);
        // Pixels farther away than Spread reach the limit in WriteValues anyway, so only the
        // segment's padded bounds are visited.
        int firstX = Math.Max(0, (int)low.X);
        int lastX = Math.Min(_width, (int)high.X + 1);
        int firstY = Math.Max(0, (int)low.Y);
        int lastY = Math.Min(_height, (int)high.Y + 1);

        float inverseLengthSquared = 1 / segment.LengthSquared();
        Vector<float> segmentX = new(segment.X);
        Vector<float> segmentY = new(segment.Y);
        Vector<float> projectionX = new(segment.X * inverseLengthSquared);
        for (int y = firstY; y < lastY; y++)
        {
            float fromY = y + 0.5f - from.Y;
            Vector<float> down = new(fromY);
            Vector<float> projectionY = new(fromY * segment.Y * inverseLengthSquared);
            for (int x = firstX; x < lastX; x += Vector<float>.Count)
            {
                var across = new Vector<float>(x + 0.5f - from.X) + Vector<float>.Indices;
                // The nearest point's position on the segment, 0 at its start and 1 at its end.
                // The clamp makes pixels past an end measure to that end.
                var along = Vector.Min(Vector.Max(across * projectionX + projectionY, Vector<float>.Zero), Vector<float>.One);
                Vector<float> offsetX = across - along * segmentX;
                Vector<float> offsetY = down - along * segmentY;
                var pixels = _distances.AsSpan(y * _stride + x, Vector<float>.Count);
                Vector.Min(new Vector<float>(pixels), offsetX * offsetX + offsetY * offsetY).CopyTo(pixels);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void WriteValues()
    {
        const float slope = (float)EdgeValue / Spread;
        for (int y = 0; y < _height; y++)
        {
            int winding = 0;
            for (int x = 0; x < _width; x++)
            {
                winding += _windings[y * _width + x];
                float distance = MathF.Min(MathF.Sqrt(_distances[y * _stride + x]) * slope, EdgeValue);
                // Five pixels from the edge is 5 * 12.8 = 64, stored as 192 inside and 64 outside.
                // From Spread onwards the outside is 0 and the inside would be 256, which doesn't
                // fit a byte, hence the cap.
                _values[y * _width + x] = (byte)Math.Min(255, EdgeValue + (winding != 0 ? distance : -distance));
            }
        }
    }
}
