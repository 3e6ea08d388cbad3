/*
 * Defines the gallery pages for the chest shop and the chest opening screens. Each page runs Open,
 * which sets common balances, goes to the chests with HeroBot, raises both bought counts and then
 * performs the page's own action. That action may replace the balances or make a purchase, and the
 * settle time decides which moment of the result is seen.
 */
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Ui;

namespace Game.Tools;

internal sealed class HeroChestPages : IGalleryPages
{
    /// <summary>
    /// The rattle and item-rare pages make the same purchase and differ only in settle time, 0.8
    /// against 2.8 seconds.
    /// </summary>
    public IEnumerable<GalleryPage> Pages =>
    [
        Page("shop", static () => { }, 1),
        Page("shop-poor", static () => SetBalances(keys: 0, diamonds: 20), 1),
        Page("shop-refused", PressWithoutDiamonds, 1),
        Page("item-poor", static () => OpenWith(keys: 1, diamonds: 20), 2.8f),
        Page("item-huge", static () => OpenWith(keys: 1_234_567, diamonds: 1e9f), 2.8f),
        Page("rattle", static () => ChestPurchase.TryPurchaseChest(ChestData.Rare), 0.8f),
        Page("item", static () => ChestPurchase.TryPurchaseChest(ChestData.Common), 2.8f),
        Page("item-rare", static () => ChestPurchase.TryPurchaseChest(ChestData.Rare), 2.8f),
        Page("all", static () => ChestPurchase.PurchaseAllWithKeys(ChestData.Common), 2.5f),
        Page("restore", static () => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.HeroRestoreKey), 1),
    ];

    private static GalleryPage Page(string name, Action open, float seconds) =>
        new("hero-chest-" + name) { Progress = (2, 2, 3), Script = () => Open(open), SettleSeconds = seconds };

    /// <summary>
    /// Sets common keys and diamonds only; a balance of rare keys stays as it was.
    /// </summary>
    private static void SetBalances(float keys, float diamonds)
    {
        CurrencyManager.Instance.SetCurrency(new(CurrencyType.CommonKey, keys));
        CurrencyManager.Instance.SetCurrency(new(CurrencyType.Diamond, diamonds));
    }

    /// <summary>
    /// Clicks the real button instead of calling ChestPurchase, so the press takes the route of the
    /// shop's own UI.
    /// </summary>
    private static void PressWithoutDiamonds()
    {
        SetBalances(keys: 0, diamonds: 20);
        Scenes.Find<ChestContainer>()!.CommonChestButton.Click();
    }

    private static void OpenWith(float keys, float diamonds)
    {
        SetBalances(keys, diamonds);
        ChestPurchase.TryPurchaseChest(ChestData.Common);
    }

    /// <summary>
    /// The action comes last because it needs the shop on screen, and so that its own SetBalances
    /// call overrides the 18 keys and 700 diamonds set here.
    /// </summary>
    private static IEnumerator<Wait> Open(Action open)
    {
        SetBalances(keys: 18, diamonds: 700);
        yield return Wait.For(HeroBot.GoToChests());
        HeroManager.Instance.ChestController.IncreaseBoughtChestCount(ChestData.Common);
        HeroManager.Instance.ChestController.IncreaseBoughtChestCount(ChestData.Rare);
        open();
    }
}
