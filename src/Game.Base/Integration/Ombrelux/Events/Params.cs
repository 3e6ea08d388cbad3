/*
 * Collects event parameters through chained calls, one dictionary per value type, for EventData to
 * copy into its slots. The public Set overloads all go through the private generic one, which
 * enforces the limit.
 */
using System.Globalization;
using Engine;

namespace Game.Integration;

/// <summary>Analytics event parameters: at most four strings, four ints and four doubles.</summary>
public sealed class Params
{
    public const int MaxValuesPerType = 4;

    public Dictionary<string, string> stringVals = [];
    public Dictionary<string, int> intVals = [];
    public Dictionary<string, double> doubleVals = [];
    public string customData = "";

    public static Params New() => new();

    public Params Set(string key, string value) => Set(stringVals, key, value);

    public Params Set(string key, int value) => Set(intVals, key, value);

    /// <summary>
    /// Also takes float arguments, which convert to double; an int argument picks the int overload
    /// and counts against that limit instead.
    /// </summary>
    public Params Set(string key, double value) => Set(doubleVals, key, value);

    public Params CustomString(string data)
    {
        customData = data;
        return this;
    }

    /// <summary>Returns all parameters as text: strings first, then ints, then doubles.</summary>
    public IEnumerable<(string Key, string Value)> Entries() =>
    [
        .. stringVals.Select(static pair => (pair.Key, pair.Value)),
        .. intVals.Select(static pair => (pair.Key, pair.Value.ToString(CultureInfo.InvariantCulture))),
        .. doubleVals.Select(static pair => (pair.Key, pair.Value.ToString(CultureInfo.InvariantCulture))),
    ];

    public override string ToString() => string.Join(' ', Entries().Select(static entry => $"{entry.Key}={entry.Value}"));

    private Params Set<T>(Dictionary<string, T> values, string key, T value)
    {
        // Once a dictionary is full, a call is logged and ignored, even for a key already present.
        // Below the limit, a repeated key replaces the earlier value.
        if (values.Count >= MaxValuesPerType)
        {
            Log.Write("You cannot set more than 4 string values for event parameters.");
            return this;
        }

        values[key] = value;
        return this;
    }
}
