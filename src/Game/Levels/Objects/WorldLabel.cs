using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Helpers for world-space text labels.</summary>
public static class WorldLabel
{
    /// <summary>Writes a number without allocating, for labels that change on every hit.</summary>
    public static void WriteNumber(this Label label, float value, string shortenedFormat = "0.#", string prefix = "")
    {
        Span<char> digits = stackalloc char[24];
        ReadOnlySpan<char> number = digits[..CompactNumber.Format(value, digits, shortenedFormat)];
        label.Write($"{prefix}{number}");
    }

    /// <param name="width">Maximum width; longer text shrinks to fit.</param>
    public static Canvas Create(out Label label, Vector3 position, float size, float tilt = 0, float width = 460)
    {
        label = new Label { Anchor = Anchor.Center, Size = new Vector2(width, size * 1.4f), FontSize = size, AutoSize = new Vector2(size / 2, size) };
        return new Canvas
        {
            IsWorldSpace = true,
            YieldsToNearer = true,
            Size = new Vector2(width, size * 1.4f),
            LocalPosition = position,
            LocalAngles = new Vector3(tilt, 0, 0),
            Children = [label],
        };
    }
}
