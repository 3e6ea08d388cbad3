using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The floating texts of a host: plain structs with their letters inside, so that hundreds a second leave no garbage.</summary>
internal sealed class FloatingTextList(Host host)
{
    private const int Most = 300, MostLetters = 24;
    private const float PopSeconds = 0.1f, SettleSeconds = 0.1f, FadeShare = 0.35f;

    private readonly FloatingText[] texts = new FloatingText[Most];
    private int first;

    public NumberWriter? Numbers { get; set; }

    public int Count { get; private set; }

    public void Add(FloatingStyle style, Vector3 at, float value)
    {
        Span<char> letters = stackalloc char[MostLetters];
        int length = Cut(style.Before, letters);
        if (Numbers != null)
        {
            length += Numbers(value, letters[length..]);
        }
        else if (MathF.Round(value).TryFormat(letters[length..], out int written, "0"))
        {
            length += written;
        }

        Add(style, at, letters[..length]);
    }

    public void Add(FloatingStyle style, Vector3 at, string text)
    {
        Span<char> letters = stackalloc char[MostLetters];
        int length = Cut(style.Before, letters);
        length += Cut(text, letters[length..]);
        Add(style, at, letters[..length]);
    }

    public void Clear()
    {
        Array.Clear(texts);
        Count = 0;
    }

    public void Step(float delta)
    {
        // They are in a ring, oldest first; those that live shorter leave gaps until the older ones are gone.
        for (int i = 0; i < Count; i++)
        {
            texts[(first + i) % Most].Age += delta;
        }

        while (Count > 0 && texts[first].IsOver)
        {
            first = (first + 1) % Most;
            Count--;
        }
    }

    public void Draw(WorldPainter painter)
    {
        if (Count == 0)
        {
            return;
        }

        var font = Font.Standard;
        for (int i = 0; i < Count; i++)
        {
            ref readonly var text = ref texts[(first + i) % Most];
            if (!text.IsOver && painter.Sees(text.Position, text.Style.Size * 4))
            {
                Draw(text, font, painter);
            }
        }
    }

    private static void Draw(in FloatingText text, Font font, WorldPainter painter)
    {
        var style = text.Style;
        float share = text.Age / style.Seconds;
        float rise = 1 - (1 - share) * (1 - share);
        float size = style.Size * SizeAt(text.Age, style.Pop);
        var at = text.Position + painter.Right * (text.Stray * rise) + Vector3.UnitY * (style.Rise * rise);
        float alpha = MathF.Min(1, (1 - share) / FadeShare);

        // The camera's own distance decides: in front of what it belongs to, or heads would cover it.
        at -= Vector3.Normalize(at - painter.Eye) * 1.5f;
        Span<char> letters = stackalloc char[MostLetters];
        text.Letters[..text.Length].CopyTo(letters);
        var room = painter.Add(font.Picture, Font.RectanglesFor(text.Length, style.Look), order: 1);
        int used = font.Write(letters[..text.Length], at, painter.Right * size, painter.Up * size, style.Color.Fade(alpha), style.Look, room);
        room[used..].Clear();
    }

    /// <summary>Up beyond its size, then back to it.</summary>
    private static float SizeAt(float age, float pop) =>
        age < PopSeconds ? float.Lerp(0.3f, pop, age / PopSeconds) : float.Lerp(pop, 1, MathF.Min(1, (age - PopSeconds) / SettleSeconds));

    private static int Cut(string text, Span<char> room)
    {
        int length = Math.Min(text.Length, room.Length);
        text.AsSpan(0, length).CopyTo(room);
        return length;
    }

    private void Add(FloatingStyle style, Vector3 at, ReadOnlySpan<char> letters)
    {
        if (Count == Most)
        {
            first = (first + 1) % Most; // the oldest is hardly to be seen any more
            Count--;
        }

        ref var text = ref texts[(first + Count++) % Most];
        text = new()
        {
            Style = style,
            Position = at,
            Length = letters.Length,
            Stray = host.Drawing.Dice.Between(-style.Stray, style.Stray),
        };
        letters.CopyTo(text.Letters);
    }

    private struct FloatingText
    {
        public FloatingStyle Style;
        public Vector3 Position;
        public float Age, Stray;
        public int Length;
        public Letters Letters;

        public readonly bool IsOver => Age >= Style.Seconds;
    }

    [InlineArray(MostLetters)]
    private struct Letters
    {
        private char first;
    }
}
