/*
 * Appends the pieces of an interpolated string to the label's write buffer, growing it as needed;
 * Label.Write then compares the first Length characters with the current text and swaps the
 * buffers if they differ.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Formats <c>label.Write($"x{count}")</c> directly into the label's buffer, without allocating a string.</summary>
[InterpolatedStringHandler]
public ref struct LabelTextHandler
{
    private readonly Label _label;
    private int _length;

    public LabelTextHandler(int literalLength, int formattedCount, Label label)
    {
        _label = label;
        // Eight characters per value is an estimate: "x{count}" asks for 1 + 8 = 9, and later
        // appends may still grow the buffer.
        _ = label.GetWriteBuffer(0, literalLength + formattedCount * 8);
    }

    internal readonly int Length => _length;

    public void AppendLiteral(string text) => AppendFormatted(text.AsSpan());

    public void AppendFormatted(string? text) => AppendFormatted(text.AsSpan());

    public void AppendFormatted(scoped ReadOnlySpan<char> text)
    {
        text.CopyTo(_label.GetWriteBuffer(_length, text.Length));
        _length += text.Length;
    }

    public void AppendFormatted(object? value) => AppendFormatted(value?.ToString());

    public void AppendFormatted<T>(T value)
        where T : ISpanFormattable =>
        AppendFormatted(value, default);

    public void AppendFormatted<T>(T value, scoped ReadOnlySpan<char> format)
        where T : ISpanFormattable
    {
        int written;
        // Doubles the requested space until the value fits. _length stays put meanwhile, so each
        // retry overwrites the failed one.
        for (int capacity = 32; !value.TryFormat(_label.GetWriteBuffer(_length, capacity), out written, format, null); capacity *= 2)
        {
        }

        _length += written;
    }
}
