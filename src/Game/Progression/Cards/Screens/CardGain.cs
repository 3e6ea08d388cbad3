using Game.Data;
using Game.Levels.Screens;

namespace Game.Progression.Screens;

/// <summary>What cards make of the power: 0.1 for a tenth more.</summary>
internal static class CardGain
{
    private static CardManager Cards => CardManager.Instance;

    /// <summary>What cards have added that were just drawn.</summary>
    public static float OfDrawn(List<CardData> cards) => PowerGain.CalculateOwned(
        StatSourceFlag.Card, [.. cards.CountBy(static card => card).SelectMany(static drawn => GetBonusOfLast(drawn.Key, drawn.Value).ToStats(drawn.Key))]);

    /// <summary>What the last copies of an owned card have added, if it hasn't been upgraded since.</summary>
    public static CardBonus GetBonusOfLast(CardData card, int copies)
    {
        var saved = Cards.SaveController.GetCardSave(card.CardKey)!;
        return Cards.GetBonus(card) - (copies > saved.CollectedCount ? default : Cards.GetBonus(card, saved.Level, saved.CollectedCount - copies));
    }

    /// <summary>What the next level of an owned card would add.</summary>
    public static CardBonus GetBonusOfUpgrade(CardData card)
    {
        var saved = Cards.SaveController.GetCardSave(card.CardKey)!;
        int left = Math.Max(0, saved.CollectedCount - Cards.CardConfig.GetCardCountToLevelUp(saved.Level));
        return Cards.GetBonus(card, saved.Level + 1, left) - Cards.GetBonus(card);
    }

    /// <inheritdoc cref="GetBonusOfUpgrade"/>
    public static float OfUpgrade(CardData card) => PowerGain.Calculate(StatSourceFlag.Card, [.. GetBonusOfUpgrade(card).ToStats(card)]);

    /// <summary>What all upgrades together would add for which the player holds the duplicates.</summary>
    public static float OfWaitingUpgrades() => PowerGain.Calculate(
        StatSourceFlag.Card, [.. Cards.UpgradeableCards.SelectMany(static card => GetBonusOfWaitingUpgrades(card).ToStats(card))]);

    private static CardBonus GetBonusOfWaitingUpgrades(CardData card)
    {
        var (level, duplicates) = Cards.SaveController.GetReachableLevel(card);
        return Cards.GetBonus(card, level, duplicates) - Cards.GetBonus(card);
    }
}
