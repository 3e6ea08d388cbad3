using Engine;

namespace Game.Extras;

public static class ColorUtils
{
    public static Color WithAlpha(this Color color, float alpha) => color with { A = alpha };

    /// <summary>Returns an opaque copy with the given HSV saturation (0 to 1).</summary>
    public static Color WithSaturation(this Color color, float saturation)
    {
        var (hue, _, value) = ToHsv(color);
        return FromHsv(hue, Math.Clamp(saturation, 0, 1), value);
    }

    /// <summary>Returns an opaque copy with the given HSV value (0 to 1).</summary>
    public static Color WithValue(this Color color, float value)
    {
        var (hue, saturation, _) = ToHsv(color);
        return FromHsv(hue, saturation, Math.Clamp(value, 0, 1));
    }

    /// <summary>Hue runs from 0 to 6 (60 degrees per unit), starting at red.</summary>
    private static (float Hue, float Saturation, float Value) ToHsv(Color color)
    {
        float max = MathF.Max(color.R, MathF.Max(color.G, color.B));
        float chroma = max - MathF.Min(color.R, MathF.Min(color.G, color.B));
        if (chroma <= 0)
        {
            return (0, 0, max);
        }

        float hue = max == color.R
            ? (color.G - color.B) / chroma
            : max == color.G ? 2 + (color.B - color.R) / chroma : 4 + (color.R - color.G) / chroma;
        return ((hue + 6) % 6, chroma / max, max);
    }

    private static Color FromHsv(float hue, float saturation, float value)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(float offset)
        {
            float sector = (offset + hue) % 6;
            return value - value * saturation * Math.Clamp(MathF.Min(sector, 4 - sector), 0, 1);
        }
    }
}
