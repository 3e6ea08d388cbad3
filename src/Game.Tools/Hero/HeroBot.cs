/*
 * Spends chest keys between runs, common chests before rare ones, when item sets are on and the
 * hero is unlocked and reachable. For a chest type with keys, OpenChests goes to the shop, taps
 * that chest's button, opens more at once if keys remain, closes the dialogs and reports the
 * total.
 */
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Spends its keys on chests.</summary>
internal sealed class HeroBot : IAutoPlayerBehaviour
{
    private static HeroManager Heroes => HeroManager.Instance;

    /// <summary>
    /// The cast needs the shop to be the active panel, so navigate there before reading this.
    /// </summary>
    private static ShopPanel Shop => (ShopPanel)UIManager.Instance.Navigation.ActivePanel!;

    public static IEnumerator<Wait> GoToChests()
    {
        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Shop));
        Shop.FocusOnChestsContainer();
        yield return Wait.Seconds(1);
    }

    public IEnumerator<Wait> BetweenRuns()
    {
        if (Heroes.UseItemSets && Heroes.IsHeroUnlocked && AutoNavigator.IsOpen(NavigationState.Hero))
        {
            yield return Wait.For(OpenChests(ChestData.Common));
            yield return Wait.For(OpenChests(ChestData.Rare));
        }
    }

    private static IEnumerator<Wait> OpenChests(ChestData chest)
    {
        // Checked before navigating, so that a chest type without keys costs no trip to the shop.
        if (ChestPurchase.GetKeyCount(chest) == 0)
        {
            yield break;
        }

        yield return Wait.For(GoToChests());
        var chests = Shop.ShopItems.OfType<ChestContainerShopItem>().First().Chests;
        yield return Wait.For(Bot.Tap(chest == ChestData.Rare ? chests.RareChestButton : chests.CommonChestButton));
        // The count is read again after the first tap, so this depends on what is left: the
        // open-all button is used from two keys up.
        if (ChestPurchase.GetKeyCount(chest) > 1)
        {
            var openAll = UIManager.Instance.GetDialog<HeroChestOpeningPanel>().OpenAllButton;
            yield return Wait.For(Bot.WaitFor(() => openAll.IsAvailable, "the opened chest"));
            yield return Wait.For(Bot.Tap(openAll));
        }

        yield return Wait.For(Bot.CloseModals());
        Bot.Report(AutoFeature.Chests, $"chests={Heroes.ChestV2Controller.GetTotalBoughtChestCount()}");
    }
}
