/*
 * Collects an event's values in one dictionary for each type, plus one free text. The type of the
 * value chooses the overload of Set, and each setter returns the same object, so that calls can be
 * chained.
 */
using Engine;

namespace Game;

/// <summary>What an event tells: at most four texts, four whole numbers and four others.</summary>
public sealed class Params
{
    public const int MostOfAType = 4;

    public Dictionary<string, string> stringVals = [];
    public Dictionary<string, int> intVals = [];
    public Dictionary<string, double> doubleVals = [];
    public string customData = "";

    public static Params New() => new();

    public Params Set(string key, string value) => Set(stringVals, key, value);

    public Params Set(string key, int value) => Set(intVals, key, value);

    /// <summary>
    /// A float lands here too, while an int takes the overload above; a cast thus decides which
    /// limit of four a number counts against.
    /// </summary>
    public Params Set(string key, double value) => Set(doubleVals, key, value);

    public Params CustomString(string data)
    {
        customData = data;
        return this;
    }

    public override string ToString() => string.Join(
        ' ',
        stringVals.Select(pair => $"{pair.Key}={pair.Value}")
            .Concat(intVals.Select(pair => $"{pair.Key}={pair.Value}"))
            .Concat(doubleVals.Select(pair => $"{pair.Key}={pair.Value}")));

    private Params Set<T>(Dictionary<string, T> values, string key, T value)
    {
        // A fifth value is logged and dropped, and the chain goes on without it.
        if (values.Count >= MostOfAType)
        {
            Log.Write("You cannot set more than 4 string values for event parameters.");
            return this;
        }

        values[key] = value;
        return this;
    }
}
