using Game.Core;
using Game.Debugging;

namespace Game.Progression;

public sealed class CardsSimulationOptions() : VaskOptions("Cards")
{
    [NumberRange(1, 100)]
    public int CardAmountToAdd { get; set; }

    private static CardManager Cards => CardManager.Instance;

    public void AddCard() => VaskLogger.Log($"{Cards.CollectRandomCards(CardAmountToAdd).Count} card added!", LogCategoryType.Cards);

    public void AutoUpgradeAllCards()
    {
        foreach (var card in Cards.CardConfig.CardDatas)
        {
            while (Cards.TryToUpgrade(card))
            {
            }
        }
    }

    public void LogCardCount() => VaskLogger.Log($"Current owned card count: {Cards.SaveController.PurchasedCardCount}", LogCategoryType.Cards);
}
