using Game.Data;
using Game.Player;

namespace Game.Champions;

/// <summary>Stat bonuses that champions give to all champions or to their own group.</summary>
public sealed class ChampionsStatsController
{
    private static ChampionsPersistentData Data => DataManager.Instance.GetSaveableData<ChampionsPersistentData>();

    /// <summary>Returns the summed bonus; for the skill cooldown, the remaining fraction (1 - bonus).</summary>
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
