using System.Numerics;

namespace Engine;

/// <summary>What surrounds and colours the letters of a text. Looks are shared: make each once, vary it by <c>with</c>.</summary>
public sealed record TextLook
{
    /// <summary>Letters without anything around them, for sentences on light ground.</summary>
    public static readonly TextLook Plain = new() { Outline = 0, Drop = 0 };

    /// <summary>Dark outline and the same once more below it, as shadow: readable on every ground.</summary>
    public static readonly TextLook Outlined = new();

    /// <summary>The outline's thickness on each side as a share of the text's size, up to 0.14.</summary>
    public float Outline { get; init; } = 0.1f;

    public Color OutlineColor { get; init; } = Color.Hex("#1D1B3A");

    /// <summary>How much lower the shadow lies, as a share of the text's size. 0: no shadow.</summary>
    public float Drop { get; init; } = 0.07f;

    public Color ShadowColor { get; init; } = Color.Hex("#1D1B3A");

    /// <summary>Colours of every letter's corners, multiplied with the text's own: bottom left, top left, top right, bottom right.</summary>
    public Gradient? Gradient { get; init; }

    /// <summary>Shadow, outline and letters, from the bottom.</summary>
    internal int Layers => 1 + (Outline > 0 ? 1 : 0) + (Drop > 0 ? 1 : 0);

    /// <param name="sizes">Text sizes in one unit of the space that it is drawn in.</param>
    internal Ink Ink(int layer, Color color, float sizes)
    {
        if (layer == Layers - 1)
        {
            return Engine.Ink.Make(color, 0, sizes);
        }

        return layer == 0 && Drop > 0
            ? Engine.Ink.Make(ShadowColor.Fade(color.A), Outline, sizes, Drop)
            : Engine.Ink.Make(OutlineColor.Fade(color.A), Outline, sizes);
    }
}
