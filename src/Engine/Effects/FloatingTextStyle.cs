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
}
