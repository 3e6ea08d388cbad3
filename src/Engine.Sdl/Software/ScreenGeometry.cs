using System.Numerics;

namespace Engine;

/// <summary>Everything that a frame draws, in draw order and in pixels. Several threads prepare it.</summary>
internal sealed unsafe class ScreenGeometry
{
    private const int VerticesPerBatch = 2000, QuadsPerBatch = 64;

    private readonly StructList<DrawBatch> _batches = new();

    /// <summary>One for each instance of the frame.</summary>
    private readonly StructList<TriangleSpan> _spans = new();

    private readonly NativeBuffer<ScreenTriangle> _triangles = new();
    private readonly NativeBuffer<ScreenQuad> _quads = new();
    private readonly ThreadLocal<TriangleWriter> _writers = new(static () => new());
    private readonly Action<int> _prepare;
    private Frame _frame = new();
    private int _maxTriangles, _maxQuads, _triangleCount;

    public ScreenGeometry() => _prepare = Prepare;

    public ReadOnlySpan<DrawBatch> Batches => _batches.Items;

    /// <summary>Starts a frame.</summary>
    public void Begin(Frame frame)
    {
        _frame = frame;
        _batches.Clear();
        (_maxTriangles, _maxQuads, _triangleCount) = (0, 0, 0);
    }

    public void AddSky(int view) => _batches.Add() = new() { View = view, Tiles = TileRange.All };

    public void AddModels(int command, int view, Vector2 size)
    {
        ref readonly var models = ref _frame.Commands[command];
        _maxTriangles += models.Count * (models.Model!.Indices.Length / 3) * (models.HasFill ? TriangleWriter.MaxPerFilled : TriangleWriter.MaxPerTriangle);
        Add(new() { Kind = models.Kind, Command = command, View = view, Size = size }, models, Math.Max(1, VerticesPerBatch / Math.Max(1, models.Model.Vertices.Length)));
    }

    public void AddQuads(int command, int view, Vector2 size, PixelBounds clip, SoftwareTexture texture)
    {
        int first = _batches.Count;
        Add(new() { Kind = DrawCommandKind.Quads, Command = command, View = view, Size = size, Clip = clip, Texture = texture }, _frame.Commands[command], QuadsPerBatch * 4);
        for (; first < _batches.Count; first++)
        {
            _batches[first].FirstQuad = _maxQuads;
            _maxQuads += _batches[first].Count / 4 * QuadProjector.MaxPerQuad;
        }
    }

    /// <summary>Call when everything is added.</summary>
    public void Prepare(ParallelWork work)
    {
        _spans.EnsureCapacity(_frame.Instances.Count);
        _triangles.EnsureCapacity(_maxTriangles);
        _quads.EnsureCapacity(_maxQuads);
        work.Run(_batches.Count, _prepare);
    }

    public ReadOnlySpan<ScreenQuad> QuadsOf(in DrawBatch batch) => new(_quads.Items + batch.FirstQuad, batch.QuadCount);

    /// <summary>The triangles of an instance; none if it covers nothing of the tile.</summary>
    public ReadOnlySpan<ScreenTriangle> TrianglesOf(int instance, int column, int row)
    {
        var span = _spans[instance];
        return span.Tiles.Contains(column, row) ? new(_triangles.Items + span.First, span.Count) : default;
    }

    private void Add(in DrawBatch batch, in DrawCommand command, int perBatch)
    {
        for (int first = 0; first < command.Count; first += perBatch)
        {
            ref var added = ref _batches.Add();
            added = batch;
            (added.First, added.Count) = (command.First + first, Math.Min(perBatch, command.Count - first));
        }
    }

    private void Prepare(int index)
    {
        ref var batch = ref _batches[index];
        if (batch.Kind == DrawCommandKind.Quads)
        {
            PrepareQuads(ref batch);
        }
        else if (batch.Kind != DrawCommandKind.SetView)
        {
            PrepareModels(ref batch);
        }
    }

    private void PrepareQuads(ref DrawBatch batch)
    {
        ref readonly var command = ref _frame.Commands[batch.Command];
        var first = _quads.Items + batch.FirstQuad;
        var tiles = TileRange.None;
        var end = new QuadProjector(batch, command, _frame.Views[batch.View], first).Write(command.Vertices!.Items.Slice(batch.First, batch.Count), ref tiles);
        (batch.QuadCount, batch.Tiles) = ((int)(end - first), tiles);
    }

    private void PrepareModels(ref DrawBatch batch)
    {
        var tiles = TileRange.None;
        for (int i = batch.First; i < batch.First + batch.Count; i++)
        {
            var triangles = _writers.Value!.Write(_frame, batch, _frame.Instances[i], out var instanceTiles);
            int first = Interlocked.Add(ref _triangleCount, triangles.Length) - triangles.Length;
            triangles.CopyTo(new Span<ScreenTriangle>(_triangles.Items + first, triangles.Length));
            _spans[i] = new(first, triangles.Length, instanceTiles);
            tiles.Include(instanceTiles);
        }

        batch.Tiles = tiles;
    }
}
