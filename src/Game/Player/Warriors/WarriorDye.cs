using System.Globalization;
using Engine;

namespace Game.Player;

/// <summary>Gives a warrior's clothes other colours, so that each of his levels can be told apart. Skin, hair and leather keep theirs.</summary>
public static class WarriorDye
{
    private const float MinSaturation = 0.32f, FirstSkinHue = 5, LastSkinHue = 38.5f;
    private const float MaxWhiteSaturation = 0.17f, MinWhite = 0.72f, PastelSaturation = 0.45f;
    private const float FirstEnemyHue = 325, LastEnemyHue = 25; // red cloth is the enemies'

    /// <param name="hueShift">In degrees; 0 for the model's own colours.</param>
    /// <param name="metal">If given, all clothes are made of it instead.</param>
    public static Model Apply(Model model, float hueShift, Color? metal = null) => hueShift == 0 && metal == null
        ? model
        : model.Recolor(string.Create(CultureInfo.InvariantCulture, $"{(metal == null ? hueShift : 0)} {metal}"), color => Dye(color, hueShift, metal));

    private static Color Dye(Color color, float degrees, Color? metal)
    {
        float high = MathF.Max(color.R, MathF.Max(color.G, color.B));
        float low = MathF.Min(color.R, MathF.Min(color.G, color.B));
        float hue = HueOf(color, high, high - low);
        if (high > MinWhite && high - low < MaxWhiteSaturation * high)
        {
            (hue, low) = (0, high * (1 - PastelSaturation)); // white cloth takes the hue of the shift itself
        }
        else if (high - low < MinSaturation * high || hue is > FirstSkinHue and < LastSkinHue)
        {
            return color;
        }

        if (metal is { } plain)
        {
            float shade = 0.45f + 0.7f * (0.3f * color.R + 0.59f * color.G + 0.11f * color.B); // bright cloth shines
            return new(MathF.Min(1, plain.R * shade), MathF.Min(1, plain.G * shade), MathF.Min(1, plain.B * shade), color.A);
        }

        hue = (hue + degrees) % 360;
        if (hue is > FirstEnemyHue or < LastEnemyHue)
        {
            hue = (hue + 360 - FirstEnemyHue) % 360 + LastEnemyHue + 15;
        }

        return new(Channel(5), Channel(3), Channel(1), color.A);

        float Channel(float offset)
        {
            float sector = (offset + hue / 60) % 6;
            return high - (high - low) * Math.Clamp(MathF.Min(sector, 4 - sector), 0, 1);
        }
    }

    private static float HueOf(Color color, float high, float range)
    {
        float sector = range == 0 ? 0
            : high == color.R ? (color.G - color.B) / range + 6
            : high == color.G ? (color.B - color.R) / range + 2
            : (color.R - color.G) / range + 4;
        return sector * 60 % 360;
    }
}
