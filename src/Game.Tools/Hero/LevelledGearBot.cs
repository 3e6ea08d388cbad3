/*
 * Plays the levelled gear system between runs, when item sets are off, the hero is unlocked and at
 * least one key is left. It opens common and then rare chests from the hero tab, and then tends
 * each slot by levelling up and equipping one item. Without keys the whole visit is skipped, gear
 * included.
 */
using Engine;
using Game.Hero;
using Game.Hero.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>With item sets off: opens chests one by one, and wears and levels up the first item of each slot.</summary>
internal sealed class LevelledGearBot : IAutoPlayerBehaviour
{
    /// <summary>
    /// Applies to each chest type on its own, so one visit opens up to 16 chests.
    /// </summary>
    private const int MaxChestsPerVisit = 8;

    private static HeroManager Heroes => HeroManager.Instance;

    private static HeroTab Tab => UIManager.Instance.Navigation.GetTab<HeroTab>()!;

    private static DefaultHeroTabController Page => (DefaultHeroTabController)Tab.Controller;

    public IEnumerator<Wait> BetweenRuns()
    {
        if (Heroes.UseItemSets || !Heroes.IsHeroUnlocked || ChestPurchase.GetKeyCount(ChestData.Common) + ChestPurchase.GetKeyCount(ChestData.Rare) == 0)
        {
            yield break;
        }

        yield return Wait.For(AutoNavigator.GoTo<HeroTab>());
        yield return Wait.For(Bot.CloseModals());
        yield return Wait.For(OpenChests(ChestData.Common, Page.Chests.CommonChestButton));
        yield return Wait.For(OpenChests(ChestData.Rare, Page.Chests.RareChestButton));
        foreach (var slot in Page.Display.ItemSlots.Keys)
        {
            yield return Wait.For(Tend(slot));
        }
    }

    private static IEnumerator<Wait> OpenChests(ChestData chest, Element button)
    {
        // The number is fixed before the first tap: 3 keys give 3 rounds and 12 keys give 8, which
        // leaves the rest for a later visit.
        for (int count = Math.Min(ChestPurchase.GetKeyCount(chest), MaxChestsPerVisit); count > 0; count--)
        {
            yield return Wait.For(Bot.Tap(button));
            yield return Wait.For(Bot.CloseModals());
            Bot.Report(AutoFeature.Chests, $"items={Heroes.ItemSaveController.TotalCollectedItemCount}");
        }
    }

    private static IEnumerator<Wait> Tend(HeroItemSlotType slot)
    {
        // Takes the first item by ordinal name, or null if the slot has none. The taps below act
        // on the dialog's first card, so both must be the same item; otherwise the level-up loop
        // would test one item and upgrade another.
        var item = Heroes.ItemSaveController.GetAllDataForSlot(slot).Select(static data => data.Item).MinBy(static item => item.ItemName, StringComparer.Ordinal);
        if (item == null || (Heroes.ItemController.IsEquipped(item) && !Heroes.ItemController.IsUpgradeable(item)))
        {
            yield break;
        }

        yield return Wait.For(Bot.Tap(Page.Display.ItemSlots[slot].Button));
        yield return Wait.For(Bot.Tap(Page.InventoryDialog.FirstCard!));
        var dialog = Tab.GetDialog<HeroItemInspectDialog>();
        // Each tap must use up what the upgrade needs, since the loop ends only when the item
        // can't be upgraded further.
        while (Heroes.ItemController.IsUpgradeable(item))
        {
            yield return Wait.For(Bot.Tap(dialog.LevelUpButton));
        }

        // Checked again here, because an item that is already worn may have come this far just to
        // level up.
        if (!Heroes.ItemController.IsEquipped(item))
        {
            yield return Wait.For(Bot.Tap(dialog.EquipButton));
        }

        yield return Wait.For(Bot.CloseModals());
        Bot.Report(AutoFeature.Gear, $"equipped={slot}");
    }
}
