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

    /// <summary>Adds the whole bonus of a card at this level.</summary>
    public void ApplyRecalculatedStat(CardData card, CardRarityAttributes attributes, int level)
    {
        if (level > attributes.MaxLevel)
        {
            IncreaseStat(attributes.GetCarryOverDamage(level), StatType.Damage);
        }

        IncreaseStat(card.GetValue(Math.Min(level, attributes.MaxLevel)), card.StatType);
    }

    /// <summary>Adds what a card gained by reaching this level.</summary>
    public void ApplyUpgradeStat(CardData card, CardRarityAttributes attributes, int level)
    {
        if (level > attributes.MaxLevel)
        {
            IncreaseStat(IncreaseByLevelData.GetIncreaseValue(attributes.DamageBuffIncreaseData, level - attributes.MaxLevel), StatType.Damage);
        }
        else
        {
            IncreaseStat(card.GetValue(level) - card.GetValue(level - 1), card.StatType);
        }
    }
}
