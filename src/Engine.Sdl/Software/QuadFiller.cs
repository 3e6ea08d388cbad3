using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Draws sprites and glyphs in one tile.</summary>
internal readonly unsafe struct QuadFiller(Tile tile)
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(in ScreenQuad quad)
    {
        int bottom = Math.Max(quad.Bounds.Bottom - tile.Y, 0), top = Math.Min(quad.Bounds.Top - tile.Y, Tile.Size - 1);
        int left = Math.Max(quad.Bounds.Left - tile.X, 0), right = Math.Min(quad.Bounds.Right - tile.X, Tile.Size - 1);
        bool isRectangle = (quad.Features & ScreenQuadFeatures.IsRectangle) != 0;
        if (right < left)
        {
            return;
        }

        int* starts = stackalloc int[Tile.Lanes], ends = stackalloc int[Tile.Lanes];
        for (int first = bottom; first <= top; first += Tile.Lanes)
        {
            if (!isRectangle)
            {
                FindSpans(quad, first, left, right, starts, ends);
            }

            int last = Math.Min(Tile.Lanes - 1, top - first);
            for (int i = 0; i <= last; i++)
            {
                FillRow(quad, first + i, isRectangle ? left : starts[i], isRectangle ? right : ends[i]);
            }
        }
    }

    /// <summary>Finds the first and the last pixel of eight rows.</summary>
    private void FindSpans(in ScreenQuad quad, int firstRow, int left, int right, int* starts, int* ends)
    {
        var rows = Tile.Ramp + Vector256.Create((float)(tile.Y + firstRow));
        var start = Vector256.Create((float)(tile.X + left));
        var end = Vector256.Create(tile.X + right + 1f);
        Limit(quad.X.X, quad.Y.X, quad.X.Y, quad.Y.Y, rows, ref start, ref end);
        Limit(quad.X.Y, quad.Y.Y, quad.X.Z, quad.Y.Z, rows, ref start, ref end);
        Limit(quad.X.Z, quad.Y.Z, quad.X.W, quad.Y.W, rows, ref start, ref end);
        Limit(quad.X.W, quad.Y.W, quad.X.X, quad.Y.X, rows, ref start, ref end);
        end = Vector256.MaxNative(end, Vector256.Create((float)tile.X));
        start = Vector256.MinNative(start, Vector256.Create((float)(tile.X + Tile.Size)));
        (Vector256.ConvertToInt32Native(Vector256.Ceiling(start)) - Vector256.Create(tile.X)).Store(starts);
        (Vector256.ConvertToInt32Native(Vector256.Ceiling(end)) - Vector256.Create(tile.X + 1)).Store(ends);
    }

    /// <summary>Limits rows to one side of an edge. Both sides get the same number, so that every pixel belongs to only one of them.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Limit(float fromX, float fromY, float toX, float toY, Vector256<float> rows, ref Vector256<float> start, ref Vector256<float> end)
    {
        if (toY > fromY)
        {
            end = Vector256.MinNative(end, CrossingAt(rows, fromX, fromY, toX, toY));
        }
        else if (toY < fromY)
        {
            start = Vector256.MaxNative(start, CrossingAt(rows, toX, toY, fromX, fromY));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> CrossingAt(Vector256<float> rows, float bottomX, float bottomY, float topX, float topY) =>
        Vector256.Create(bottomX) + (rows - Vector256.Create(bottomY)) * ((topX - bottomX) / (topY - bottomY));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void FillRow(in ScreenQuad quad, int row, int start, int end)
    {
        uint* colors = tile.Colors + row * Tile.Size;
        float* depths = tile.Depths + row * Tile.Size;
        for (int column = start & -Tile.Lanes; column <= end; column += Tile.Lanes)
        {
            var pixels = Vector256.Create(column) + Vector256.Create(0, 1, 2, 3, 4, 5, 6, 7);
            var isVisible = (Vector256.GreaterThanOrEqual(pixels, Vector256.Create(start)) & Vector256.LessThanOrEqual(pixels, Vector256.Create(end))).AsUInt32();
            float x = tile.X + column - quad.X.X, y = tile.Y + row - quad.Y.X;
            var values = quad.Values + quad.ValuesPerX * x + quad.ValuesPerY * y;
            if ((quad.Features & ScreenQuadFeatures.HasDepth) != 0)
            {
                var (depth, oldDepth) = (ValueAt(values.X, quad.ValuesPerX.X), Vector256.Load(depths + column));
                isVisible &= Vector256.LessThanOrEqual(depth, oldDepth).AsUInt32();
                if (isVisible == Vector256<uint>.Zero)
                {
                    continue;
                }

                if ((quad.Features & ScreenQuadFeatures.IsSolid) != 0)
                {
                    Vector256.ConditionalSelect(isVisible.AsSingle(), depth, oldDepth).Store(depths + column);
                }
            }

            var color = ColorAt(quad, values, x, y);
            if (color == Vector256<uint>.Zero)
            {
                continue; // much of an icon or a glyph is empty
            }

            var below = Vector256.Load(colors + column);
            color = (quad.Features & ScreenQuadFeatures.IsAdditive) != 0 ? Blending.Add(color, below) : Blending.Over(color, below);
            Vector256.ConditionalSelect(isVisible, color, below).Store(colors + column);
        }
    }

    /// <summary>The colours of eight pixels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<uint> ColorAt(in ScreenQuad quad, Vector4 values, float x, float y)
    {
        var nearness = Vector256<float>.One;
        var distance = Vector256<float>.One;
        if ((quad.Features & ScreenQuadFeatures.IsInPerspective) != 0)
        {
            nearness = ValueAt(values.Y, quad.ValuesPerX.Y);
            distance = Vector256<float>.One / nearness;
        }

        var color = Vector256.Create(quad.OnlyColor);
        if ((quad.Features & ScreenQuadFeatures.HasGradient) != 0)
        {
            color = GradientAt(quad, distance, x, y);
        }

        if ((quad.Features & ScreenQuadFeatures.IsTextured) == 0)
        {
            return color;
        }

        var texel = TexelAt(quad, ValueAt(values.Z, quad.ValuesPerX.Z) * distance, ValueAt(values.W, quad.ValuesPerX.W) * distance);
        if ((quad.Features & ScreenQuadFeatures.IsGlyph) != 0)
        {
            // Smooths the edge over exactly one pixel, at any size.
            var fromEdge = Vector256.ConvertToSingle((texel >> 24).AsInt32()) - Vector256.Create(quad.GlyphThreshold);
            var coverage = fromEdge * quad.GlyphSharpness * nearness + Vector256.Create(128f);
            coverage = Vector256.MinNative(Vector256.MaxNative(coverage, Vector256<float>.Zero), Vector256.Create(255f));
            texel = Blending.Spread(Vector256.ConvertToInt32Native(coverage).AsUInt32());
        }

        else if ((quad.Features & ScreenQuadFeatures.IsSilhouette) != 0)
        {
            texel = Blending.AlphaOf(texel);
        }

        return color == Vector256<uint>.AllBitsSet ? texel : Blending.Multiply(texel, color);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Vector256<uint> GradientAt(in ScreenQuad quad, Vector256<float> distance, float x, float y)
    {
        var first = quad.Color + quad.ColorPerX * x + quad.ColorPerY * y;
        var color = Vector256<uint>.Zero;
        for (int channel = 3; channel >= 0; channel--)
        {
            var value = ValueAt(first[channel], quad.ColorPerX[channel]) * distance + Vector256.Create(0.5f);
            value = Vector256.MinNative(Vector256.MaxNative(value, Vector256<float>.Zero), Vector256.Create(255f));
            color = color << 8 | Vector256.ConvertToInt32Native(value).AsUInt32();
        }

        return color;
    }

    /// <summary>Blends the four texels around each of eight points.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<uint> TexelAt(in ScreenQuad quad, Vector256<float> x, Vector256<float> y)
    {
        if ((quad.Features & ScreenQuadFeatures.IsTiled) != 0)
        {
            (x, y) = (Wrap(x, quad.MaxTexCoord.X), Wrap(y, quad.MaxTexCoord.Y));
        }

        x = Vector256.MinNative(Vector256.MaxNative(x, Vector256.Create(quad.MinTexCoord.X)), Vector256.Create(quad.MaxTexCoord.X));
        y = Vector256.MinNative(Vector256.MaxNative(y, Vector256.Create(quad.MinTexCoord.Y)), Vector256.Create(quad.MaxTexCoord.Y));
        var (column, row) = (Vector256.ConvertToInt32Native(x), Vector256.ConvertToInt32Native(y));
        var first = row * quad.TexelsPerRow + column;
        var (topLeft, topRight) = PairsAt(quad.Texels, first);
        var (bottomLeft, bottomRight) = PairsAt(quad.Texels + quad.TexelsPerRow, first);
        var toRight = FractionOf(x, column);
        return Blending.Mix(Blending.Mix(topLeft, topRight, toRight), Blending.Mix(bottomLeft, bottomRight, toRight), FractionOf(y, row));
    }

    private static Vector256<float> Wrap(Vector256<float> value, float last)
    {
        var size = Vector256.Create(float.Ceiling(last) + 1);
        return value - Vector256.Floor(value / size) * size;
    }

    /// <summary>See <see cref="Blending.Mix"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<short> FractionOf(Vector256<float> value, Vector256<int> whole)
    {
        var fraction = Vector256.ConvertToInt32Native((value - Vector256.ConvertToSingle(whole)) * short.MaxValue);
        return (fraction | fraction << 16).AsInt16();
    }

    /// <summary>Reads eight texels and their right neighbours.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (Vector256<uint> Left, Vector256<uint> Right) PairsAt(uint* texels, Vector256<int> index)
    {
        var first = Vector256.Create(*(ulong*)(texels + index[0]), *(ulong*)(texels + index[1]), *(ulong*)(texels + index[2]), *(ulong*)(texels + index[3]));
        var last = Vector256.Create(*(ulong*)(texels + index[4]), *(ulong*)(texels + index[5]), *(ulong*)(texels + index[6]), *(ulong*)(texels + index[7]));
        return (Vector256.Narrow(first, last), Vector256.Narrow(first >> 32, last >> 32));
    }

    /// <summary>The values of eight pixels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> ValueAt(float first, float perPixel) => Vector256.MultiplyAddEstimate(Tile.Ramp, Vector256.Create(perPixel), Vector256.Create(first));
}
