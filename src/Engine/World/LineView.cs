using System.Numerics;

namespace Engine;

/// <summary>A straight beam between two places in the world, with soft edges and a bright core.</summary>
public sealed class LineView : WorldView
{
    private const float CoreWidth = 0.45f;

    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>In metres.</summary>
    public float Width { get; set; } = 0.3f;

    /// <summary>How much of the way it has grown, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    public Color Color { get; set; } = Color.White;

    public Color Core { get; set; } = Color.White;

    /// <summary>It shines: its colour is added to what is behind.</summary>
    public bool Adds { get; set; }

    /// <summary>Where it ends now.</summary>
    public Vector3 End => Vector3.Lerp(From, To, Math.Clamp(Fill, 0, 1));

    internal override void Draw(WorldPainter painter)
    {
        var (end, middle) = (End, (From + End) / 2);
        float length = Vector3.Distance(From, end);
        if (length < 1e-4f || !painter.Sees(middle, length / 2 + Width))
        {
            return;
        }

        var side = painter.Across(end - From, middle) * (Width / 2);
        painter.AddBand(From, side, Color.Packed, end, side, Color.Packed, Adds);
        if (Core.A > 0)
        {
            var core = side * CoreWidth;
            painter.AddBand(From, core, Core.Packed, end, core, Core.Packed, Adds);
        }
    }
}
