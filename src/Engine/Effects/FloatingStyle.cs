namespace Engine;

/// <summary>How numbers and words over things look and move.</summary>
public sealed class FloatingStyle
{
    /// <summary>The height of its letters, in metres.</summary>
    public float Size = 0.38f;

    public Color Color = Color.White;

    public TextLook Look = TextLook.Outlined;

    public float Seconds = 0.7f;

    /// <summary>How far it rises, in metres, and how far it strays sideways.</summary>
    public float Rise = 1.1f, Stray = 0.5f;

    /// <summary>How large it pops up before it settles.</summary>
    public float Pop = 1.2f;

    /// <summary>What stands before the number.</summary>
    public string Before = "";

    public static FloatingStyle Damage { get; } = new();

    /// <summary>Twice as big, and golden.</summary>
    public static FloatingStyle Critical { get; } = new() { Size = 0.76f, Color = Color.Hex("#FFCB2E"), Seconds = 0.9f };
}
