using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A text on the screen, with tags for styles and icons.</summary>
public partial class Label : Element
{
    private string? text = "";
    private char[] shown = [], draft = [];
    private int length;

    public string Text
    {
        get => text ??= new string(shown, 0, length);
        set
        {
            if (!shown.AsSpan(0, length).SequenceEqual(value))
            {
                value.CopyTo(Room(0, value.Length));
                ShowDraft(value.Length);
                text = value;
            }
        }
    }

    /// <summary><see cref="Font.Standard"/> unless set.</summary>
    public Font? Font { get; set => Arrange(ref field, value); }

    /// <summary>In canvas units, from the bottom of a p to the top of an l.</summary>
    public float FontSize { get; set => Arrange(ref field, value); } = 40;

    /// <summary>More room between letters, as a share of the size.</summary>
    public float Spacing { get; set => Arrange(ref field, value); }

    public Color Color { get; set => Repaint(ref field, value); } = Color.White;

    public TextLook Look { get; set => Arrange(ref field, value); } = TextLook.Outlined;

    /// <summary>Where the text stands in the label's rectangle: one of nine places.</summary>
    public Pin Align { get; set => Arrange(ref field, value); } = Pin.Center;

    /// <summary>Understand tags. Off for what players typed.</summary>
    public bool Tags
    {
        get;
        set
        {
            isRead &= field == value;
            Arrange(ref field, value);
        }
    } = true;

    /// <summary>Break lines that are longer than the label is wide.</summary>
    public bool Wraps { get; set => Arrange(ref field, value); }

    /// <summary>All digits equally wide, so that running numbers don't tremble.</summary>
    public bool EvenDigits { get; set => Arrange(ref field, value); }

    /// <summary>The smallest and the largest size: the text takes the largest that fits into its rectangle.</summary>
    public Vector2 AutoSize { get; set => Arrange(ref field, value); }

    /// <summary>Write a text with numbers, without garbage; nothing happens if it reads the same.</summary>
    public void Write([InterpolatedStringHandlerArgument("")] ref TextWriter text)
    {
        if (!draft.AsSpan(0, text.Length).SequenceEqual(shown.AsSpan(0, length)))
        {
            ShowDraft(text.Length);
        }
    }

    /// <summary>Room in the draft of the next text.</summary>
    internal Span<char> Room(int from, int count)
    {
        if (draft.Length < from + count)
        {
            Array.Resize(ref draft, Math.Max(from + count, draft.Length * 2));
        }

        return draft.AsSpan(from);
    }

    private void ShowDraft(int count)
    {
        (shown, draft, length, text) = (draft, shown, count, null);
        (isRead, typed) = (false, 1);
        Rearrange();
    }

    private void Arrange<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Rearrange();
        }
    }

    private void Repaint<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            MarkLook();
        }
    }
}
