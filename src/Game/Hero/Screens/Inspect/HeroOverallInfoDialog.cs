/*
 * Lists the summed stats of the worn items in two blocks and those of the active set in a third.
 * Stats named in HeroStatsLabel.Stats count as base stats, and the remaining ones as rarity
 * bonuses.
 */
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Everything that the worn rarity items and the active set give.</summary>
public sealed class HeroOverallInfoDialog() : StatsOverviewDialog("HERO STATS", "-")
{
    /// <summary>Smaller sums are rounding left over from taking items off.</summary>
    private const float MinValue = 0.0001f;

    protected override IEnumerable<(string Title, List<string> Lines)> GetBlocks()
    {
        var isBaseStat = HeroManager.Instance.ItemV2StatsController.GetAllStatModifications()
            .Where(static stat => stat.Value > MinValue).ToLookup(static stat => HeroStatsLabel.Stats.Contains(stat.StatType));
        // A lookup returns an empty sequence for a missing key, so the block is still listed, just
        // without lines.
        yield return ("BASE STATS", Describe(isBaseStat[true]));
        yield return ("RARITY BONUSES", Describe(isBaseStat[false]));
        yield return ("SET BONUS", Describe(HeroManager.Instance.ItemSetStatsController.GetAllStatModifications()));
    }

    /// <summary>
    /// Ordinal order by the stat type's name keeps the lines in the same order under any culture.
    /// </summary>
    private static List<string> Describe(IEnumerable<StatModification> stats) =>
    [
        .. stats.OrderBy(static stat => stat.StatType.ToString(), StringComparer.Ordinal)
            .Select(static stat => StatsDisplayConfig.Current.GetStatText(stat.StatType, stat.Value, useColor: true)),
    ];
}
