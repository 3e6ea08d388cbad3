using System.Numerics;
using Engine;

namespace Game;

/// <summary>A text that stands in the road.</summary>
public static class RoadLabel
{
    /// <summary>Write a number that may change with every hit, without making a string.</summary>
    public static void WriteNumber(this Label label, float value, string sign = "", string shortenedFormat = "0.#")
    {
        Span<char> digits = stackalloc char[24];
        ReadOnlySpan<char> number = digits[..DamageNumbersManager.Write(value, digits, shortenedFormat)];
        label.Write($"{sign}{number}");
    }

    /// <param name="width">A longer text shrinks to it, so that it stays on its thing.</param>
    public static Canvas Create(out Label label, Vector3 place, float size, float tilt = 0, float width = 460)
    {
        label = new Label { Pin = Pin.Center, Size = new Vector2(width, size * 1.4f), FontSize = size, AutoSize = new Vector2(size / 2, size) };
        return new Canvas { InWorld = true, Size = new Vector2(width, size * 1.4f), LocalPosition = place, LocalAngles = new Vector3(tilt, 0, 0), Children = [label] };
    }
}
