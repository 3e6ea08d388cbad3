using Game.Core;

namespace Game.Ui;

/// <summary>Display texts and number format of one stat.</summary>
public sealed class StatDisplayData
{
    /// <summary>Usually the stat's icon.</summary>
    public string Prefix = "";

    /// <summary>The stat's name.</summary>
    public string Postfix = "";

    /// <summary>Short name for narrow layouts; may be empty.</summary>
    public string ShortenedPostfix = "";
    public StatModifierType StatModifierType;

    /// <summary>Stat lists omit smaller values.</summary>
    public float MinValueToDisplay;

    public string GetPostfix(bool isShortened) =>
        isShortened && !string.IsNullOrWhiteSpace(ShortenedPostfix) ? ShortenedPostfix : Postfix;
}

/// <summary>Selects the parts of a stat's text to show.</summary>
public enum StatDisplayType
{
    Standard = 0,
    EmojiOnly = 1,
    TextOnly = 2,
    ValueOnly = 3,
}
