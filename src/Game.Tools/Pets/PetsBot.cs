/*
 * Looks after the pets between runs, entirely through the pets tab. BetweenRuns goes there only if
 * the tab is open to the player and HasWork finds something to do, then runs its steps in a fixed
 * order. Free offers come before hatching, since they may bring more eggs, and hatching before
 * improving. Equipping follows, so it ranks pets by their new levels, and rerolls come last. The
 * steps share no fields of their own; each reads the current state from the game's controllers.
 */
using Engine;
using Game.Data;
using Game.Modes;
using Game.Modes.Screens;
using Game.Pets;
using Game.Pets.Screens;

namespace Game.Tools;

/// <summary>Claims the pet shop's free offers and the tower fund, hatches its eggs, and takes its strongest pets along.</summary>
internal sealed class PetsBot : IAutoPlayerBehaviour
{
    private static PetsTab Tab => PetShortcuts.Tab;

    private static PetsSaveController Save => PetShortcuts.Save;

    private static PetsSlotController Slots => PetShortcuts.Slots;

    private static PetsBuildController Build => PetShortcuts.Build;

    /// <summary>The tab's dot also tells of diamonds and of slots for which there is no pet.</summary>
    private static bool HasWork => CurrencyType.PetEgg.CanPay(1) || Save.IsAnyPetUnlockable() || Save.GetAllUnlockedPets().Exists(Save.CanLevelUp)
        || Slots.CountEquippedPets() < Math.Min(Slots.GetUnlockedSlotCount(), Save.GetAllUnlockedPets().Count)
        || PetShortcuts.Shop.IsAnyRwElementClaimable() || CanReroll || TowerManager.Instance.FundController?.IsAnyRewardClaimable() == true;

    /// <summary>
    /// The build must be unlocked before its price is looked at. Reroll uses the same test as its
    /// loop condition.
    /// </summary>
    private static bool CanReroll => Build.IsPetBuildUnlocked() && PetShortcuts.Config.IsPetBuildRerollAffordable(Build);

