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
    public static float OfUpgrade(CardData card) =>
        PowerGain.Calculate(StatSourceFlag.Card, [.. GetChanges(card, Cards.SaveController.GetCardLevel(card) + 1)]);

    /// <summary>What all upgrades together would add for which the player holds the duplicates.</summary>
    public static float OfWaitingUpgrades() => PowerGain.Calculate(
        StatSourceFlag.Card, [.. Cards.UpgradeableCards.SelectMany(static card => GetChanges(card, Cards.SaveController.GetReachableLevel(card)))]);

    private static IEnumerable<StatModification> GetChanges(CardData card, int nextLevel)
    {
        var attributes = Cards.GetRarityAttributes(card);
        int level = Cards.SaveController.GetCardLevel(card);
        float own = card.GetValue(Math.Min(nextLevel, attributes.MaxLevel)) - card.GetValue(Math.Min(level, attributes.MaxLevel));
        float carryOver = attributes.GetCarryOverDamage(nextLevel) - attributes.GetCarryOverDamage(level);
        yield return StatModification.CreateStatModification(card.StatType, own);
        yield return StatModification.CreateStatModification(StatType.Damage, carryOver);
    }
}
