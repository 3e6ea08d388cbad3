using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws the opaque models of a frame on several threads: first all triangles are transformed, then each tile is filled by one thread.</summary>
internal sealed unsafe class ModelRasterizer
{
    private const int VerticesPerBatch = 2000;

    private readonly StructList<SoftwarePicture> _pictures = new();
    private readonly StructList<TriangleBatch> _batches = new();

    /// <summary>One for each instance of the frame.</summary>
    private readonly StructList<TriangleSpan> _spans = new();

    private readonly ParallelWork _work = new();
    private readonly Action<int> _transform, _fillTile;
    private readonly ThreadLocal<TriangleWriter> _writers = new(static () => new());
    private Frame _frame = new();

    /// <summary>Not managed, because most of the space is never needed: memory counts only once it is written.</summary>
    private ScreenTriangle* _triangles;

    private int _capacity, _maxTriangles, _triangleCount;
    private uint* _colors;
    private float* _depths;

    public ModelRasterizer() => (_transform, _fillTile) = (Transform, FillTile);

    public ReadOnlySpan<SoftwarePicture> Pictures => _pictures.Items;

    /// <summary>The number of pixels of all pictures.</summary>
    public int PixelCount => TileCount * SoftwarePicture.TilePixels;

    private int TileCount => _pictures.Count > 0 ? _pictures[_pictures.Count - 1].EndTile : 0;

    /// <summary>Starts a frame without models.</summary>
    public void Begin(Frame frame)
    {
        _frame = frame;
        _pictures.Clear();
        _batches.Clear();
        (_maxTriangles, _triangleCount) = (0, 0);
    }

    /// <summary>Adds the models of a command. Each view gets a picture of its own.</summary>
    /// <param name="area">The view's viewport in pixels.</param>
    public void Add(in DrawCommand command, int view, Rect area)
    {
        if (_pictures.Count == 0 || _pictures[_pictures.Count - 1].View != view)
        {
            int firstTile = TileCount;
            _pictures.Add() = new(view, area) { FirstTile = firstTile };
        }

        var model = command.Model!;
        _maxTriangles += command.Count * model.Indices.Length / 3 * 2; // the near plane cuts a triangle into two at most
        int instancesPerBatch = Math.Max(1, VerticesPerBatch / Math.Max(1, model.Vertices.Length));
        for (int first = 0; first < command.Count; first += instancesPerBatch)
        {
            _batches.Add() = new(model, _pictures.Count - 1, command.First + first, Math.Min(instancesPerBatch, command.Count - first));
        }
    }

    /// <param name="colors">Receives the colours of all pictures, from the bottom left. Where there is no model, they are left as they are.</param>
    /// <param name="depths">Receives the depths, which are 1 where there is no model.</param>
    public void Draw(uint* colors, float* depths)
    {
        _colors = colors;
        _depths = depths;
        _spans.EnsureCapacity(_frame.Instances.Count);
        if (_maxTriangles > _capacity)
        {
            _capacity = (int)BitOperations.RoundUpToPowerOf2((uint)_maxTriangles);
            NativeMemory.Free(_triangles);
            _triangles = (ScreenTriangle*)NativeMemory.Alloc((nuint)_capacity, (nuint)sizeof(ScreenTriangle));
        }

        _work.Run(_batches.Count, _transform);
        _work.Run(TileCount, _fillTile);
    }

    private void Transform(int index)
    {
        ref readonly var batch = ref _batches[index];
        for (int i = batch.FirstInstance; i < batch.FirstInstance + batch.InstanceCount; i++)
        {
            var triangles = _writers.Value!.Write(_frame, batch.Model, _frame.Instances[i], _pictures[batch.Picture], out var tiles);
            int first = Interlocked.Add(ref _triangleCount, triangles.Length) - triangles.Length;
            triangles.CopyTo(new Span<ScreenTriangle>(_triangles + first, triangles.Length));
            _spans[i] = new(first, triangles.Length, tiles);
        }
    }

    private void FillTile(int index)
    {
        int picture = _pictures.Count - 1;
        while (_pictures[picture].FirstTile > index)
        {
            picture--;
        }

        var (row, column) = Math.DivRem(index - _pictures[picture].FirstTile, _pictures[picture].Columns);
        int pixel = index * SoftwarePicture.TilePixels;
        var tile = new TileFiller(column * SoftwarePicture.TileSize, row * SoftwarePicture.TileSize, _colors + pixel, _depths + pixel);
        tile.Clear();
        foreach (ref readonly var batch in _batches.Items)
        {
            for (int i = 0; i < batch.InstanceCount && batch.Picture == picture; i++)
            {
                var span = _spans[batch.FirstInstance + i];
                if (span.Tiles.Contains(column, row))
                {
                    Fill(tile, new(_triangles + span.First, span.Count), column, row);
                }
            }
        }
    }

    private static void Fill(in TileFiller tile, ReadOnlySpan<ScreenTriangle> triangles, int column, int row)
    {
        foreach (ref readonly var triangle in triangles)
        {
            if (triangle.Tiles.Contains(column, row))
            {
                tile.Fill(triangle);
            }
        }
    }
}
