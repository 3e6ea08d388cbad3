using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The floating texts of a host, stored as structs with inline characters so that showing them never allocates.</summary>
internal sealed class FloatingTextList(Host host)
{
    private const int Capacity = 300, MaxLength = 24;
    private const float PopSeconds = 0.1f, SettleSeconds = 0.1f, FadeFraction = 0.35f;

    private readonly FloatingText[] texts = new FloatingText[Capacity];
    private int first;

    public NumberWriter? Numbers { get; set; }

    public int Count { get; private set; }

    public void Add(FloatingStyle style, Vector3 at, float value)
    {
        Span<char> chars = stackalloc char[MaxLength];
        int length = CopyTruncated(style.Before, chars);
        if (Numbers != null)
        {
            length += Numbers(value, chars[length..]);
        }
        else if (MathF.Round(value).TryFormat(chars[length..], out int written, "0"))
        {
            length += written;
        }

        Add(style, at, chars[..length]);
    }

    public void Add(FloatingStyle style, Vector3 at, string text)
    {
        Span<char> chars = stackalloc char[MaxLength];
        int length = CopyTruncated(style.Before, chars);
        length += CopyTruncated(text, chars[length..]);
        Add(style, at, chars[..length]);
    }

    public void Clear()
    {
        Array.Clear(texts);
        Count = 0;
    }

    public void Step(float delta)
    {
        // Ring buffer, oldest first: an expired text keeps its slot until all older texts have expired too.
        for (int i = 0; i < Count; i++)
        {
            texts[(first + i) % Capacity].Age += delta;
        }

        while (Count > 0 && texts[first].IsOver)
        {
            first = (first + 1) % Capacity;
            Count--;
        }
    }

    public void Draw(WorldPainter renderer)
    {
        if (Count == 0)
        {
            return;
        }

        var font = Font.Standard;
        for (int i = 0; i < Count; i++)
        {
            ref readonly var text = ref texts[(first + i) % Capacity];
            if (!text.IsOver && renderer.Sees(text.Position, text.Style.Size * 4))
            {
                Draw(text, font, renderer);
            }
        }
    }

    private static void Draw(in FloatingText text, Font font, WorldPainter renderer)
    {
        var style = text.Style;
        float progress = text.Age / style.Seconds;
        float rise = 1 - (1 - progress) * (1 - progress);
        float size = style.Size * ScaleAt(text.Age, style.Pop);
        var at = text.Position + renderer.Right * (text.Drift * rise) + Vector3.UnitY * (style.Rise * rise);
        float alpha = MathF.Min(1, (1 - progress) / FadeFraction);

        // Move the text towards the camera, or the characters' heads would hide it.
        at -= Vector3.Normalize(at - renderer.Eye) * 1.5f;
        Span<char> chars = stackalloc char[MaxLength];
        text.Chars[..text.Length].CopyTo(chars);
        var destination = renderer.Add(font.Picture, Font.RectanglesFor(text.Length, style.Look), order: 1);
        int used = font.Write(chars[..text.Length], at, renderer.Right * size, renderer.Up * size, style.Color.Fade(alpha), style.Look, destination);
        destination[used..].Clear();
    }

    /// <summary>Overshoots to the pop scale, then settles at 1.</summary>
    private static float ScaleAt(float age, float pop) =>
        age < PopSeconds ? float.Lerp(0.3f, pop, age / PopSeconds) : float.Lerp(pop, 1, MathF.Min(1, (age - PopSeconds) / SettleSeconds));

    private static int CopyTruncated(string text, Span<char> destination)
    {
        int length = Math.Min(text.Length, destination.Length);
        text.AsSpan(0, length).CopyTo(destination);
        return length;
    }

    private void Add(FloatingStyle style, Vector3 at, ReadOnlySpan<char> chars)
    {
        if (Count == Capacity)
        {
            first = (first + 1) % Capacity; // full: drop the oldest text, which has almost faded
            Count--;
        }

        ref var text = ref texts[(first + Count++) % Capacity];
        text = new()
        {
            Style = style,
            Position = at,
            Length = chars.Length,
            Drift = host.Drawing.Dice.Between(-style.Stray, style.Stray),
        };
        chars.CopyTo(text.Chars);
    }

    private struct FloatingText
    {
        public FloatingStyle Style;
        public Vector3 Position;
        public float Age, Drift;
        public int Length;
        public Chars Chars;

        public readonly bool IsOver => Age >= Style.Seconds;
    }

    [InlineArray(MaxLength)]
    private struct Chars
    {
        private char first;
    }
}
