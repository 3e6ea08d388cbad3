using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A UI text element with rich text tags for styles and inline icons.</summary>
public partial class Label : Element
{
    private string? _text = "";
    /// <summary>Enough for a number, so that a counter never allocates.</summary>
    private const int InitialCapacity = 24;

    private char[] _characters = new char[InitialCapacity];
    private char[] _writeBuffer = new char[InitialCapacity];
    private int _length;

    public string Text
    {
        get => _text ??= new string(_characters, 0, _length);
        set
        {
            if (!_characters.AsSpan(0, _length).SequenceEqual(value))
            {
                value.CopyTo(GetWriteBuffer(0, value.Length));
                CommitWriteBuffer(value.Length);
                _text = value;
            }
        }
    }

    /// <summary>Null uses <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set => SetAndLayOut(ref field, value); }

    /// <summary>The em size in canvas units.</summary>
    public float FontSize { get; set => SetAndLayOut(ref field, value); } = 40;

    /// <summary>Extra space between letters, in ems.</summary>
    public float Spacing { get; set => SetAndLayOut(ref field, value); }

    public Color Color { get; set => SetAndRepaint(ref field, value); } = Color.White;

    public TextStyle TextStyle { get; set => SetAndLayOut(ref field, value); } = TextStyle.Outlined;

    /// <summary>The alignment within the label's rectangle: one of the nine point anchors.</summary>
    public Anchor Align { get; set => SetAndLayOut(ref field, value); } = Anchor.Center;

    /// <summary>Enables rich text tags. Turn off for text entered by players.</summary>
    public bool RichText
    {
        get;
        set
        {
            _isParsed &= field == value;
            SetAndLayOut(ref field, value);
        }
    } = true;

    /// <summary>Draws small letters as capitals; <see cref="Text"/> stays as written.</summary>
    public bool AllCaps
    {
        get;
        set
        {
            _isParsed &= field == value;
            SetAndLayOut(ref field, value);
        }
    }

    /// <summary>Wraps lines at the label's width.</summary>
    public bool WordWrap { get; set => SetAndLayOut(ref field, value); }

    /// <summary>Makes wrapped lines about equally long, so that no word is left alone on the last one.</summary>
    public bool BalancesLines { get; init; }

    /// <summary>Gives all digits the same width, so that changing numbers don't jitter.</summary>
    public bool TabularDigits { get; set => SetAndLayOut(ref field, value); }

    /// <summary>The minimum (X) and maximum (Y) font size; the largest that fits is used. Zero disables auto-sizing.</summary>
    public Vector2 AutoSize { get; set => SetAndLayOut(ref field, value); }

    /// <summary>Sets the text from an interpolated string without allocating. Does nothing if the text is unchanged.</summary>
    public void Write([InterpolatedStringHandlerArgument("")] ref LabelTextHandler text)
    {
        if (!_writeBuffer.AsSpan(0, text.Length).SequenceEqual(_characters.AsSpan(0, _length)))
        {
            CommitWriteBuffer(text.Length);
            GetWriteBuffer(0, _characters.Length); // so that no later text of this length allocates
        }
    }

    /// <summary>Returns space for at least <paramref name="count"/> characters in the buffer for the next text.</summary>
    internal Span<char> GetWriteBuffer(int from, int count)
    {
        if (_writeBuffer.Length < from + count)
        {
            Array.Resize(ref _writeBuffer, Math.Max(from + count, _writeBuffer.Length * 2));
        }

        return _writeBuffer.AsSpan(from);
    }

    private void CommitWriteBuffer(int count)
    {
        (_characters, _writeBuffer, _length, _text) = (_writeBuffer, _characters, count, null);
        _isParsed = false;
        _typedFraction = 1;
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
            InvalidateGeometry();
        }
    }
}
