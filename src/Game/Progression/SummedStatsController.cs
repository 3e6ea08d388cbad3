using Game.Player;

namespace Game.Progression;

/// <summary>A stat source that keeps one running sum per stat.</summary>
public abstract class SummedStatsController : GenericStatsController
{
    /// <summary>In the order in which the stats were first raised.</summary>
    public List<StatModification> StatModifications { get; } = [];

    public override float GetStat(StatType statType) => GetStatModification(statType)?.Value ?? 0;

    public override void IncreaseStat(float value, StatType statType)
    {
        if (GetStatModification(statType) is { } entry)
        {
            entry.Value += value;
        }
        else
        {
            StatModifications.Add(StatModification.CreateStatModification(statType, value));
        }

        OnStatChange?.Invoke(new StatChangeParams(value, statType, StatSourceFlag));
    }

    public override void DecreaseStat(float value, StatType statType) => IncreaseStat(-value, statType);

    // A loop, because stats are read during a run and a lambda would allocate.
    private StatModification? GetStatModification(StatType statType)
    {
        foreach (var entry in StatModifications)
        {
            if (entry.StatType == statType)
            {
                return entry;
            }
        }

        return null;
    }
}
