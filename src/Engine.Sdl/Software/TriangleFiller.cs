/*
 * Fills the pixels of one triangle that lie inside one tile, eight rows and eight columns at a
 * time. Fill moves the corners to the tile's own coordinates, lets the three edges narrow the
 * first and last column of eight rows at once, and passes each row to FillRow. FillRow tests the
 * depth, asks TriangleShading for the colours, and writes only the lanes that are both inside and
 * visible.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Draws a model's triangles in one tile.</summary>
/// <param name="isTransparent">Blends them over the picture, and leaves the depths as they are.</param>
internal readonly unsafe struct TriangleFiller(Tile tile, bool isTransparent)
{
    private const int Size = Tile.Size, Lanes = Tile.Lanes;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(in ScreenTriangle triangle)
    {
        // From here on, pixel 0 is the tile's left or bottom one, and whole numbers are the
        // centres of pixels.
        float ax = triangle.A.X - tile.X, ay = triangle.A.Y - tile.Y;
        float bx = triangle.B.X - tile.X, by = triangle.B.Y - tile.Y;
        float cx = triangle.C.X - tile.X, cy = triangle.C.Y - tile.Y;
        // Each edge is named after the corner opposite to it, as TriangleShading expects.
        var edgeA = new TriangleEdge(bx, by, cx, cy);
        var edgeB = new TriangleEdge(cx, cy, ax, ay);
        var edgeC = new TriangleEdge(ax, ay, bx, by);
        // The divisor is twice the area. TriangleWriter drops triangles where it isn't above 0.
        var shading = new TriangleShading(triangle, edgeB, edgeC, 1 / ((bx - ax) * (cy - ay) - (cx - ax) * (by - ay)));
        float bottom = float.MaxNative(0, float.MinNative(ay, float.MinNative(by, cy)));
        float top = float.MinNative(Size - 1, float.MaxNative(ay, float.MaxNative(by, cy)));
        int* starts = stackalloc int[Lanes], ends = stackalloc int[Lanes];
        // Begins at the first row whose centre isn't below the triangle: a bottom of 4.2 gives row
        // 5.
        for (int first = (int)float.Ceiling(bottom); first <= top; first += Lanes)
        {
            var rows = Tile.Ramp + Vector256.Create((float)first);
            var (left, right) = (Vector256<float>.Zero, Vector256.Create(Size - 1f));
            edgeA.Limit(rows, ref left, ref right);
            edgeB.Limit(rows, ref left, ref right);
            edgeC.Limit(rows, ref left, ref right);
            // An almost level edge can cross a row extremely far away, so the start is limited to
            // 64 before it becomes an integer. As the end is at most 63, such a row stays empty.
            Vector256.ConvertToInt32Native(Vector256.Ceiling(Vector256.MinNative(left, Vector256.Create((float)Size)))).Store(starts);
            Vector256.ConvertToInt32Native(Vector256.Floor(right)).Store(ends);
            // Leaves out lanes above the triangle. With first 5 and top 9.7, last is 4, so rows 5
            // to 9 are drawn.
            int last = Math.Min(Lanes - 1, (int)top - first);
            for (int i = 0; i <= last; i++)
            {
                FillRow(first + i, starts[i], ends[i], shading);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void FillRow(int row, int start, int end, in TriangleShading shading)
    {
        // Begins at a multiple of 8, so that eight pixels never reach past the tile's row. A row
        // from 13 to 20 takes the blocks at 8 and 16, and the mask below leaves out 8 to 12 and 21
        // to 23.
        for (int column = start & -Lanes; column <= end; column += Lanes)
        {
            var pixels = Tile.Ramp + Vector256.Create((float)column);
            var (b, c) = shading.WeightsAt(pixels, row);
            float* depthTarget = tile.Depths + row * Size + column;
            var oldDepth = Vector256.Load(depthTarget);
            var depth = shading.DepthAt(b, c);
            // At equal depth the later triangle wins.
            var isVisible = Vector256.LessThanOrEqual(depth, oldDepth) &
                Vector256.GreaterThanOrEqual(pixels, Vector256.Create((float)start)) & Vector256.LessThanOrEqual(pixels, Vector256.Create((float)end));
            if (isVisible.AsInt32() == Vector256<int>.Zero)
            {
                continue;
            }

            uint* target = tile.Colors + row * Size + column;
            var (oldColor, color) = (Vector256.Load(target), shading.ColorAt(b, c));
            if (isTransparent)
            {
                color = Blending.Over(color, oldColor);
            }
            else
            {
                Vector256.ConditionalSelect(isVisible, depth, oldDepth).Store(depthTarget);
            }

            Vector256.ConditionalSelect(isVisible.AsUInt32(), color, oldColor).Store(target);
        }
    }
}
