using System.Numerics;

namespace Engine;

/// <summary>Receives the quads of one element.</summary>
public abstract class QuadWriter
{
    /// <summary>Returns four vertices per quad, clockwise from the bottom left. The span is valid only until the next call.</summary>
    public abstract Span<Vertex> Add(Texture texture, int quadCount);

    /// <summary>Fills the four vertices of an upright rectangle.</summary>
    /// <param name="bottomLeft">What its corner shows, in texture pixels.</param>
    /// <param name="topRight">What the opposite corner shows.</param>
    /// <param name="color">See <see cref="Color.Packed"/>.</param>
    public static void WriteRect(Span<Vertex> quad, Rect area, Vector2 bottomLeft, Vector2 topRight, uint color)
    {
        quad[0] = new(new(area.X, area.Y, 0), bottomLeft, color);
        quad[1] = new(new(area.X, area.Top, 0), new(bottomLeft.X, topRight.Y), color);
        quad[2] = new(new(area.Right, area.Top, 0), topRight, color);
        quad[3] = new(new(area.Right, area.Y, 0), new(topRight.X, bottomLeft.Y), color);
    }
}
