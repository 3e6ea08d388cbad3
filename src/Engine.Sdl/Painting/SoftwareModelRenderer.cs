using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Transforms opaque models on several threads and draws only the triangles that can cover a pixel.
/// A software renderer would do this on a single thread, which takes most of a frame.
/// </summary>
internal sealed unsafe class SoftwareModelRenderer
{
    private const string VertexSource = """
        layout(location = 0) in vec4 position;
        layout(location = 1) in vec4 color;
        out vec4 shade;

        void main()
        {
            gl_Position = position;
            shade = color;
        }
        """;

    private const string FragmentSource = """
        in vec4 shade;
        out vec4 fragColor;

        void main()
        {
            fragColor = shade;
        }
        """;

    private const int VerticesPerBatch = 2000;

    private static readonly VertexAttributeFormat[] _attributes = [VertexAttributeFormat.Floats(4), VertexAttributeFormat.Color];

    private readonly GL _gl;
    private readonly Shader _shader;
    private readonly VertexArray _array;
    private readonly MappedBuffer<ShadedVertex> _vertices;
    private readonly MappedBuffer<uint> _indices;
    private readonly StructList<TriangleBatch> _batches = new();
    private readonly ParallelWork _work;
    private readonly ThreadLocal<TriangleWriter> _writers = new(static () => new());
    private Frame _frame = new();
    private int _vertexCount, _indexCount, _nextDrawn;

    public SoftwareModelRenderer(GlContext graphics)
    {
        _gl = graphics.Gl;
        _shader = new Shader(_gl, VertexSource, FragmentSource);
        _array = new VertexArray(graphics);
        _vertices = new MappedBuffer<ShadedVertex>(_gl, BufferTargetARB.ArrayBuffer);
        VertexBuffer<ShadedVertex>.SetAttributes(_gl, 0, _attributes);
        _indices = new MappedBuffer<uint>(_gl, BufferTargetARB.ElementArrayBuffer);
        _work = new ParallelWork(WriteBatch);
    }

    /// <summary>Transforms all models of the frame that this renderer can draw.</summary>
    public void Transform(Frame frame, Vector2 windowSize)
    {
        _frame = frame;
        _batches.Clear();
        (_vertexCount, _indexCount, _nextDrawn) = (0, 0, 0);
        int view = 0;
        foreach (ref readonly var command in frame.Commands.Items)
        {
            view = command.Kind == DrawCommandKind.SetView ? command.First : view;
            if (command is { Kind: DrawCommandKind.OpaqueModels, Model: not null } && (ModelRenderer.FeaturesOf(frame, command) & ~ModelFeatures.Bones) == 0)
            {
                AddBatches(command, view, SizeOf(frame.Views[view], windowSize));
            }
        }

        if (_indexCount > 0)
        {
            _array.Bind();
            _vertices.Map(_vertexCount);
            _indices.Map(_indexCount);
            _work.Run(_batches.Count);
            _vertices.Unmap();
            _indices.Unmap();
        }
    }

    /// <summary>Draws the models of a command, in the frame's order. Returns false if they were not transformed here.</summary>
    public bool TryDraw(in DrawCommand command)
    {
        if (_nextDrawn == _batches.Count || _batches[_nextDrawn].FirstInstance != command.First || command.Kind != DrawCommandKind.OpaqueModels)
        {
            return false;
        }

        _shader.Use();
        _array.Bind();
        for (; _nextDrawn < _batches.Count && _batches[_nextDrawn].FirstInstance < command.First + command.Count; _nextDrawn++)
        {
            ref readonly var batch = ref _batches[_nextDrawn];
            _gl.DrawElements(PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt, (void*)((long)batch.FirstIndex * sizeof(uint)));
        }

        return true;
    }

    private static Vector2 SizeOf(in RenderView view, Vector2 windowSize) =>
        PixelRects.Scale(view.Viewport, view.Target is { } target ? new(target.Width, target.Height) : windowSize).Size;

    /// <param name="viewSize">In pixels.</param>
    private void AddBatches(in DrawCommand command, int view, Vector2 viewSize)
    {
        var model = command.Model!;
        int instancesPerBatch = Math.Max(1, VerticesPerBatch / Math.Max(1, model.Vertices.Length));
        for (int first = 0; first < command.Count; first += instancesPerBatch)
        {
            int count = Math.Min(instancesPerBatch, command.Count - first);
            _batches.Add() = new()
            {
                Model = model,
                View = view,
                ViewSize = viewSize,
                FirstInstance = command.First + first,
                InstanceCount = count,
                FirstVertex = _vertexCount,
                FirstIndex = _indexCount,
            };
            _vertexCount += model.Vertices.Length * count;
            _indexCount += model.Indices.Length * count;
        }
    }

    private void WriteBatch(int index)
    {
        ref var batch = ref _batches[index];
        batch.IndexCount = _writers.Value!.Write(_frame, batch, _vertices.Pointer + batch.FirstVertex, _indices.Pointer + batch.FirstIndex);
    }
}
