using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Progression;

[Table]
[WarmUp("progression/cards")]
public sealed class CardConfig
{
    private static readonly CardRarityAttributes _unlimited = new();

    /// <summary>In display order.</summary>
    public List<CardData> CardDatas = [];

    public RaritySet RaritySet = null!;
    public int CardPrice;
    public int CardBundlePrice;

    /// <summary>The duplicates needed to leave each level, from level 1. The last entry serves all higher levels.</summary>
    public List<int> CardCountsToLevelUp = [];

    /// <summary>The chance, from 0 to 1, that a draw is limited to the cards already owned.</summary>
    public float ForceAlreadyUnlockedCardOnPurchasePercentage;

    public List<CardRarityAttributes> RarityAttributes = [];

    public static CardConfig Current => Tables.Get<CardConfig>("progression/cards");

    public int GetCardCountToLevelUp(int level) => CardCountsToLevelUp[Math.Clamp(level, 1, CardCountsToLevelUp.Count) - 1];

    public bool TryGetCardDataFromList(SerializableGuid key, [NotNullWhen(true)] out CardData? card) =>
        (card = CardDatas.Find(candidate => candidate.CardKey == key)) != null;

    /// <summary>With the max-out feature off, no card has a maximum level.</summary>
    public CardRarityAttributes GetRarityAttributes(Rarity rarity)
    {
        if (!Settings.Get<CardRemoteConfig>().data.ActivateMaxOutFeature)
        {
            return _unlimited;
        }

        var attributes = RarityAttributes.Find(candidate => candidate.Rarity == rarity);
        if (attributes == null)
        {
            VaskLogger.Log("Can't find the given rarity attributes!", LogCategoryType.Cards);
        }

        return attributes ?? _unlimited;
    }

    /// <summary>True if every rarity that can be rolled has a card to draw.</summary>
    public bool CanDraw(int purchasedCardCount) =>
        RaritySet.WeightedRarities.TrueForAll(entry => entry.Weight <= 0 || GetCandidates(entry.Rarity, purchasedCardCount).Count > 0);

    public CardData? GetRandomCardData(CardSaveController save)
    {
        var rarity = RaritySet.GetRandomRarity(save.PurchasedCardCount);
        var candidates = GetCandidates(rarity, save.PurchasedCardCount);
        if (Rng.Shared.NextFloat() <= ForceAlreadyUnlockedCardOnPurchasePercentage &&
            candidates.FindAll(card => save.IsCardExists(card.CardKey)) is { Count: > 0 } owned)
        {
            candidates = owned;
        }

        if (candidates.Count == 0)
        {
            VaskLogger.Log($"Card config doesn't have a card with {rarity.Name.Color(rarity.Color)} quality!", LogCategoryType.Cards);
            return null;
        }

        return candidates[Rng.Shared.NextInt(candidates.Count)];
    }

    private List<CardData> GetCandidates(Rarity rarity, int purchasedCardCount) =>
        CardDatas.FindAll(card => card.Rarity == rarity && purchasedCardCount >= card.MinimumPurchasedCardCountToAppear);
}
