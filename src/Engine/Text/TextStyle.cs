namespace Engine;

/// <summary>
/// The outline, shadow and gradient of a text. Styles are shared: create each once and derive variants using <c>with</c>.
/// </summary>
public sealed record TextStyle
{
    /// <summary>No outline or shadow, for body text on light backgrounds.</summary>
    public static readonly TextStyle Plain = new() { Outline = 0, ShadowOffset = 0 };

    /// <summary>A dark outline and drop shadow, readable on any background.</summary>
    public static readonly TextStyle Outlined = new();

    /// <summary>The outline thickness in ems, at most 0.14.</summary>
    public float Outline { get; init; } = 0.1f;

    public Color OutlineColor { get; init; } = Color.FromHex("#1D1B3A");

    /// <summary>The shadow's downward offset in ems; 0 disables the shadow.</summary>
    public float ShadowOffset { get; init; } = 0.07f;

    public Color ShadowColor { get; init; } = Color.FromHex("#1D1B3A");

    /// <summary>A gradient applied to each letter, multiplied with the text colour.</summary>
    public Gradient? Gradient { get; init; }

    /// <summary>The number of passes, drawn in the order shadow, outline, fill.</summary>
    internal int PassCount => 1 + (Outline > 0 ? 1 : 0) + (ShadowOffset > 0 ? 1 : 0);

    /// <param name="emsPerUnit">The inverse of the font size in the target space.</param>
    internal TextPass GetPass(int layer, Color color, float emsPerUnit)
    {
        if (layer == PassCount - 1)
        {
            return Engine.TextPass.Create(color, 0, emsPerUnit);
        }

        return layer == 0 && ShadowOffset > 0
            ? Engine.TextPass.Create(ShadowColor.Fade(color.A), Outline, emsPerUnit, ShadowOffset)
            : Engine.TextPass.Create(OutlineColor.Fade(color.A), Outline, emsPerUnit);
    }
}
