/*
 * Manages gear between runs when item sets are on and the hero tab is open to the player. It first
 * merges everything mergeable through the merge dialog, then visits each slot and equips the best
 * card if it beats what is worn. Merging comes first so that its results compete for the slots.
 */
using Engine;
using Game.Data;
using Game.Hero;
using Game.Hero.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Merges what it can and wears the rarest item of each slot.</summary>
internal sealed class HeroGearBot : IAutoPlayerBehaviour
{
    private static HeroManager Heroes => HeroManager.Instance;

    private static HeroTab Tab => UIManager.Instance.Navigation.GetTab<HeroTab>()!;

    private static HeroInventoryContainer Inventory => ((HeroTabV2Controller)Tab.Controller).Inventory;

    public IEnumerator<Wait> BetweenRuns()
    {
        if (!Heroes.UseItemSets || !AutoNavigator.IsOpen(NavigationState.Hero))
        {
            yield break;
        }

        if (Heroes.ItemV2Controller.IsAnyItemMergeable())
        {
            yield return Wait.For(AutoNavigator.GoTo<HeroTab>());
            yield return Wait.For(Bot.Tap(Inventory.MergeButton));
            yield return Wait.For(Bot.Tap(Tab.GetDialog<HeroItemV2MergeDialog>().MergeAllButton));
            yield return Wait.For(Bot.CloseModals());
        }

        // Enum values come in ascending order, so this skips the lowest one and handles the rest
        // as real slots.
        foreach (var slot in Enum.GetValues<HeroItemSlotType>().Skip(1))
        {
            yield return Wait.For(WearBest(slot));
        }
    }

    private static IEnumerator<Wait> WearBest(HeroItemSlotType slot)
    {
        // The pattern needs exactly one section with at least one card, and takes its first card
        // as the best. Worn gear of equal or higher quality ends the visit, so the bot doesn't
        // swap between equals.
        if (InventorySection.Of(slot.AsItemFilterType()) is not [{ Cards: [var best, ..] }]
            || (Heroes.ItemV2SaveController.TryGetEquippedItemSavedData(slot, out var worn) && worn.EquipStatus.RarityQuality >= best.Quality))
        {
            yield break;
        }

        yield return Wait.For(AutoNavigator.GoTo<HeroTab>());
        yield return Wait.For(Bot.Tap(Inventory.FilterButtons[slot.AsItemFilterType()]));
        yield return Wait.Seconds(0.5f);
        // FirstCard is read only after the filter tap and the pause, so that it comes from the
        // filtered list.
        yield return Wait.For(Bot.Tap(Inventory.List.FirstCard!.Button));
        yield return Wait.For(Bot.Tap(Tab.GetDialog<HeroItemV2InspectDialog>().EquipButton));
        yield return Wait.For(Bot.CloseModals());
        Bot.Report(AutoFeature.Gear, $"equipped={slot} quality={best.Quality}");
    }
}
