using System.Numerics;

namespace Engine;

/// <summary>Writes a number into the room for it and says how many letters it took.</summary>
public delegate int NumberWriter(float value, Span<char> room);

/// <summary>Numbers and words that pop up in the world, rise and fade.</summary>
public static class FloatingTexts
{
    /// <summary>How numbers are shortened. Unset, they are rounded.</summary>
    public static NumberWriter? Numbers
    {
        get => Texts.Numbers;
        set => Texts.Numbers = value;
    }

    /// <summary>How many are to be seen.</summary>
    public static int Count => Texts.Count;

    private static FloatingTextList Texts => Host.Current.Drawing.Texts;

    public static void Show(FloatingStyle style, Vector3 at, float value) => Texts.Add(style, at, value);

    public static void Show(FloatingStyle style, Vector3 at, string text = "") => Texts.Add(style, at, text);

    /// <summary>Take all away, when what they belong to is gone.</summary>
    public static void Clear() => Texts.Clear();
}
