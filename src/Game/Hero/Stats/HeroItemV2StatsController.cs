using Game.Data;

namespace Game.Hero;

/// <summary>The stats of the equipped mergeable items.</summary>
public sealed class HeroItemV2StatsController(HeroItemV2PersistentData data) : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemV2;

    public override List<StatModification> StatModifications => data.StatModifications;

    public void ApplyStats(ItemQualityPair pair) => Add(pair, 1);

    public void RevertStats(ItemQualityPair pair) => Add(pair, -1);

    private void Add(ItemQualityPair pair, int sign)
    {
        for (var quality = RarityQuality.Common; quality <= pair.Quality; quality++)
        {
            if (pair.Item.TryGetStatModification(quality, out var reached))
            {
                IncreaseStat(sign * reached.RarityStatModification.Value, reached.RarityStatModification.StatType);
            }
        }

        if (pair.Item.TryGetStatModification(pair.Quality, out var own))
        {
            IncreaseStat(sign * own.BaseStatValue, pair.Item.BaseStatType);
        }
    }
}
