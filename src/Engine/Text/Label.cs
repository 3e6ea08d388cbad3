using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A text on the screen, with tags for styles and icons.</summary>
public class Label : Element
{
    private readonly Dictionary<int, LetterStyle> styles = [];
    private char[] draft = new char[16];

    public string Text { get; set => Set(ref field, value); } = "";

    /// <summary>The first font of the game unless set.</summary>
    public Font? Font { get; set => Set(ref field, value); }

    /// <summary>In canvas units, from the bottom of a p to the top of an l.</summary>
    public float FontSize { get; set => Set(ref field, value); } = 40;

    /// <summary>More room between letters, as a share of the size.</summary>
    public float Spacing { get; set => Set(ref field, value); }

    public Color Color { get; set => Set(ref field, value); } = Color.White;

    public TextLook Look { get; set => Set(ref field, value); } = TextLook.Outlined;

    /// <summary>Understand tags. Off for what players typed.</summary>
    public bool Tags { get; set => Set(ref field, value); } = true;

    /// <summary>Break lines that are longer than the label is wide.</summary>
    public bool Wraps { get; set => Set(ref field, value); }

    /// <summary>All digits as wide as the widest, so that running numbers don't tremble.</summary>
    public bool EvenDigits { get; set => Set(ref field, value); }

    /// <summary>The smallest and the largest size: the text takes the largest that fits into its rectangle.</summary>
    public Vector2 AutoSize { get; set => Set(ref field, value); }

    /// <summary>May move the corners of letters, before each new mesh.</summary>
    public Action<Span<Letter>>? Shaping { get; set; }

    /// <summary>The letters as they are laid out. Tags don't count, icons are one letter.</summary>
    public ReadOnlySpan<Letter> Letters => [];

    /// <summary>Write a text with numbers, without garbage; nothing happens if it reads the same.</summary>
    public void Write([InterpolatedStringHandlerArgument("")] ref TextWriter text) => Text = draft.AsSpan(0, text.Length).ToString();

    /// <summary>How one letter differs from the others, to be set or tweened.</summary>
    public LetterStyle Style(int letter) => styles.TryGetValue(letter, out var style) ? style : styles[letter] = new LetterStyle(MarkLook);

    /// <summary>Room in the draft of the next text.</summary>
    internal Span<char> Room(int from, int length)
    {
        if (draft.Length < from + length)
        {
            Array.Resize(ref draft, Math.Max(from + length, draft.Length * 2));
        }

        return draft.AsSpan(from);
    }

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            MarkLook();
        }
    }
}
