namespace Engine;

/// <summary>Appearance and motion of floating texts such as damage numbers.</summary>
public sealed class FloatingTextStyle
{
    /// <summary>Font size in metres.</summary>
    public float Size = 0.38f;

    public Color Color = Color.White;

    public TextStyle TextStyle = TextStyle.Outlined;

    public float Seconds = 0.7f;

    /// <summary>Upward distance and maximum sideways drift, in metres.</summary>
    public float Rise = 1.1f, Drift = 0.5f;

    /// <summary>Peak scale of the pop-in animation.</summary>
    public float PopScale = 1.2f;

    /// <summary>True for words that disappear while a sign or another text stands in their place.</summary>
    public bool NeedsRoom;

    /// <summary>How many lines, its own included, a text may rise to where neither a sign nor another text stands.</summary>
    public int MaxLines = 3;

    /// <summary>A text closer than this many metres to the side of another of the same style starts a line higher. 0 lets them overlap.</summary>
    public float Spacing;

    /// <summary>Of all words with a rank only one stands at a time, the newest of the highest. 0 for those that stand beside others.</summary>
    public int Rank;
}
