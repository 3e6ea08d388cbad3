/*
 * Adds an item set's modifications to the summed totals and takes them off again.
 */
using Game.Data;

namespace Game.Hero;

/// <summary>The bonus of the active item set.</summary>
public sealed class HeroItemSetStatsController(ItemSetRecord data) : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemSet;

    public override List<StatModification> StatModifications => data.ItemSetBuffs;

    public void EnableItemSetStats(HeroItemSet set) => set.StatModifications.ForEach(stat => IncreaseStat(stat.Value, stat.StatType));

    /// <summary>
    /// Must follow one EnableItemSetStats of the same set, since nothing here remembers which sets
    /// are on.
    /// </summary>
    public void DisableItemSetStats(HeroItemSet set) => set.StatModifications.ForEach(stat => DecreaseStat(stat.Value, stat.StatType));
}
