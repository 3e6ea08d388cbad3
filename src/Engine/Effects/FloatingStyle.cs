namespace Engine;

/// <summary>Appearance and motion of floating texts such as damage numbers.</summary>
public sealed class FloatingStyle
{
    /// <summary>Font size in metres.</summary>
    public float Size = 0.38f;

    public Color Color = Color.White;

    public TextLook Look = TextLook.Outlined;

    public float Seconds = 0.7f;

    /// <summary>Upward distance and maximum sideways drift, in metres.</summary>
    public float Rise = 1.1f, Stray = 0.5f;

    /// <summary>Peak scale of the pop-in animation.</summary>
    public float Pop = 1.2f;

    public string Before = "";

    public static FloatingStyle Damage { get; } = new();

    public static FloatingStyle Critical { get; } = new() { Size = 0.76f, Color = Color.Hex("#FFCB2E"), Seconds = 0.9f };
}
