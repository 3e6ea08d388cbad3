using System.Numerics;

namespace Engine;

/// <summary>The rectangles of one element in its own space, as it painted them last.</summary>
internal sealed class Look : Painter
{
    public readonly Batch<Corner> Corners = new();
    public readonly Batch<Part> Parts = new();

    /// <summary>The element's size when it painted.</summary>
    public Vector2 Size;

    /// <summary>Room for it on its sheet. Texts and particles that grow get some to spare.</summary>
    public int Capacity { get; private set; }

    /// <summary>Whether it can be written over what it showed before.</summary>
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

    /// <summary>Corners in a row that belong to one picture.</summary>
    public struct Part
    {
        public Picture Picture;
        public int Corners;
    }
}
