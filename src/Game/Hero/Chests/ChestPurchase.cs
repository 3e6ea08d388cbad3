using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Hero;

/// <summary>Pays for chests, opens them and saves. A key is always used before diamonds, and only whole keys count.</summary>
public static class ChestPurchase
{
    private static HeroManager Heroes => HeroManager.Instance;

    public static int GetKeyCount(ChestData chest) => (int)Math.Clamp(chest.KeyCurrency.Balance(), 0, 1e9);

    public static bool IsAffordable(ChestData chest) => GetKeyCount(chest) > 0 || CurrencyType.Diamond.CanPay(chest.PriceInDiamond);

    /// <summary>The keys that one "open all" spends: all, short of an edited save that would stall the game.</summary>
    public static int GetOpenAllCount(ChestData chest) => Math.Min(GetKeyCount(chest), 10_000);

    /// <summary>Makes sure that the tutorial's chest can be paid for.</summary>
    public static void PrepareTutorialChest()
    {
        if (GetKeyCount(ChestData.Common) == 0)
        {
            CurrencyManager.Instance.SetCurrency(new(CurrencyType.CommonKey, 1));
        }
    }

    public static bool TryPurchaseChest(ChestData chest)
    {
        if (!IsAffordable(chest))
        {
            return false;
        }

        RewardGranter.Grant(() =>
        {
            Pay(chest);
            Open(chest);
        });
        return true;
    }

    public static void PurchaseAllWithKeys(ChestData chest)
    {
        if (GetOpenAllCount(chest) is > 0 and var count)
        {
            RewardGranter.Grant(() =>
            {
                chest.KeyCurrency.Pay(count, GameMode.Any);
                Heroes.ChestV2Controller.CollectItems(chest, count);
                for (int i = 0; i < count; i++)
                {
                    OmbreluxLogger.Current.ChestOpened(chest.Asset);
                }
            });
        }
    }

    private static void Pay(ChestData chest)
    {
        if (GetKeyCount(chest) > 0)
        {
            chest.KeyCurrency.Pay(1, GameMode.Any);
            return;
        }

        CurrencyType.Diamond.Pay(chest.PriceInDiamond, GameMode.Any);
        OmbreluxLogger.Current.DiamondSpent(chest.RelatedKeyType == KeyType.Rare ? "rare_chest" : "common_chest", (int)chest.PriceInDiamond);
    }

    private static void Open(ChestData chest)
    {
        if (Heroes.UseItemSets)
        {
            Heroes.ChestV2Controller.CollectItems(chest);
        }
        else if (Heroes.ChestController.NextItem is { } item)
        {
            Heroes.ChestController.NextItem = null;
            Heroes.ChestController.CollectItem(chest, item);
            return;
        }
        else
        {
            Heroes.ChestController.CollectItems(chest);
        }

        OmbreluxLogger.Current.ChestOpened(chest.Asset);
    }
}
