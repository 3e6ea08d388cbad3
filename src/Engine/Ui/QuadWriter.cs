namespace Engine;

/// <summary>Receives the quads of one element.</summary>
public abstract class QuadWriter
{
    /// <summary>Returns four vertices per quad, clockwise from the bottom left. The span is valid only until the next call.</summary>
    public abstract Span<Vertex> Add(Texture texture, int quadCount);
}
