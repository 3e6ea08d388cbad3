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

    /// <summary>Adds what a card gains between two levels. Level 0 stands for a card that isn't owned.</summary>
    public void Apply(CardData card, CardRarityAttributes attributes, int from, int to)
    {
        Add(attributes.GetValue(card, to) - attributes.GetValue(card, from), card.StatType);
        Add(attributes.GetCarryOverDamage(to) - attributes.GetCarryOverDamage(from), StatType.Damage);
    }

    private void Add(float change, StatType statType)
    {
        if (change != 0)
        {
            IncreaseStat(change, statType);
        }
    }
}
