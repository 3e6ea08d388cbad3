namespace Game.Debugging;

/// <summary>Limits the values that the console's editor accepts for a number or enum option.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NumberRangeAttribute(double min, double max) : Attribute
{
    public double Min { get; } = min;

    public double Max { get; } = max;
}
