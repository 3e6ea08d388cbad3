using Game.Player;

namespace Game.Pets;

/// <summary>The owned and equipped effects of the pets.</summary>
public sealed class PetsStatsController(PetsPersistentData data) : GenericStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Pets;

    public override float GetStat(StatType statType) => Find(statType)?.Value ?? 0;

    public override void IncreaseStat(float value, StatType statType)
    {
        if (Find(statType) is { } total)
        {
            total.Value += value;
        }
        else
        {
            data.StatModifications.Add(StatModification.CreateStatModification(statType, value));
        }

        OnStatChange?.Invoke(new StatChangeParams(value, statType, StatSourceFlag));
    }

    public override void DecreaseStat(float value, StatType statType) => IncreaseStat(-value, statType);

    public void ClearStats() => data.StatModifications.Clear();

    /// <summary>A loop, because stats are read for every shot and a closure would allocate.</summary>
    private StatModification? Find(StatType statType)
    {
        foreach (var total in data.StatModifications)
        {
            if (total.StatType == statType)
            {
                return total;
            }
        }

        return null;
    }
}
