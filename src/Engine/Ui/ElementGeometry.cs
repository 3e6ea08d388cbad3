using System.Numerics;

namespace Engine;

/// <summary>The cached quads of one element, in its local space.</summary>
internal sealed class ElementGeometry : QuadWriter
{
    public readonly StructList<Vertex> Vertices = new();
    public readonly StructList<Segment> Segments = new(capacity: 2);

    /// <summary>The element's size when the quads were generated.</summary>
    public Vector2 Size;

    /// <summary>The vertices reserved in the canvas mesh. Geometry that grows, such as text or particles, gets spare capacity.</summary>
    public int Capacity { get; private set; }

    /// <summary>True if the geometry can be updated in place, without rebuilding the canvas mesh.</summary>
    public bool FitsInSlot => Vertices.Count <= Capacity && Segments.Count <= 1;

    public void Reserve()
    {
        if (Vertices.Count > Capacity)
        {
            Capacity = Capacity == 0 || Segments.Count > 1 ? Vertices.Count : (Vertices.Count * 3 / 2 + 3) & ~3;
        }
    }

    public override Span<Vertex> Add(Texture texture, int quadCount)
    {
        if (Segments.Count > 0 && Segments[Segments.Count - 1].Texture == texture)
        {
            Segments[Segments.Count - 1].VertexCount += quadCount * 4;
        }
        else if (quadCount > 0)
        {
            Segments.Add() = new Segment { Texture = texture, VertexCount = quadCount * 4 };
        }

        return Vertices.Add(quadCount * 4);
    }

    public void Clear()
    {
        Vertices.Clear();
        Segments.Clear();
    }

    /// <summary>Consecutive vertices that share a texture.</summary>
    public struct Segment
    {
        public Texture Texture;
        public int VertexCount;
    }
}
