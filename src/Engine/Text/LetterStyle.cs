using System.Numerics;

namespace Engine;

/// <summary>Style overrides for one letter. They are tied to the letter's index and persist when the text changes.</summary>
public sealed class LetterStyle
{
    private readonly Action _changed;

    internal LetterStyle(Action changed) => _changed = changed;

    /// <summary>Multiplied with the letter's colour.</summary>
    public Color Color { get; set => Set(ref field, value); } = Color.White;

    public float Alpha { get; set => Set(ref field, value); } = 1;

    public Vector2 Offset { get; set => Set(ref field, value); }

    /// <summary>Euler angles in degrees, about the letter's centre.</summary>
    public Vector3 Angles { get; set => Set(ref field, value); }

    public Vector2 Scale { get; set => Set(ref field, value); } = Vector2.One;

    internal void Apply(ref Letter letter)
    {
        var center = letter.Center;
        var rotation = Angles == default ? Quaternion.Identity : Engine.Angles.ToRotation(Angles);
        letter.BottomLeft = Move(letter.BottomLeft);
        letter.TopLeft = Move(letter.TopLeft);
        letter.TopRight = Move(letter.TopRight);
        letter.BottomRight = Move(letter.BottomRight);

        Vector2 Move(Vector2 corner)
        {
            var rotated = Vector3.Transform(new Vector3((corner - center) * Scale, 0), rotation);
            return center + Offset + new Vector2(rotated.X, rotated.Y);
        }
    }

    private void Set<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (!field.Equals(value))
        {
            field = value;
            _changed();
        }
    }
}
