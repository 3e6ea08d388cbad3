/*
 * Splits a frame's draw commands into batches and projects them on several threads. Begin clears
 * the last frame, the Add methods then append batches in draw order while summing the worst-case
 * output, and Prepare sizes the buffers and runs one job per batch. Textured batches write quads
 * into a range reserved for them; untextured models share one triangle buffer, in which each
 * instance's span records its place. Results may be read only after Prepare, and only until the
 * next Begin.
 */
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
    /// <summary>
    /// Each thread gets its own writer, so no two threads use one at the same time.
    /// </summary>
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

    /// <summary>
    /// There is nothing to project, so the tiles are set here rather than by a job.
    /// </summary>
    public void AddSky(int view) => _batches.Add() = new() { View = view, Tiles = TileRange.All };

    /// <param name="texture">Of the model; most have none.</param>
    public void AddModels(int command, int view, Vector2 size, SoftwareTexture? texture)
    {
        ref readonly var models = ref _frame.Commands[command];
        // A model of 500 vertices gets 4 instances per batch, one of more than 2000 gets 1. The
        // inner Max avoids a division by zero for a model without vertices.
        int triangles = models.Model!.Indices.Length / 3, perBatch = Math.Max(1, VerticesPerBatch / Math.Max(1, models.Model.Vertices.Length));
        var clip = PixelBounds.Covering(new(0, 0, size.X, size.Y));
        Add(new() { Kind = models.Kind, Command = command, View = view, Size = size, Clip = clip, Texture = texture }, models, perBatch, triangles * TriangleWriter.MaxPerTextured);
        _maxTriangles += models.Count * triangles * TriangleWriter.MaxPerTriangle;
    }

    public void AddQuads(int command, int view, Vector2 size, PixelBounds clip, SoftwareTexture texture)
    {
        var batch = new DrawBatch { Kind = DrawCommandKind.Quads, Command = command, View = view, Size = size, Clip = clip, Texture = texture };
        // The items here are vertices, four to a quad, so a batch of 256 never splits a quad.
        Add(batch, _frame.Commands[command], QuadsPerBatch * 4, QuadProjector.MaxPerVertex);
    }

    /// <summary>Call when everything is added.</summary>
    public void Prepare(ParallelWork work)
    {
        // All buffers must have their full size before the jobs start, because these write through
        // raw pointers and by index without growing anything.
        _spans.EnsureCapacity(_frame.Instances.Count);
        _triangles.EnsureCapacity(_maxTriangles);
        _quads.EnsureCapacity(_maxQuads);
        work.Run(_batches.Count, _prepare);
    }

    public ReadOnlySpan<ScreenQuad> QuadsOf(in DrawBatch batch) => new(_quads.Items + batch.FirstQuad, batch.QuadCount);

    /// <summary>The triangles of an instance; none if it covers nothing of the tile.</summary>
    public ReadOnlySpan<ScreenTriangle> TrianglesOf(int instance, int column, int row)
    {
        // Only untextured models write spans, so ask only for instances of those batches.
        var span = _spans[instance];
        return span.Tiles.Contains(column, row) ? new(_triangles.Items + span.First, span.Count) : default;
    }

    /// <param name="quadsPerItem">The most quads that an instance, or a vertex, can become if there is a texture.</param>
    private void Add(in DrawBatch batch, in DrawCommand command, int perBatch, int quadsPerItem)
    {
        for (int first = 0; first < command.Count; first += perBatch)
        {
            ref var added = ref _batches.Add();
            added = batch;
            (added.First, added.Count, added.FirstQuad) = (command.First + first, Math.Min(perBatch, command.Count - first), _maxQuads);
            // Reserves the most that this batch can write. The next batch's FirstQuad starts
            // behind it, so threads fill their ranges without locking, and unused room stays as a
            // gap that QuadCount leaves out.
            _maxQuads += batch.Texture == null ? 0 : added.Count * quadsPerItem;
        }
    }

    private void Prepare(int index)
    {
        ref var batch = ref _batches[index];
        if (batch.Texture != null)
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
        var quads = new QuadProjector(batch, command, _frame.Views[batch.View], _quads.Items + batch.FirstQuad);
        if (command.Model == null)
        {
            quads.Add(command.Vertices!.Items.Slice(batch.First, batch.Count));
        }
        else
        {
            for (int i = batch.First; i < batch.First + batch.Count; i++)
            {
                // Passed by reference, as End and Tiles would otherwise advance in a copy and the
                // batch would seem empty.
                _writers.Value!.WriteTextured(_frame, batch, _frame.Instances[i], ref quads);
            }
        }

        batch.QuadCount = (int)(quads.End - (_quads.Items + batch.FirstQuad));
        batch.Tiles = quads.Tiles;
    }

    private void PrepareModels(ref DrawBatch batch)
    {
        var tiles = TileRange.None;
        for (int i = batch.First; i < batch.First + batch.Count; i++)
        {
            var triangles = _writers.Value!.Write(_frame, batch, _frame.Instances[i], out var instanceTiles);
            // Claims a range that no other thread gets: if the count was 100 and 12 are added, Add
            // returns 112 and the range starts at 100. The order in the buffer depends on the
            // threads, so only the spans tell where an instance is.
            int first = Interlocked.Add(ref _triangleCount, triangles.Length) - triangles.Length;
            triangles.CopyTo(new Span<ScreenTriangle>(_triangles.Items + first, triangles.Length));
            _spans[i] = new(first, triangles.Length, instanceTiles);
            tiles.Include(instanceTiles);
        }

        batch.Tiles = tiles;
    }
}
