using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Progression;

/// <summary>Cards are lasting bonuses that are drawn at random and levelled with duplicates.</summary>
public sealed class CardManager : Singleton<CardManager>
{
    public const int BundleCardAmount = 10;

    private static readonly HostEvent<Action<SerializableGuid>> _cardDataChanged = new();

    /// <summary>Raised with the card's key when it is collected, upgraded or inspected.</summary>
    public static event Action<SerializableGuid> OnCardDataChanged { add => _cardDataChanged.Add(value); remove => _cardDataChanged.Remove(value); }

    public CardConfig CardConfig { get; private set; } = null!;

    public CardSaveController SaveController { get; private set; } = null!;

    public CardStatsController StatsController { get; } = new();

    public void Init()
    {
        CardConfig = CardConfig.Current;
        SaveController = new(CardSavedList.Current, CardConfig);
        RecalculateCardStats();
        if (!AbilityManager.UseAbility)
        {
            StatsCalculator.Instance.RegisterStatController(StatsController);
        }
    }

    public void RecalculateCardStats()
    {
        StatsController.ClearStats();
        foreach (var card in SaveController.GetAllCardData())
        {
            StatsController.Apply(card, GetRarityAttributes(card), 0, SaveController.GetCardLevel(card));
        }
    }

    /// <summary>What one card or a bundle costs now: packs if the player holds enough, otherwise diamonds.</summary>
    public (CurrencyType Currency, int Amount) GetPrice(int amount) => CurrencyType.CardPack.CanPay(amount)
        ? (CurrencyType.CardPack, amount)
        : (CurrencyType.Diamond, amount == 1 ? CardConfig.CardPrice : CardConfig.CardBundlePrice);

    /// <summary>Pays, draws and saves. Returns no cards, and charges nothing, if the price is too high or a draw could come up empty.</summary>
    /// <param name="amount">1 or <see cref="BundleCardAmount"/>.</param>
    public List<CardData> PurchaseCards(int amount) =>
        CardConfig.CanDraw(SaveController.PurchasedCardCount) ? RewardGranter.Grant(() => TryPay(amount) ? CollectRandomCards(amount) : []) : [];

    public List<CardData> CollectRandomCards(int amount)
    {
        List<CardData> cards = [];
        for (int i = 0; i < amount; i++)
        {
            if (CardConfig.GetRandomCardData(SaveController) is { } card)
            {
                CollectCard(card);
                cards.Add(card);
            }
        }

        return cards;
    }

    public void CollectCard(CardData card)
    {
        if (SaveController.IsCardExists(card.CardKey))
        {
            SaveController.IncreaseCollectedCount(card.CardKey, 1);
        }
        else
        {
            SaveController.AddCard(card.CardKey);
            StatsController.Apply(card, GetRarityAttributes(card), 0, 1);
        }

        _cardDataChanged.Listeners?.Invoke(card.CardKey);
        EventBusManager.Raise(new CardEventContext(GameMode.Any, CardOperation.Collect));
        OmbreluxLogger.Current.CardPurchased();
    }

    public bool TryToUpgrade(CardData card)
    {
        if (!SaveController.IsCardUpgradeable(card))
        {
            return false;
        }

        int level = SaveController.GetCardLevel(card) + 1;
        SaveController.IncreaseLevel(card.CardKey, CardConfig.GetCardCountToLevelUp(level - 1));
        StatsController.Apply(card, GetRarityAttributes(card), level - 1, level);
        _cardDataChanged.Listeners?.Invoke(card.CardKey);
        OmbreluxLogger.Current.CardUpgraded(card.CardKey.ToHexString(), level);
        EventBusManager.Raise(new CardEventContext(GameMode.Any, CardOperation.Evolve));
        DataManager.Instance.Save();
        return true;
    }

    public void Inspected(CardData card)
    {
        SaveController.SetCardNewUnlockToggle(card.CardKey, false);
        _cardDataChanged.Listeners?.Invoke(card.CardKey);
    }

    public CardRarityAttributes GetRarityAttributes(CardData card) => CardConfig.GetRarityAttributes(card.Rarity);

    private bool TryPay(int amount)
    {
        var (currency, price) = GetPrice(amount);
        if (currency == CurrencyType.Diamond)
        {
            return DiamondPayment.TryPay(price, amount == 1 ? "card" : "card_bundle");
        }

        bool isAffordable = currency.CanPay(price);
        if (isAffordable)
        {
            currency.Pay(price, GameMode.Any);
        }

        return isAffordable;
    }
}
