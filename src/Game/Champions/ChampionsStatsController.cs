using Game.Player;

namespace Game.Champions;

/// <summary>Stat bonuses that champions give to all champions or to their own group. Group bonuses never reach the stat service's sums.</summary>
public sealed class ChampionsStatsController(ChampionsPersistentData championsData) : GenericStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Champions;

    public override float GetStat(StatType statType) => Find(championsData.StatModifications, statType)?.Value ?? 0;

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

    public override void IncreaseStat(float value, StatType statType) => Add(championsData.StatModifications, value, statType);

    public override void DecreaseStat(float value, StatType statType) => IncreaseStat(-value, statType);

    public void IncreaseStat(float value, StatType statType, ChampionGroup championGroup)
    {
        championsData.ChampionGroupStatModifications.TryAdd(championGroup, []);
        Add(championsData.ChampionGroupStatModifications[championGroup], value, statType);
    }

    public void ClearChampionGroupStats() => championsData.ChampionGroupStatModifications = [];

    private static StatModification? Find(List<StatModification> modifications, StatType statType)
    {
        foreach (var modification in modifications)
        {
            if (modification.StatType == statType)
            {
                return modification;
            }
        }

        return null;
    }

    private void Add(List<StatModification> modifications, float value, StatType statType)
    {
        if (Find(modifications, statType) is { } existing)
        {
            existing.Value += value;
        }
        else
        {
            modifications.Add(StatModification.CreateStatModification(statType, value));
        }

        OnStatChange?.Invoke(new StatChangeParams(value, statType, StatSourceFlag));
    }
}
