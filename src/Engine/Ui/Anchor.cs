using System.Numerics;

namespace Engine;

/// <summary>The anchors and pivot of a rectangle, normalised from (0, 0) at the bottom left to (1, 1) at the top right.</summary>
public readonly record struct Anchor(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot)
{
    public static readonly Anchor TopLeft = At(0, 1);
    public static readonly Anchor Top = At(0.5f, 1);
    public static readonly Anchor TopRight = At(1, 1);
    public static readonly Anchor Left = At(0, 0.5f);
    public static readonly Anchor Center = At(0.5f, 0.5f);
    public static readonly Anchor Right = At(1, 0.5f);
    public static readonly Anchor BottomLeft = At(0, 0);
    public static readonly Anchor Bottom = At(0.5f, 0);
    public static readonly Anchor BottomRight = At(1, 0);

    /// <summary>Stretches over the parent; the element's size is added to the parent's.</summary>
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One, new(0.5f));

    /// <summary>Stretches along the parent's top edge.</summary>
    public static readonly Anchor FillTop = new(new(0, 1), Vector2.One, new(0.5f, 1));

    public static readonly Anchor FillBottom = new(Vector2.Zero, new(1, 0), new(0.5f, 0));

    /// <summary>Stretches along the parent's left edge.</summary>
    public static readonly Anchor FillLeft = new(Vector2.Zero, new(0, 1), new(0, 0.5f));

    public static readonly Anchor FillRight = new(new(1, 0), Vector2.One, new(1, 0.5f));

    /// <summary>The same anchors, with the element's centre as its pivot.</summary>
    public Anchor WithCenterPivot() => this with { Pivot = new(0.5f) };

    /// <summary>Sets both anchors and the pivot to the same point.</summary>
    public static Anchor At(float x, float y) => new(new(x, y), new(x, y), new(x, y));
}
