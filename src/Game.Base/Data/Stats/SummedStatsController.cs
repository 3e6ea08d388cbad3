namespace Game.Data;

/// <summary>A stat source that keeps one running sum for each stat it has ever changed.</summary>
public abstract class SummedStatsController : GenericStatsController
{
    /// <summary>Adding and removing floats in a different order leaves remainders below this.</summary>
    private const float RoundingError = 1e-5f;

    /// <summary>In the order in which the stats were first raised. Override it to keep the sums in the saved game.</summary>
    public virtual List<StatModification> StatModifications => field ??= [];

    public override float GetStat(StatType statType) => Find(StatModifications, statType)?.Value ?? 0;

    public List<StatModification> GetAllStatModifications() => StatModifications.FindAll(static total => total.Value != 0);

    /// <summary>A loop, because stats are read for every shot and a closure would allocate.</summary>
    protected static StatModification? Find(List<StatModification> totals, StatType statType)
    {
        foreach (var total in totals)
        {
            if (total.StatType == statType)
            {
                return total;
            }
        }

        return null;
    }

    protected static void Add(List<StatModification> totals, float value, StatType statType)
    {
        if (Find(totals, statType) is { } total)
        {
            total.Value = MathF.Abs(total.Value + value) < RoundingError ? 0 : total.Value + value;
        }
        else
        {
            totals.Add(StatModification.CreateStatModification(statType, value));
        }
    }

    protected override void AddToTotal(float value, StatType statType) => Add(StatModifications, value, statType);
}
