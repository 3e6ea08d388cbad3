using Engine;
using Game.Player;

namespace Game.Hero;

/// <summary>A stat source that keeps one entry for each stat it has ever changed.</summary>
public abstract class StatListSource : HeroStatsSource
{
    /// <summary>Adding and removing floats in a different order leaves remainders below this.</summary>
    private const float RoundingError = 1e-5f;

    protected abstract List<StatModification> Totals { get; }

    public override float GetStat(StatType statType) => Find(statType)?.Value ?? 0;

    public List<StatModification> GetAllStatModifications() => Totals.FindAll(static total => total.Value != 0);

    protected override void AddToTotal(float value, StatType statType)
    {
        if (Find(statType) is { } total)
        {
            total.Value = MathF.Abs(total.Value + value) < RoundingError ? 0 : total.Value + value;
        }
        else
        {
            Totals.Add(StatModification.CreateStatModification(statType, value));
        }
    }

    /// <summary>A loop, because stats are read for every shot and a closure would allocate.</summary>
    private StatModification? Find(StatType statType)
    {
        foreach (var total in Totals)
        {
            if (total.StatType == statType)
            {
                return total;
            }
        }

        return null;
    }
}
