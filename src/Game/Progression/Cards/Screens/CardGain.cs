using Game.Data;
using Game.Levels.Screens;

namespace Game.Progression.Screens;

/// <summary>What cards make of the power: 0.1 for a tenth more.</summary>
internal static class CardGain
{
    private static CardManager Cards => CardManager.Instance;

    /// <summary>What the first level of a card adds, which already counts.</summary>
    public static float OfNewCard(CardData card) => PowerGain.CalculateOwned(StatSourceFlag.Card, card.StatType, card.GetValue(1));

    /// <summary>What the next level of an owned card would add.</summary>
    public static float OfUpgrade(CardData card)
    {
        var attributes = Cards.GetRarityAttributes(card);
        int level = Cards.SaveController.GetCardLevel(card);
        float own = card.GetValue(Math.Min(level + 1, attributes.MaxLevel)) - card.GetValue(Math.Min(level, attributes.MaxLevel));
        float carryOver = attributes.GetCarryOverDamage(level + 1) - attributes.GetCarryOverDamage(level);
        return PowerGain.Calculate(
            StatSourceFlag.Card,
            [StatModification.CreateStatModification(card.StatType, own), StatModification.CreateStatModification(StatType.Damage, carryOver)]);
    }
}
