using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A UI text element with rich text tags for styles and inline icons.</summary>
public partial class Label : Element
{
    private string? text = "";
    private char[] characters = [], writeBuffer = [];
    private int length;

    public string Text
    {
        get => text ??= new string(characters, 0, length);
        set
        {
            if (!characters.AsSpan(0, length).SequenceEqual(value))
            {
                value.CopyTo(Room(0, value.Length));
                CommitWriteBuffer(value.Length);
                text = value;
            }
        }
    }

    /// <summary>Null uses <see cref="Font.Standard"/>.</summary>
    public Font? Font { get; set => SetAndLayOut(ref field, value); }

    /// <summary>The em size in canvas units.</summary>
    public float FontSize { get; set => SetAndLayOut(ref field, value); } = 40;

    /// <summary>Extra space between letters, in ems.</summary>
    public float Spacing { get; set => SetAndLayOut(ref field, value); }

    public Color Color { get; set => SetAndRepaint(ref field, value); } = Color.White;

    public TextLook Look { get; set => SetAndLayOut(ref field, value); } = TextLook.Outlined;

    /// <summary>The alignment within the label's rectangle: one of the nine point anchors.</summary>
    public Pin Align { get; set => SetAndLayOut(ref field, value); } = Pin.Center;

    /// <summary>Enables rich text tags. Turn off for text entered by players.</summary>
    public bool Tags
    {
        get;
        set
        {
            isParsed &= field == value;
            SetAndLayOut(ref field, value);
        }
    } = true;

    /// <summary>Wraps lines at the label's width.</summary>
    public bool Wraps { get; set => SetAndLayOut(ref field, value); }

    /// <summary>Gives all digits the same width, so that changing numbers don't jitter.</summary>
    public bool EvenDigits { get; set => SetAndLayOut(ref field, value); }

    /// <summary>The minimum (X) and maximum (Y) font size; the largest that fits is used. Zero disables auto-sizing.</summary>
    public Vector2 AutoSize { get; set => SetAndLayOut(ref field, value); }

    /// <summary>Sets the text from an interpolated string without allocating. Does nothing if the text is unchanged.</summary>
    public void Write([InterpolatedStringHandlerArgument("")] ref TextWriter text)
    {
        if (!writeBuffer.AsSpan(0, text.Length).SequenceEqual(characters.AsSpan(0, length)))
        {
            CommitWriteBuffer(text.Length);
        }
    }

    /// <summary>Returns space for at least <paramref name="count"/> characters in the buffer for the next text.</summary>
    internal Span<char> Room(int from, int count)
    {
        if (writeBuffer.Length < from + count)
        {
            Array.Resize(ref writeBuffer, Math.Max(from + count, writeBuffer.Length * 2));
        }

        return writeBuffer.AsSpan(from);
    }

    private void CommitWriteBuffer(int count)
    {
        (characters, writeBuffer, length, text) = (writeBuffer, characters, count, null);
        (isParsed, typedFraction) = (false, 1);
        InvalidateText();
    }

    private void SetAndLayOut<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            InvalidateText();
        }
    }

    private void SetAndRepaint<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            MarkLook();
        }
    }
}
