/*
 * Collects an interpolated string for a label: the compiler calls the constructor, then one append
 * per literal or hole in order, each writing at the current length into the span that Room
 * returns.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Formats <c>label.Write($"x{count}")</c> directly into the label's buffer, without allocating a string.</summary>
[InterpolatedStringHandler]
public ref struct TextWriter
{
    private readonly Label label;
    private int length;

    public TextWriter(int literalLength, int formattedCount, Label label)
    {
        this.label = label;
        // Only an estimate, at 8 characters per hole, as each append asks for its own room.
        _ = label.Room(0, literalLength + formattedCount * 8);
    }

    internal readonly int Length => length;

    public void AppendLiteral(string text) => AppendFormatted(text.AsSpan());

    public void AppendFormatted(string? text) => AppendFormatted(text.AsSpan());

    public void AppendFormatted(scoped ReadOnlySpan<char> text)
    {
        text.CopyTo(label.Room(length, text.Length));
        length += text.Length;
    }

    public void AppendFormatted(object? value) => AppendFormatted(value?.ToString());

    public void AppendFormatted<T>(T value)
        where T : ISpanFormattable =>
        AppendFormatted(value, default);

    public void AppendFormatted<T>(T value, scoped ReadOnlySpan<char> format)
        where T : ISpanFormattable
    {
        int written;
        // TryFormat returns false if the span is too short, so the request doubles, 32, 64, 128,
        // until the text fits; length moves only then, so retries start at the same place.
        for (int capacity = 32; !value.TryFormat(label.Room(length, capacity), out written, format, null); capacity *= 2)
        {
        }

        length += written;
    }
}
