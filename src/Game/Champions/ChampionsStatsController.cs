namespace Game;

/// <summary>What champions get from one another: all of them, and those of one group.</summary>
public sealed class ChampionsStatsController
{
    private static ChampionsPersistentData Data => DataManager.Instance.GetSaveableData<ChampionsPersistentData>();

    /// <summary>For the pause between skills: the share that is left of it.</summary>
    public float GetStat(StatType statType, ChampionGroup championGroup)
    {
        float sum = Find(Data.StatModifications, statType);
        if (Data.ChampionGroupStatModifications.TryGetValue(championGroup, out var group))
        {
            sum += Find(group, statType);
        }

        return statType == StatType.ChampionSkillCooldownMultiplier ? 1 - sum : sum;
    }

    private static float Find(List<StatModification> modifications, StatType statType) =>
        modifications.Find(modification => modification.StatType == statType)?.Value ?? 0;
}