    public IEnumerator<Wait> BetweenRuns()
    {
        // Access is tested first, so HasWork isn't evaluated while pets are closed. Empty slots
        // count as work only if a pet could fill them: two equipped pets out of two owned leave
        // nothing to do, even with three slots.
        if (!AutoNavigator.IsOpen(NavigationState.Pets) || !HasWork)
        {
            yield break;
        }

        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Pets));
        if (TowerManager.Instance.FundController is { } fund)
        {
            yield return Wait.For(FundBot.Claim<TowerFundDialog>(fund, Tab.HeaderButtons.FundButton!));
            yield return Wait.For(Bot.CloseModals());
        }

        yield return Wait.For(ClaimOffers());
        yield return Wait.For(Hatch());
        yield return Wait.For(Improve());
        yield return Wait.For(EquipStrongest());
        yield return Wait.For(Reroll());
    }

    /// <summary>
    /// Ranks by the damage multiplier at each pet's own level, so a well-trained pet can outrank a
    /// better one at level 1. The list is complete before it is returned, and later level-ups don't
    /// reorder it.
    /// </summary>
    private static List<PetConfig> ByStrength(IEnumerable<PetType> pets) =>
        [.. PetShortcuts.Config.GetConfigs(pets).OrderByDescending(static pet => pet.GetDamageMultiplier(Save.GetPetLevel(pet.PetType)))];

    private static IEnumerator<Wait> ClaimOffers()
    {
        if (!PetShortcuts.Shop.IsAnyRwElementClaimable())
        {
            yield break;
        }

        var shop = Tab.GetCoveringDialog<PetsShopDialog>();
        yield return Wait.For(Bot.Tap(Tab.HeaderButtons.ShopButton));
        yield return Wait.For(Bot.Tap(shop.OfferTab.TabButton));
        foreach (var view in shop.OfferTab.Views)
        {
            // The number of claims is read once, when the view's turn comes. Elements of any other
            // type count as 0 and are skipped.
            for (int left = (view.Element as PetsShopRwElement)?.ClaimsLeft ?? 0; left > 0; left--)
            {
                yield return Wait.For(Bot.WatchVideo(view.PurchaseButton));
                yield return Wait.Seconds(0.5f);
                // The shop has to stay open for the next claim; it is closed after the last view.
                yield return Wait.For(Bot.CloseModals(keep: shop));
            }
        }

        yield return Wait.For(Bot.CloseModals());
    }

    private static IEnumerator<Wait> Hatch()
    {
        // Takes ten eggs at a time while that many are left, then single ones: 23 eggs make two
        // large and three small summons. The limit of 12 taps ends the loop even if eggs remain.
        for (int i = 0; i < 12 && CurrencyType.PetEgg.CanPay(1); i++)
        {
            var buttons = Tab.PetSummonContainer;
            yield return Wait.For(Bot.Tap(CurrencyType.PetEgg.CanPay(10) ? buttons.PetSummon10Button : buttons.PetSummonButton));
            yield return Wait.For(Bot.CloseModals());
        }
    }

    private static IEnumerator<Wait> Improve()
    {
        // The strongest pets come first, so they get the first call on eggs and food. Whether a
        // pet can be improved is asked again at its turn, because earlier ones may have spent what
        // it needs.
        foreach (var pet in ByStrength(Tab.InventoryContainer.PetInventoryViews.Keys).Select(static config => config.PetType))
        {
            bool isUnlockable = Save.GetPetUnlockStatus(pet) == PetUnlockStatus.Unlockable;
            if (!isUnlockable && !Save.CanLevelUp(pet))
            {
                continue;
            }

            var dialog = Tab.GetCoveringDialog<PetInspectDialog>();
            yield return Wait.For(Bot.Tap(Tab.InventoryContainer.Reveal(pet)));
            // Each pet gets one tap per visit: an unlock if it is waiting for one, otherwise a
            // single level-up.
            yield return Wait.For(Bot.Tap(isUnlockable ? dialog.UnlockButton : dialog.LevelUpButton));
            yield return Wait.For(Bot.CloseModals());
            Bot.Report(AutoFeature.Pets, $"pet={pet} pet_level={Save.GetPetLevel(pet)} pets={Save.GetAllUnlockedPets().Count} summon_level={Save.GetPetSummonQualityLevel()}");
        }
    }

    private static IEnumerator<Wait> EquipStrongest()
    {
        // Takes as many pets as there are unlocked slots, or all of them if fewer are owned.
        var best = ByStrength(Save.GetAllUnlockedPets()).Take(Slots.GetUnlockedSlotCount()).Select(static pet => pet.PetType).ToList();
        foreach (var pet in best.FindAll(static pet => !Slots.IsPetEquipped(pet)))
        {
            yield return Wait.For(Bot.Tap(Tab.InventoryContainer.Reveal(pet)));
            yield return Wait.For(Bot.Tap(Tab.GetCoveringDialog<PetInspectDialog>().EquipButton));
            yield return Wait.For(Bot.CloseModals());
            // The tab asks for a slot when the pet has to replace another. The slot tapped holds a
            // pet outside the best: with A and B equipped and B and C the best, C takes A's place.
            // With every slot full and one of the best missing, such a pet must exist.
            if (Tab.PetsTabState == PetsTabState.ClickSlotToSwapPets)
            {
                yield return Wait.For(Bot.Tap(Tab.DisplayContainer.SlotButtons[Slots.GetEquippedPets().Find(entry => !best.Contains(entry.Pet)).Slot]));
            }

            // The next swap picks its slot from the equipped pets, so this one has to be in place
            // first.
            yield return Wait.For(Bot.WaitFor(() => Slots.IsPetEquipped(pet), $"{pet} to be equipped"));
        }
    }

    private static IEnumerator<Wait> Reroll()
    {
        // At most ten rerolls per visit. The dialog is opened on the first pass only and stays
        // open for the rest.
        for (int i = 0; i < 10 && CanReroll; i++)
        {
            if (i == 0)
            {
                yield return Wait.For(Bot.Tap(Tab.HeaderButtons.BuildButton));
            }

            yield return Wait.For(Bot.Tap(Tab.GetCoveringDialog<PetBuildDialog>().PetBuildButton));
            Bot.UsedFeatures.Add(AutoFeature.PetBuild);
        }
    }
}
