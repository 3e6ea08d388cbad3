using Game.Data;

namespace Game.Champions;

/// <summary>Stat bonuses that champions give to all champions or to their own group. Group bonuses never reach the stat service's sums.</summary>
public sealed class ChampionsStatsController(ChampionsPersistentData championsData) : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Champions;

    public override List<StatModification> StatModifications => championsData.StatModifications;

    /// <summary>Returns the summed bonus; for the skill cooldown, the remaining fraction (1 - bonus).</summary>
    public float GetStat(StatType statType, ChampionGroup championGroup)
    {
        float sum = GetStat(statType);
        if (championsData.ChampionGroupStatModifications.TryGetValue(championGroup, out var group))
        {
            sum += Find(group, statType)?.Value ?? 0;
        }

        return statType == StatType.ChampionSkillCooldownMultiplier ? 1 - sum : sum;
    }

    public void IncreaseStat(float value, StatType statType, ChampionGroup championGroup)
    {
        championsData.ChampionGroupStatModifications.TryAdd(championGroup, []);
        Add(championsData.ChampionGroupStatModifications[championGroup], value, statType);
        ReportChange(value, statType);
    }

    public void ClearChampionGroupStats() => championsData.ChampionGroupStatModifications = [];
}
