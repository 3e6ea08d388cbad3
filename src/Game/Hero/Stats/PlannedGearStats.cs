using Game.Data;

namespace Game.Hero;

/// <summary>What the player's gear would add if he changed it.</summary>
/// <param name="changes">Negative for what it would lose.</param>
public sealed class PlannedGearStats(List<StatModification> changes) : BaseStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemV2;

    public override float GetStat(StatType statType) => changes.Where(change => change.StatType == statType).Sum(static change => change.Value);
}
