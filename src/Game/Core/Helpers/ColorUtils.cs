/*
 * Derives a colour from another by changing one property. WithAlpha replaces only the alpha. The
 * other two split the colour with ToHsv, replace one part and rebuild it with FromHsv.
 */
using Engine;

namespace Game;

public static class ColorUtils
{
    public static Color WithAlpha(this Color color, float alpha) => color with { A = alpha };

    /// <summary>Opaque, with another saturation from 0 to 1.</summary>
    public static Color WithSaturation(this Color color, float saturation)
    {
        var (hue, _, value) = ToHsv(color);
        return FromHsv(hue, Math.Clamp(saturation, 0, 1), value);
    }

    /// <summary>Opaque, with another brightness from 0 to 1.</summary>
    public static Color WithValue(this Color color, float value)
    {
        var (hue, saturation, _) = ToHsv(color);
        return FromHsv(hue, saturation, Math.Clamp(value, 0, 1));
    }

    /// <summary>The hue counts the six corners of the colour circle, from red.</summary>
    private static (float Hue, float Saturation, float Value) ToHsv(Color color)
    {
        float high = MathF.Max(color.R, MathF.Max(color.G, color.B));
        float span = high - MathF.Min(color.R, MathF.Min(color.G, color.B));
        // Greys would divide by zero below. They get hue 0, so raising a grey's saturation turns
        // it red.
        if (span <= 0)
        {
            return (0, 0, high);
        }

        float hue = high == color.R
            ? (color.G - color.B) / span
            : high == color.G ? 2 + (color.B - color.R) / span : 4 + (color.R - color.G) / span;
        // With red highest the hue can be negative; adding 6 wraps it, so -0.5 becomes 5.5.
        return ((hue + 6) % 6, span / high, high);
    }

    private static Color FromHsv(float hue, float saturation, float value)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(float corner)
        {
            // Pure green has hue 2: red gets way 1 and blue way 3, both clamped to 1 and so 0,
            // while green gets way 5, clamped to 0, and keeps the full value.
            float way = (corner + hue) % 6;
            return value - value * saturation * Math.Clamp(MathF.Min(way, 4 - way), 0, 1);
        }
    }
}
