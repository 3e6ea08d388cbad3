/*
 * Spends the player's idle currency on upgrades without going through the buttons. BuyUpgrades
 * asks FindCheapest for an offer, executes it and asks again, until every upgrade is at its last
 * level or too expensive. Levels and balance are read anew each time, so the loop ends only
 * because each purchase changes them.
 */
namespace Game;

/// <summary>Buys idle upgrades like a sensible person: always the cheapest one that can be paid.</summary>
internal static class AutoBuyer
{
    public static int BuyUpgrades()
    {
        int bought = 0;
        while (FindCheapest() is { } offer)
        {
            new IdleUpgradeCommand(offer.Level, offer.Settings, Player, offer.Price, offer.Currency, DataManager.Instance.GetSaveableData<LevelData>()).Execute();
            bought++;
        }

        return bought;
    }

    private static PlayerData Player => DataManager.Instance.GetSaveableData<PlayerData>();

    private static Offer? FindCheapest()
    {
        var era = GameplayRuntimeConfig.Instance.CurrentEra;
        Offer? best = null;
        foreach (var (type, settings) in era.IdlePanelData.Upgrades)
        {
            int level = LevelOf(type);
            // The price is that of the next level: an upgrade at level 3 is offered at the price
            // of level 4.
            float price = settings.GetPriceValue(level + 1);
            bool canBuy = !settings.IsLastLevel(level) && CurrencyManager.Instance.IsAffordable(era.IdleCurrencyType, price);
            // At equal prices the upgrade that comes first stays the best.
            if (canBuy && (best == null || price < best.Price))
            {
                best = new Offer(settings, level + 1, price, era.IdleCurrencyType);
            }
        }

        return best;
    }

    /// <summary>
    /// Types not named here are read as the evolve level, so a new upgrade type needs its own line.
    /// </summary>
    private static int LevelOf(UpgradeType type) => type switch
    {
        UpgradeType.FireRate => Player.fireRateLevel,
        UpgradeType.Range => Player.rangeLevel,
        UpgradeType.Income => Player.incomeLevel,
        UpgradeType.TimeMachine => Player.TimeMachineLevel,
        UpgradeType.AddWarrior => Player.AddPeopleLevel,
        _ => Player.EvolveLevel,
    };

    private sealed record Offer(UpgradeCardDataSettings Settings, int Level, float Price, CurrencyType Currency);
}
