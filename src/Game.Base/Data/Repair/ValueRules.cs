using System.Collections;
using System.Numerics;
using System.Reflection;

namespace Game.Data;

/// <summary>Decides which single values are possible in saved and remote fields.</summary>
internal static class ValueRules
{
    /// <summary>The default limit of an int, which leaves room to add to it without an overflow.</summary>
    public const int MaxInt = 2_000_000_000;

    /// <summary>Leaves room to add any cooldown or season length to a date.</summary>
    private const int MaxYear = 9000;

    /// <param name="field">The field that holds the value, directly or in a collection.</param>
    public static bool IsPossible(object value, FieldInfo field) => value switch
    {
        int or long or float or double => value.Equals(Clamp(value, field)),
        Enum member => Enum.IsDefined(member.GetType(), member) || member.GetType().IsDefined(typeof(FlagsAttribute))
            || (field.IsDefined(typeof(ValidRangeAttribute)) && IsPossible(Convert.ToInt32(member), field)),
        DateTime date => date.Year <= MaxYear,
        Vector2 vector => float.IsFinite(vector.LengthSquared()),
        Vector3 vector => float.IsFinite(vector.LengthSquared()),
        "" or ICollection { Count: 0 } => value.GetType() != field.FieldType || !field.IsDefined(typeof(NotEmptyAttribute)),
        _ => true,
    };

    /// <returns>The nearest possible number, or null for NaN and for values that are not numbers.</returns>
    public static object? Clamp(object value, FieldInfo field)
    {
        if (value is not (int or long or float or double) || Convert.ToDouble(value) is var number && double.IsNaN(number))
        {
            return null;
        }

        var range = field.IsDefined(typeof(ValidRangeAttribute)) ? field.GetCustomAttribute<ValidRangeAttribute>() : null;
        double min = range?.Min ?? (number < 0 ? DefaultMin(field) : 0);
        double max = range is { Max: < double.MaxValue } ? range.Max : value is int ? MaxInt : double.MaxValue;
        return value switch
        {
            float single => Math.Clamp(single, (float)Math.Max(min, float.MinValue), (float)Math.Min(max, float.MaxValue)),
            _ when number >= min && number <= max => value,
            _ => Convert.ChangeType(Math.Clamp(number, min, max), value.GetType()),
        };
    }

    /// <summary>The field's value in a new instance of its class.</summary>
    public static object? InitialValue(FieldInfo field) =>
        field.ReflectedType!.GetConstructor(Type.EmptyTypes) is { } constructor ? field.GetValue(constructor.Invoke(null)) : null;

    private static double DefaultMin(FieldInfo field) =>
        InitialValue(field) is (int or long or float or double) and var initial ? Math.Min(0, Convert.ToDouble(initial)) : 0;
}
