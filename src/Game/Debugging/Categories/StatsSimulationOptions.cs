/*
 * Debug options that write the player's stats and rating to the log. LogAllStats writes one entry
 * for each stat, in which Describe adds the value from each source, and closes with a note on how
 * to read the numbers.
 */
using System.Globalization;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Debugging;

public sealed class StatsSimulationOptions() : VaskOptions("Stats", OptionPriority.InfrequentSortPriority)
{
    private const string Note =
        "-Shown numbers are not cumulative, its the calculation of base stat and upgrade source type.\n" +
        "-All flags shows the calculation as base player stat if exist x upgrade value except add warrior, warrior upgrade and income, they are additive.\n" +
        "-Some stats starts at 1 since they directly multiplied (Damage, FireRate, Range).\n" +
        "-Some stats starts at 1 since we didn't think things would come this far (Add warrior/upgrade for card/ability).\n";

    public void LogAllStats()
    {
        VaskLogger.Log("All Stats:\n", LogCategoryType.Data);
        foreach (var stat in Enum.GetValues<StatType>())
        {
            // The index is the flag's place in the list, not its value, and serves only to pick a
            // colour.
            var values = Enum.GetValues<StatSourceFlag>().Select((flag, index) => Describe(stat, flag, index));
            VaskLogger.Log($"-{stat.ToString().White().Bold()}: \n{string.Concat(values)}", LogCategoryType.Data);
        }

        VaskLogger.Log(Note.VaskLogColor(LogCategoryType.Data), LogCategoryType.Data);
    }

    public void LogPlayerRating() => PlayerRatingCalculator.Instance.LogPlayerRating();

    /// <summary>The sources borrow the colours of the log categories, to tell them apart.</summary>
    private static string Describe(StatType stat, StatSourceFlag flag, int index)
    {
        // Starts two categories in and wraps round at the end, so the index never runs out of
        // colours: with 10 categories, index 0 gives 2 and index 8 gives 0. The cast counts on
        // categories numbered from 0 without gaps.
        var color = (LogCategoryType)((index + 2) % Enum.GetValues<LogCategoryType>().Length);
        // The invariant culture keeps the decimal point the same on each device; at most three
        // decimals are shown, so 1.5 stays 1.5 and 2 has none.
        return string.Create(CultureInfo.InvariantCulture, $"{flag.ToString().VaskLogColor(color)}: {StatsCalculator.Instance.GetStat(stat, flag):0.###} | ");
    }
}
