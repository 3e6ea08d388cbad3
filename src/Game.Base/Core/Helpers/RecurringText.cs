using System.Runtime.CompilerServices;

namespace Game.Core;

/// <summary>Keeps the texts that screens write again and again, such as prices and icon tags, so that showing them again allocates nothing.</summary>
/// <remarks>Counters that run through many values use <see cref="Engine.Label.Write"/> instead.</remarks>
public static class RecurringText
{
    private const int MaxTexts = 4000;

    [ThreadStatic]
    private static HashSet<string>? _texts;

    /// <summary>Returns the text as a string, the same one as last time.</summary>
    public static string Of(ref DefaultInterpolatedStringHandler text)
    {
        var texts = _texts ??= [];
        if (!texts.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text.Text, out string? known))
        {
            if (texts.Count == MaxTexts)
            {
                texts.Clear();
            }

            texts.Add(known = text.Text.ToString());
        }

        text.Clear();
        return known;
    }
}
