using Game.Data;

namespace Game.Progression;

/// <summary>The bonuses of all cards. Also supplies the base damage of a critical hit.</summary>
public sealed class CardStatsController : SummedStatsController
{
    public const float DefaultCriticalHitMultiplier = 2;

    public CardStatsController() => ClearStats();

    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Card;

    /// <summary>Raises no event.</summary>
    public void ClearStats()
    {
        StatModifications.Clear();
        StatModifications.Add(StatModification.CreateStatModification(StatType.CriticalHitDamageMultiplier, DefaultCriticalHitMultiplier));
    }

    public void Add(CardData card, CardBonus bonus)
    {
        foreach (var stat in bonus.ToStats(card))
        {
            if (stat.Value != 0)
            {
                IncreaseStat(stat.Value, stat.StatType);
            }
        }
    }
}
