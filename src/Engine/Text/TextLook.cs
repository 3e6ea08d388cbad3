using System.Numerics;

namespace Engine;

/// <summary>
/// The outline, shadow and gradient of a text. Styles are shared: create each once and derive variants using <c>with</c>.
/// </summary>
public sealed record TextLook
{
    /// <summary>No outline or shadow, for body text on light backgrounds.</summary>
    public static readonly TextLook Plain = new() { Outline = 0, Drop = 0 };

    /// <summary>A dark outline and drop shadow, readable on any background.</summary>
    public static readonly TextLook Outlined = new();

    /// <summary>The outline thickness in ems, at most 0.14.</summary>
    public float Outline { get; init; } = 0.1f;

    public Color OutlineColor { get; init; } = Color.Hex("#1D1B3A");

    /// <summary>The shadow's downward offset in ems; 0 disables the shadow.</summary>
    public float Drop { get; init; } = 0.07f;

    public Color ShadowColor { get; init; } = Color.Hex("#1D1B3A");

    /// <summary>A gradient applied to each letter, multiplied with the text colour.</summary>
    public Gradient? Gradient { get; init; }

    /// <summary>The number of passes, drawn in the order shadow, outline, fill.</summary>
    internal int Layers => 1 + (Outline > 0 ? 1 : 0) + (Drop > 0 ? 1 : 0);

    /// <param name="emsPerUnit">The inverse of the font size in the target space.</param>
    internal Ink Ink(int layer, Color color, float emsPerUnit)
    {
        if (layer == Layers - 1)
        {
            return Engine.Ink.Make(color, 0, emsPerUnit);
        }

        return layer == 0 && Drop > 0
            ? Engine.Ink.Make(ShadowColor.Fade(color.A), Outline, emsPerUnit, Drop)
            : Engine.Ink.Make(OutlineColor.Fade(color.A), Outline, emsPerUnit);
    }
}
