using System.Numerics;

namespace Engine;

/// <summary>The cached quads of one element, in its local space.</summary>
internal sealed class Look : Painter
{
    public readonly Batch<Corner> Corners = new();
    public readonly Batch<Part> Parts = new();

    /// <summary>The element's size when the quads were generated.</summary>
    public Vector2 Size;

    /// <summary>The vertices reserved in the canvas mesh. Geometry that grows, such as text or particles, gets spare capacity.</summary>
    public int Capacity { get; private set; }

    /// <summary>True if the geometry can be updated in place, without rebuilding the canvas mesh.</summary>
    public bool Fits => Corners.Count <= Capacity && Parts.Count <= 1;

    public void Reserve()
    {
        if (Corners.Count > Capacity)
        {
            Capacity = Capacity == 0 || Parts.Count > 1 ? Corners.Count : (Corners.Count * 3 / 2 + 3) & ~3;
        }
    }

    public override Span<Corner> Add(Picture picture, int rectangles)
    {
        if (Parts.Count > 0 && Parts[Parts.Count - 1].Picture == picture)
        {
            Parts[Parts.Count - 1].Corners += rectangles * 4;
        }
        else if (rectangles > 0)
        {
            Parts.Add() = new Part { Picture = picture, Corners = rectangles * 4 };
        }

        return Corners.Add(rectangles * 4);
    }

    public void Clear()
    {
        Corners.Clear();
        Parts.Clear();
    }

    /// <summary>Consecutive vertices that share a texture.</summary>
    public struct Part
    {
        public Picture Picture;
        public int Corners;
    }
}
