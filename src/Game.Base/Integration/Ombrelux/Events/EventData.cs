/*
 * Carries one analytics event as flat public fields, with its parameters spread over numbered key
 * and value slots, four each for strings, ints and doubles. Ombrelux fills the level fields, then
 * SetParameters copies a Params object into the slots in the order its dictionaries enumerate.
 * Slots without a parameter keep a null key and a default value.
 */
namespace Game.Integration;

/// <summary>The wire format of an analytics event.</summary>
public sealed class EventData : SessionRecord
{
    public string type = "";
    public int level;
    public string level_id = "";

    /// <summary>Milliseconds.</summary>
    public long level_time;
    public float ltv;
    public string? key_string1, key_string2, key_string3, key_string4;
    public string? value_string1, value_string2, value_string3, value_string4;
    public string? key_int1, key_int2, key_int3, key_int4;
    public int value_int1, value_int2, value_int3, value_int4;
    public string? key_double1, key_double2, key_double3, key_double4;
    public double value_double1, value_double2, value_double3, value_double4;
    public string custom_data = "";

    public void SetParameters(Params parameters)
    {
        using IEnumerator<KeyValuePair<string, string>> texts = parameters.stringVals.GetEnumerator();
        // The enumerator is held as an interface and so is boxed, which lets each call resume
        // where the last one stopped.
        AssignNext(texts, ref key_string1, ref value_string1!);
        AssignNext(texts, ref key_string2, ref value_string2!);
        AssignNext(texts, ref key_string3, ref value_string3!);
        AssignNext(texts, ref key_string4, ref value_string4!);
        using IEnumerator<KeyValuePair<string, int>> numbers = parameters.intVals.GetEnumerator();
        AssignNext(numbers, ref key_int1, ref value_int1);
        AssignNext(numbers, ref key_int2, ref value_int2);
        AssignNext(numbers, ref key_int3, ref value_int3);
        AssignNext(numbers, ref key_int4, ref value_int4);
        using IEnumerator<KeyValuePair<string, double>> amounts = parameters.doubleVals.GetEnumerator();
        AssignNext(amounts, ref key_double1, ref value_double1);
        AssignNext(amounts, ref key_double2, ref value_double2);
        AssignNext(amounts, ref key_double3, ref value_double3);
        AssignNext(amounts, ref key_double4, ref value_double4);
        custom_data = parameters.customData;
    }

    /// <summary>
    /// Takes the next entry, or leaves key and value untouched once the entries run out. Two ints
    /// a=5 and b=7 fill slots 1 and 2; key_int3 stays null and value_int3 stays 0.
    /// </summary>
    private static void AssignNext<T>(IEnumerator<KeyValuePair<string, T>> values, ref string? key, ref T value)
    {
        if (values.MoveNext())
        {
            (key, value) = values.Current;
        }
    }
}
