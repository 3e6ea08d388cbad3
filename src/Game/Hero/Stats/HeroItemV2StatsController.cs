/*
 * Turns an equipped item and its quality into stat changes and adds or removes them in the summed
 * totals. ApplyStats and RevertStats both read GetStats, so they undo each other for an equal
 * pair.
 */
using Game.Data;

namespace Game.Hero;

/// <summary>The stats of the equipped mergeable items.</summary>
public sealed class HeroItemV2StatsController(HeroItemV2PersistentData data) : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemV2;

    public override List<StatModification> StatModifications => data.StatModifications;

    /// <summary>The item's own stat at its quality, and the bonuses of all qualities that it has reached.</summary>
    public static IEnumerable<StatModification> GetStats(ItemQualityPair pair)
    {
        for (var quality = RarityQuality.Common; quality <= pair.Quality; quality++)
        {
            if (pair.Item.TryGetStatModification(quality, out var reached))
            {
                yield return reached.RarityStatModification;
            }
        }

        // Base values do not add up over the qualities: two steps above Common, the loop gives up
        // to three bonuses, but only that quality's own base value follows.
        if (pair.Item.TryGetStatModification(pair.Quality, out var own))
        {
            yield return new() { StatType = pair.Item.BaseStatType, Value = own.BaseStatValue };
        }
    }

    public void ApplyStats(ItemQualityPair pair)
    {
        foreach (var stat in GetStats(pair))
        {
            IncreaseStat(stat.Value, stat.StatType);
        }
    }

    /// <summary>
    /// Takes the pair as it was applied; a changed quality would remove different amounts.
    /// </summary>
    public void RevertStats(ItemQualityPair pair)
    {
        foreach (var stat in GetStats(pair))
        {
            DecreaseStat(stat.Value, stat.StatType);
        }
    }
}
