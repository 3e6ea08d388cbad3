using Game.Data;

namespace Game.Hero;

/// <summary>The stats of the equipped mergeable items.</summary>
public sealed class HeroItemV2StatsController(HeroItemV2PersistentData data) : SummedStatsController
{
    private readonly Dictionary<HeroItemSlotType, StatModification> _spareGear = [];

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

    /// <summary>Replaces what the spare pieces for a slot add.</summary>
    /// <param name="bonus">Null while nothing is worn there.</param>
    public void SetSpareGear(HeroItemSlotType slot, StatModification? bonus)
    {
        if (_spareGear.Remove(slot, out var previous))
        {
            DecreaseStat(previous.Value, previous.StatType);
        }

        if (bonus != null)
        {
            _spareGear[slot] = bonus;
            IncreaseStat(bonus.Value, bonus.StatType);
        }
    }

    public void RevertStats(ItemQualityPair pair)
    {
        foreach (var stat in GetStats(pair))
        {
            DecreaseStat(stat.Value, stat.StatType);
        }
    }
}
