/*
 * Rasterises triangles into the colour and depth memory of a single 64 by 64 tile. Clear must
 * reset the depths before the first Fill. Fill moves the triangle to tile coordinates, finds the
 * covered columns of eight rows at a time from its three edges, and hands them row by row to
 * FillRow, which tests depth and writes eight pixels at once. Both pointers must lead to the
 * tile's own 4096 values, stored row by row from the bottom.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Fills triangles in one tile of a picture, eight pixels at a time.</summary>
/// <param name="x">The tile's left edge in pixels.</param>
/// <param name="y">The tile's bottom edge in pixels.</param>
internal readonly unsafe struct TileFiller(int x, int y, uint* colors, float* depths)
{
    private const int Size = SoftwarePicture.TileSize, Lanes = 8;

    private static Vector256<float> Ramp => Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    /// <summary>
    /// Colours keep their old values; SoftwareModelRenderer's Less test rejects pixels whose depth
    /// is still 1.
    /// </summary>
    public void Clear() => new Span<float>(depths, SoftwarePicture.TilePixels).Fill(1);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(in ScreenTriangle triangle)
    {
        float ax = triangle.A.X - x, ay = triangle.A.Y - y, bx = triangle.B.X - x, by = triangle.B.Y - y, cx = triangle.C.X - x, cy = triangle.C.Y - y;
        var edgeA = new TriangleEdge(bx, by, cx, cy);
        var edgeB = new TriangleEdge(cx, cy, ax, ay);
        var edgeC = new TriangleEdge(ax, ay, bx, by);
        // Divides by twice the signed area: corners (0, 0), (8, 0) and (0, 8) give 1 / 64.
        var shading = new TriangleShading(triangle, edgeB, edgeC, 1 / ((bx - ax) * (cy - ay) - (cx - ax) * (by - ay)));
        float bottom = float.MaxNative(0, float.MinNative(ay, float.MinNative(by, cy)));
        // A triangle above or below the tile leaves bottom greater than top, so the loop does not
        // run.
        float top = float.MinNative(Size - 1, float.MaxNative(ay, float.MaxNative(by, cy)));
        int* starts = stackalloc int[Lanes], ends = stackalloc int[Lanes];
        for (int first = (int)float.Ceiling(bottom); first <= top; first += Lanes)
        {
            var rows = Ramp + Vector256.Create((float)first);
            var (left, right) = (Vector256<float>.Zero, Vector256.Create(Size - 1f));
            edgeA.Limit(rows, ref left, ref right);
            edgeB.Limit(rows, ref left, ref right);
            edgeC.Limit(rows, ref left, ref right);
            // The cap at 64 keeps far-off limits within int range, and a start of 64 still lies
            // past the last column, 63.
            Vector256.ConvertToInt32Native(Vector256.Ceiling(Vector256.MinNative(left, Vector256.Create((float)Size)))).Store(starts);
            Vector256.ConvertToInt32Native(Vector256.Floor(right)).Store(ends);
            // Skips rows above the triangle: for first = 58 and top = 61.5, last is 3.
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
        // Rounds down to a multiple of eight, 13 to 8, so that loads never cross the row's end.
        for (int column = start & -Lanes; column <= end; column += Lanes)
        {
            var pixels = Ramp + Vector256.Create((float)column);
            var (b, c) = shading.WeightsAt(pixels, row);
            float* depthTarget = depths + row * Size + column;
            var oldDepth = Vector256.Load(depthTarget);
            var depth = shading.DepthAt(b, c);
            // Masks out the extra pixels before start and after end, here 8 to 12. Equal depths
            // pass, so a later triangle wins.
            var isVisible = Vector256.LessThanOrEqual(depth, oldDepth) & Vector256.GreaterThanOrEqual(pixels, Vector256.Create((float)start)) & Vector256.LessThanOrEqual(pixels, Vector256.Create((float)end));
            if (isVisible.AsInt32() == Vector256<int>.Zero)
            {
                continue;
            }

            // Hidden pixels are written back unchanged, so two threads must not fill one tile at
            // once.
            Vector256.ConditionalSelect(isVisible, depth, oldDepth).Store(depthTarget);
            uint* target = colors + row * Size + column;
            Vector256.ConditionalSelect(isVisible.AsUInt32(), shading.ColorAt(b, c), Vector256.Load(target)).Store(target);
        }
    }
}
