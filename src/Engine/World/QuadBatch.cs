namespace Engine;

/// <summary>World-space quads that share a texture, blend mode and order. Each camera's quads follow the previous camera's.</summary>
internal sealed class QuadBatch(Texture texture, bool additive, int order)
{
    private int _flushed;

    public Texture Texture { get; } = texture;

    public bool Additive { get; } = additive;

    public int Order { get; } = order;

    public VertexList Vertices { get; } = new(capacity: 2048); // enough for a full fight, or it would grow in mid-run

    public void Clear()
    {
        _flushed = 0;
        if (Vertices.Count > 0)
        {
            Vertices.Clear();
        }
    }

    public void Flush(Frame frame)
    {
        if (Vertices.Count == _flushed)
        {
            return;
        }

        frame.Commands.Add() = new()
        {
            Kind = DrawCommandKind.Quads,
            Texture = Texture,
            Vertices = Vertices,
            Additive = Additive,
            First = _flushed,
            Count = Vertices.Count - _flushed,
            ClipRect = Rect.Infinite,
        };
        _flushed = Vertices.Count;
    }
}
