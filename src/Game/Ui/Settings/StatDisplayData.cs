namespace Game;

/// <summary>How a stat is written.</summary>
public sealed class StatDisplayData
{
    /// <summary>Usually its icon.</summary>
    public string Prefix = "";

    /// <summary>Its name.</summary>
    public string Postfix = "";

    /// <summary>For narrow places; may be empty.</summary>
    public string ShortenedPostfix = "";
    public StatModifierType StatModifierType;

    /// <summary>Lists leave out smaller values.</summary>
    public float MinValueToDisplay;

    public string GetPostfix(bool isShortened) =>
        isShortened && !string.IsNullOrWhiteSpace(ShortenedPostfix) ? ShortenedPostfix : Postfix;
}

/// <summary>Which parts of a stat's text are wanted.</summary>
public enum StatDisplayType
{
    Standard = 0,
    EmojiOnly = 1,
    TextOnly = 2,
    ValueOnly = 3,
}
