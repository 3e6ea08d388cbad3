using System.Numerics;

namespace Engine;

/// <summary>A straight beam between two world positions, with soft edges and a white core.</summary>
public sealed class LineView : WorldView
{
    private const float CoreWidth = 0.45f;

    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>In metres.</summary>
    public float Width { get; set; } = 0.3f;

    /// <summary>The drawn fraction of the beam's length, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    public Color Color { get; set; } = Color.White;

    /// <summary>The end of the drawn part.</summary>
    public Vector3 End => Vector3.Lerp(From, To, Math.Clamp(Fill, 0, 1));

    internal override void Draw(WorldRenderer renderer)
    {
        var end = End;
        var middle = (From + End) / 2;
        float length = Vector3.Distance(From, end);
        if (length < 1e-4f || !renderer.Frustum.Intersects(middle, length / 2 + Width))
        {
            return;
        }

        var side = renderer.Perpendicular(end - From, middle) * (Width / 2);
        renderer.AddRibbon(new(From, side, Color.Packed), new(end, side, Color.Packed));
        side *= CoreWidth;
        renderer.AddRibbon(new(From, side, Color.White.Packed), new(end, side, Color.White.Packed));
    }
}
