using System.Numerics;

namespace Engine;

/// <summary>A straight beam between two places in the world.</summary>
public sealed class LineView : Component
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>In metres.</summary>
    public float Width { get; set; } = 0.1f;

    /// <summary>How much of the way it has grown, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    public Color Color { get; set; } = Color.White;

    /// <summary>It shines: its colour is added to what is behind.</summary>
    public bool Adds { get; set; }
}
