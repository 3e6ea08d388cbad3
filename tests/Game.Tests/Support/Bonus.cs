using Game.Data;

namespace Game.Tests;

/// <summary>A stat source with a single bonus.</summary>
internal sealed class Bonus(StatSourceFlag source, StatType type, float value) : BaseStatsController
{
    public override StatSourceFlag StatSourceFlag => source;

    public override float GetStat(StatType statType) => statType == type ? value : 0;
}
