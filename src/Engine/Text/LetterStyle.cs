using System.Numerics;

namespace Engine;

/// <summary>How one letter differs from its text. It belongs to the place in the text and outlives every new layout.</summary>
public sealed class LetterStyle
{
    private readonly Action changed;

    internal LetterStyle(Action changed) => this.changed = changed;

    /// <summary>Multiplied with the letter's own colour.</summary>
    public Color Color { get; set => Set(ref field, value); } = Color.White;

    public float Alpha { get; set => Set(ref field, value); } = 1;

    public Vector2 Offset { get; set => Set(ref field, value); }

    /// <summary>Degrees about the letter's middle, counter-clockwise.</summary>
    public float Angle { get; set => Set(ref field, value); }

    public float Scale { get; set => Set(ref field, value); } = 1;

    private void Set<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (!field.Equals(value))
        {
            field = value;
            changed();
        }
    }
}
