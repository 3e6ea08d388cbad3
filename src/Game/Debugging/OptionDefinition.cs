using System.Globalization;

namespace Game.Debugging;

/// <summary>One row of the console: a button if <see cref="Invoke"/> is set, otherwise a value.</summary>
public sealed class OptionDefinition(string name, string category, int sortPriority)
{
    public string Name => name;

    public string Category => category;

    public int SortPriority => sortPriority;

    public Action? Invoke { get; init; }

    public Func<object?>? Getter { get; init; }

    /// <summary>Null for a read-only value.</summary>
    public Action<object>? Setter { get; init; }

    public NumberRangeAttribute? Range { get; init; }

    public string ValueText => Convert.ToString(Getter!(), CultureInfo.InvariantCulture) ?? "";

    /// <summary>Moves to a neighbouring enum member, or changes a whole number by 1 and any other by 0.1.</summary>
    public void Step(int direction)
    {
        object value = Getter!()!;
        if (value is Enum)
        {
            var members = Enum.GetValues(value.GetType()).Cast<object>().Where(member => Clamp(ToNumber(member)) == ToNumber(member)).Distinct().ToList();
            Setter!(members[(Math.Max(0, members.IndexOf(value)) + direction + members.Count) % members.Count]);
        }
        else
        {
            SetNumber(Math.Round(ToNumber(value) + direction * (value is float or double ? 0.1 : 1), 4));
        }
    }

    /// <summary>Ignores text that is not a number, unless the option itself is a text.</summary>
    public void SetText(string text)
    {
        if (Getter!() is string or null)
        {
            Setter!(text);
        }
        else if (double.TryParse(text, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number))
        {
            SetNumber(number);
        }
    }

    private static double ToNumber(object value) => Convert.ToDouble(value, CultureInfo.InvariantCulture);

    private double Clamp(double number) => Math.Clamp(number, Range?.Min ?? int.MinValue, Range?.Max ?? int.MaxValue);

    private void SetNumber(double number) => Setter!(Convert.ChangeType(Clamp(number), Getter!()!.GetType(), CultureInfo.InvariantCulture));
}
