namespace Game.Data;

/// <summary>What a source of stats would add after a change that the player only considers.</summary>
/// <param name="changes">Negative for what it would lose.</param>
public sealed class PlannedStats(StatSourceFlag source, List<StatModification> changes) : BaseStatsController
{
    public override StatSourceFlag StatSourceFlag => source;

    public override float GetStat(StatType statType) => changes.Where(change => change.StatType == statType).Sum(static change => change.Value);
}
