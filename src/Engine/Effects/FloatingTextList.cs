using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The floating texts of a host, stored as structs with inline characters so that showing them never allocates.</summary>
internal sealed class FloatingTextList(Host host)
{
    private const int Capacity = 300, MaxLength = 24, MaxLines = 3;
    /// <summary>As long as this, further hits on a target add to its newest number.</summary>
    private const float MomentSeconds = 0.3f;

    private const float PopSeconds = 0.1f, SettleSeconds = 0.1f, FadeFraction = 0.35f, LineHeight = 1.15f;

    private readonly FloatingText[] _texts = new FloatingText[Capacity];
    private int _first;

    public FloatingNumberFormatter? Formatter { get; set; }

    public int Count { get; private set; }

    public void Add(FloatingTextStyle style, Vector3 at, float value, object? target)
    {
        int identity = target == null ? 0 : RuntimeHelpers.GetHashCode(target);
        ref var text = ref FindNumberOf(identity, style) is { } index ? ref _texts[index] : ref Append(style, at);
        text.Target = identity;
        text.Value = (text.Value ?? 0) + value;
        Span<char> chars = text.Chars;
        if (Formatter != null)
        {
            text.Length = Formatter(text.Value.Value, chars);
        }
        else
        {
            MathF.Round(text.Value.Value).TryFormat(chars, out text.Length, "0");
        }
    }

    public void Add(FloatingTextStyle style, Vector3 at, ReadOnlySpan<char> words)
    {
        ref var text = ref Append(style, at);
        text.Length = Math.Min(words.Length, MaxLength);
        words[..text.Length].CopyTo(text.Chars);
    }

    public void Step(float delta)
    {
        // Ring buffer, oldest first: an expired text keeps its slot until all older texts have expired too.
        for (int i = 0; i < Count; i++)
        {
            _texts[(_first + i) % Capacity].Age += delta;
        }

        while (Count > 0 && _texts[_first].IsOver)
        {
            _first = (_first + 1) % Capacity;
            Count--;
        }
    }

    /// <param name="texts">Where another text stands, a text moves up, or waits until there is room.</param>
    public void Draw(WorldRenderer renderer, TextSpace texts)
    {
        if (Count == 0)
        {
            return;
        }

        var font = Font.Default;
        for (int i = 0; i < Count; i++)
        {
            ref var text = ref _texts[(_first + i) % Capacity];
            if (!text.IsOver && renderer.Frustum.Intersects(text.Position, text.Style.Size * 4))
            {
                Draw(ref text, font, renderer, texts);
            }
        }
    }

    private static void Draw(ref FloatingText text, Font font, WorldRenderer renderer, TextSpace texts)
    {
        var style = text.Style;
        float progress = text.Age / style.Seconds;
        float rise = 1 - (1 - progress) * (1 - progress);
        float size = style.Size * ScaleAt(text.Age, style.PopScale);
        var at = text.Position + renderer.Right * (text.Drift * rise) + Vector3.UnitY * (style.Rise * rise);
        float alpha = MathF.Min(1, (1 - progress) / FadeFraction);

        // Move the text towards the camera, or the characters' heads would hide it.
        at -= Vector3.Normalize(at - renderer.CameraPosition) * 1.5f;
        Span<char> chars = stackalloc char[MaxLength];
        text.Chars[..text.Length].CopyTo(chars);
        float halfWidth = font.Measure(chars[..text.Length]) * style.Size / 2;
        if (!TryFindRoom(ref text, ref at, halfWidth, renderer, texts))
        {
            return;
        }

        var destination = renderer.Add(font.Texture, Font.MaxQuadCount(text.Length, style.TextStyle), order: 1);
        int used = font.Write(chars[..text.Length], at, renderer.Right * size, renderer.Up * size, style.Color.Fade(alpha), style.TextStyle, destination);
        destination[used..].Clear();
    }

    private static bool TryFindRoom(ref FloatingText text, ref Vector3 at, float halfWidth, WorldRenderer renderer, TextSpace texts)
    {
        float size = text.Style.Size;
        var halfSize = renderer.Right * halfWidth + renderer.Up * (size * 0.7f); // half a line of space around it
        for (int i = 0; i < MaxLines; i++)
        {
            int line = (text.Line + i) % MaxLines; // its old line first, or it would jump
            var center = at + renderer.Up * (line * size * LineHeight);
            if (texts.TryTake(Rect.FromMinMax(texts.Project(center - halfSize), texts.Project(center + halfSize))))
            {
                (text.Line, at) = (line, center);
                return true;
            }
        }

        return false;
    }

    /// <summary>Overshoots to the pop scale, then settles at 1.</summary>
    private static float ScaleAt(float age, float pop) =>
        age < PopSeconds ? float.Lerp(0.3f, pop, age / PopSeconds) : float.Lerp(pop, 1, MathF.Min(1, (age - PopSeconds) / SettleSeconds));

    private int? FindNumberOf(int target, FloatingTextStyle style)
    {
        for (int i = 0; target != 0 && i < Count; i++)
        {
            int index = (_first + i) % Capacity;
            ref readonly var text = ref _texts[index];
            if (text.Target == target && text.Style == style && text.Age < MomentSeconds)
            {
                return index;
            }
        }

        return null;
    }

    private ref FloatingText Append(FloatingTextStyle style, Vector3 at)
    {
        if (Count == Capacity)
        {
            _first = (_first + 1) % Capacity; // full: drop the oldest text, which has almost faded
            Count--;
        }

        ref var text = ref _texts[(_first + Count++) % Capacity];
        text = new() { Style = style, Position = at, Drift = host.Renderer.Rng.Range(-style.Drift, style.Drift) };
        return ref text;
    }

    private struct FloatingText
    {
        public FloatingTextStyle Style;
        public Vector3 Position;
        public int Target; // the object's identity instead of a reference, which would keep its level in memory; 0 for none
        public float Age, Drift;
        public float? Value; // null for words
        public int Length, Line;
        public Chars Chars;

        public readonly bool IsOver => Age >= Style.Seconds;
    }

    [InlineArray(MaxLength)]
    private struct Chars
    {
        private char _first;
    }
}
