using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using Engine;

namespace Game;

/// <summary>What can be written, and the icons that texts use.</summary>
public static partial class TextLabelUtils
{
    /// <summary>Whether a font, or those that help it out, can write a text. The first letter that it can't is logged.</summary>
    public static bool AllCharactersSupportedByFontAsset(string text, Font fontAsset)
    {
        foreach (char letter in text)
        {
            if (!fontAsset.Has(letter))
            {
                Log.Write($"Unsupported character: '{letter}' (U+{(int)letter:X4})");
                return false;
            }
        }

        return true;
    }

    /// <summary>The icon of a name, or of a whole tag as texts hold it.</summary>
    public static bool TryExtractSpriteFromDefaultSpriteAsset(string spriteName, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = null;
        if (string.IsNullOrEmpty(spriteName))
        {
            Log.Write("Please assign the Sprite Asset");
            return false;
        }

        string name = SpriteTag().Match(spriteName) is { Success: true } tag ? tag.Groups[1].Value : spriteName;
        if (!Assets.Has<Sprite>(name))
        {
            Log.Write($"There is no icon '{name}'.");
            return false;
        }

        sprite = Assets.Get<Sprite>(name);
        return true;
    }

    [GeneratedRegex("^<sprite name=\"(.*?)\".*>$")]
    private static partial Regex SpriteTag();
}
