using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Takes the parts of <c>label.Write($"x{count}")</c> straight into the label, without making a string.</summary>
[InterpolatedStringHandler]
public ref struct TextWriter
{
    private readonly Label label;
    private int length;

    public TextWriter(int literalLength, int formattedCount, Label label)
    {
        this.label = label;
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

    public void AppendFormatted<T>(T value) => AppendFormatted(value, default);

    public void AppendFormatted<T>(T value, scoped ReadOnlySpan<char> format)
    {
        if (value is not ISpanFormattable)
        {
            AppendFormatted(value?.ToString());
            return;
        }

        // The cast is free for structs: no box is made when the method is called on it directly.
        int written;
        for (int room = 32; !((ISpanFormattable)value).TryFormat(label.Room(length, room), out written, format, null); room *= 2)
        {
        }

        length += written;
    }
}
