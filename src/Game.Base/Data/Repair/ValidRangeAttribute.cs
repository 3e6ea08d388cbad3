namespace Game.Data;

/// <summary>
/// The possible values of a saved or remote number, or of each number in a list or dictionary. Both ends are inclusive.
/// Without this attribute a number must be finite and not negative, unless its initializer is negative, and an enum's must have a name.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ValidRangeAttribute(double min, double max = double.MaxValue) : Attribute
{
    public double Min { get; } = min;

    public double Max { get; } = max;
}
