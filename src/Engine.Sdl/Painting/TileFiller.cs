using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Fills triangles in one tile of a picture, eight pixels at a time.</summary>
internal readonly unsafe struct TileFiller
{
    private const int Size = SoftwarePicture.TileSize, Lanes = 8;

    private readonly int _x, _y, _height, _stride;
    private readonly uint* _colors;
    private readonly float* _depths;

    public TileFiller(in SoftwarePicture picture, int column, int row, uint* colors, float* depths)
    {
        (_x, _y, _stride) = (column * Size, row * Size, picture.Stride);
        _height = Math.Min(Size, picture.Height - _y);
        int first = picture.FirstPixel + _y * _stride + _x;
        _colors = colors + first;
        _depths = depths + first;
    }

    private static Vector256<float> Ramp => Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    public void Clear()
    {
        for (int row = 0; row < _height; row++)
        {
            new Span<float>(_depths + row * _stride, Size).Fill(1);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(in ScreenTriangle triangle)
    {
        float ax = triangle.A.X - _x, ay = triangle.A.Y - _y, bx = triangle.B.X - _x, by = triangle.B.Y - _y, cx = triangle.C.X - _x, cy = triangle.C.Y - _y;
        var edgeA = new TriangleEdge(bx, by, cx, cy);
        var edgeB = new TriangleEdge(cx, cy, ax, ay);
        var edgeC = new TriangleEdge(ax, ay, bx, by);
        var shading = new TriangleShading(triangle, edgeB, edgeC, 1 / ((bx - ax) * (cy - ay) - (cx - ax) * (by - ay)));
        float bottom = float.MaxNative(0, float.MinNative(ay, float.MinNative(by, cy)));
        float top = float.MinNative(_height - 1, float.MaxNative(ay, float.MaxNative(by, cy)));
        int* starts = stackalloc int[Lanes], ends = stackalloc int[Lanes];
        for (int first = (int)float.Ceiling(bottom); first <= top; first += Lanes)
        {
            var rows = Ramp + Vector256.Create((float)first);
            var (left, right) = (Vector256<float>.Zero, Vector256.Create(Size - 1f));
            edgeA.Limit(rows, ref left, ref right);
            edgeB.Limit(rows, ref left, ref right);
            edgeC.Limit(rows, ref left, ref right);
            Vector256.ConvertToInt32Native(Vector256.Ceiling(Vector256.MinNative(left, Vector256.Create((float)Size)))).Store(starts);
            Vector256.ConvertToInt32Native(Vector256.Floor(right)).Store(ends);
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
        for (int column = start & -Lanes; column <= end; column += Lanes)
        {
            var pixels = Ramp + Vector256.Create((float)column);
            var (b, c) = shading.WeightsAt(pixels, row);
            float* depthTarget = _depths + row * _stride + column;
            var oldDepth = Vector256.Load(depthTarget);
            var depth = shading.DepthAt(b, c);
            var isVisible = Vector256.LessThanOrEqual(depth, oldDepth) & Vector256.GreaterThanOrEqual(pixels, Vector256.Create((float)start)) & Vector256.LessThanOrEqual(pixels, Vector256.Create((float)end));
            if (isVisible.AsInt32() == Vector256<int>.Zero)
            {
                continue;
            }

            Vector256.ConditionalSelect(isVisible, depth, oldDepth).Store(depthTarget);
            uint* target = _colors + row * _stride + column;
            Vector256.ConditionalSelect(isVisible.AsUInt32(), shading.ColorAt(b, c), Vector256.Load(target)).Store(target);
        }
    }
}
