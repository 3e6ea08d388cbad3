using System.Numerics;

namespace Engine;

/// <summary>World-space texts, such as damage numbers, that pop up, rise and fade.</summary>
public static class FloatingTexts
{
    /// <summary>Abbreviates numbers. If null, they are rounded to integers.</summary>
    public static FloatingNumberFormatter? Formatter
    {
        get => Texts.Formatter;
        set => Texts.Formatter = value;
    }

    public static int Count => Texts.Count;

    private static FloatingTextList Texts => Host.Current.Renderer.FloatingTexts;

    /// <param name="target">What the number belongs to. Numbers of one moment for the same target are added up.</param>
    public static void Show(FloatingTextStyle style, Vector3 at, float value, object? target = null) => Texts.Add(style, at, value, target);

    public static void Show(FloatingTextStyle style, Vector3 at, ReadOnlySpan<char> text) => Texts.Add(style, at, text);
}
