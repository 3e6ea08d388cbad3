using System.Numerics;

namespace Engine;

/// <summary>The rectangles of one element in its own space, as it painted them last.</summary>
internal sealed class Look : Painter
{
    public readonly Batch<Corner> Corners = new();
    public readonly Batch<Part> Parts = new();

    /// <summary>The element's size when it painted.</summary>
    public Vector2 Size;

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

    /// <summary>Corners in a row that belong to one picture.</summary>
    public struct Part
    {
        public Picture Picture;
        public int Corners;
    }
}
