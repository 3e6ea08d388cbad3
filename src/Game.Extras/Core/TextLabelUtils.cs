using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using Engine;

namespace Game.Extras;

/// <summary>Glyph coverage checks and inline icon lookup.</summary>
public static partial class TextLabelUtils
{
    /// <summary>Returns true if the font or its fallbacks cover every character. Logs the first missing one.</summary>
    public static bool AllCharactersSupportedByFontAsset(string text, Font fontAsset)
    {
        foreach (char character in text)
        {
            if (!fontAsset.HasGlyph(character))
            {
                Log.Write($"Unsupported character: '{character}' (U+{(int)character:X4})");
                return false;
            }
        }

        return true;
    }

    /// <summary>Finds a sprite by its name or by a full sprite tag.</summary>
    public static bool TryExtractSpriteFromDefaultSpriteAsset(string spriteName, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = null;
        if (string.IsNullOrEmpty(spriteName))
        {
            Log.Write("Please assign the Sprite Asset");
            return false;
        }

        string name = SpriteTagRegex().Match(spriteName) is { Success: true } tag ? tag.Groups[1].Value : spriteName;
        if (!Assets.Has<Sprite>(name))
        {
            Log.Write($"Sprite '{name}' not found.");
            return false;
        }

        sprite = Assets.Get<Sprite>(name);
        return true;
    }

    [GeneratedRegex("^<sprite name=\"(.*?)\".*>$")]
    private static partial Regex SpriteTagRegex();
}
