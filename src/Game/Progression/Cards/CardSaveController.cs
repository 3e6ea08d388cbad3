using Game.Core;

namespace Game.Progression;

/// <summary>Reads and changes the player's collection.</summary>
public sealed class CardSaveController(CardSavedList cardData, CardConfig config)
{
    public int PurchasedCardCount => cardData.PurchasedCardCount;

    public CardSavedData? GetCardSave(SerializableGuid key) => cardData.CardSavedDatas.Find(key, static (saved, key) => saved.CardKey == key);

    public bool IsCardExists(SerializableGuid key) => GetCardSave(key) != null;

    /// <summary>Returns -1 for a card that isn't owned.</summary>
    public int GetCardLevel(CardData card) => GetCardSave(card.CardKey)?.Level ?? -1;

    /// <summary>The owned cards in the order they were found, without those that are no longer configured.</summary>
    public List<CardData> GetAllCardData() =>
        [.. cardData.CardSavedDatas.Select(saved => config.TryGetCardDataFromList(saved.CardKey, out var card) ? card : null).OfType<CardData>()];

    public void AddCard(SerializableGuid key)
    {
        cardData.CardSavedDatas.Add(CardSavedData.CreateNewCardSavedData(key));
        cardData.PurchasedCardCount++;
    }

    public void IncreaseCollectedCount(SerializableGuid key, int increaseCount)
    {
        if (GetCardSave(key) is { } saved)
        {
            saved.CollectedCount += increaseCount;
            cardData.PurchasedCardCount++;
        }
    }

    public bool IsCardUpgradeable(CardData card) =>
        GetCardSave(card.CardKey) is { } saved && saved.CollectedCount >= config.GetCardCountToLevelUp(saved.Level);

    public void IncreaseLevel(SerializableGuid key, int countToLevelUp)
    {
        if (GetCardSave(key) is { } saved)
        {
            saved.Level++;
            saved.CollectedCount -= countToLevelUp;
        }
    }

    public void SetCardNewUnlockToggle(SerializableGuid key, bool status) => GetCardSave(key)?.IsNewUnlock = status;
}
