/*
 * Runs the pets tab as a small state machine over its line-up, card list and summon area. Taps on
 * slots and cards arrive in PetSlotClicked and PetViewClicked, which open the inspect dialog or
 * equip a pet depending on PetsTabState. SetState changes the state together with the target slot
 * and then refreshes, so the child views read the new values. Events from the save, slots, shop
 * and currencies lead to the same Refresh, which redraws the children only while the tab is shown.
 */
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Modes;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The line-up, the collection and the summon buttons, and the flows that move pets between cards and slots.</summary>
[PanelTab(NavigationState.Hero, 1)]
public sealed class PetsTab() : PanelTabBase("PETS", new NavigationPanelLockController(NavigationState.Pets, "paw"))
{
    /// <summary>
    /// Kept in memory only, so the card is offered by itself at most once in the life of this tab
    /// object.
    /// </summary>
    private bool _hasOfferedMonthlyCard;

    public PetsTabState PetsTabState { get; private set; }

    /// <summary>The pet that takes another's place while the player chooses whose.</summary>
    public PetType LastDisplayedPetType { get; private set; }

    /// <summary>The empty slot that waits for a pet; -1 if none does.</summary>
    public int AssignTargetSlotIndex { get; private set; } = -1;

    public PetsDisplayContainer DisplayContainer { get; private set; } = null!;

    public PetsHeaderButtons HeaderButtons { get; private set; } = null!;

    public PetsInventoryContainer InventoryContainer { get; private set; } = null!;

    public PetSummonContainer PetSummonContainer { get; private set; } = null!;

    public override bool IsFeatureActive => PetsManager.Instance.IsActive;

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    public override ReadOnlySpan<CurrencyType> FeatureCurrenciesToDisplay => [CurrencyType.PetFood];

    public override bool ShouldEnablePanelIndicator => ShouldTabEnableIndicator();

    /// <summary>
    /// The tab's own mark is hidden while the player is looking at the tab; the panel's mark above
    /// ignores that.
    /// </summary>
    protected override bool ShowsIndicator => !IsShown && ShouldTabEnableIndicator();

    private static PetsSaveController Save => PetShortcuts.Save;

    private static PetsSlotController Slots => PetShortcuts.Slots;

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel);
        // The handlers drop the event arguments because Refresh redraws everything from current
        // data. Only the monthly card has a handler of its own, as it may also complete a pending
        // swap.
        PetsSaveController.OnPetLevelChange += (_, _, _) => Refresh();
        PetsSaveController.OnPetCollected += _ => Refresh();
        PetsSaveController.OnPetUnlockStatusChanged += (_, _) => Refresh();
        PetsSaveController.OnPetSummonQualityLevelChanged += _ => Refresh();
        PetsSlotController.OnPetEquippedStatusChanged += (_, _) => Refresh();
        PetsSlotController.OnSlotStatusChanged += (_, _) => Refresh();
        PetsShopController.OnShopReplenished += _ => Refresh();
        PetShortcuts.Card.OnPetMonthlyCardStatusChanged += OnPetMonthlyCardStatusChanged;
        WatchCurrencies(Refresh, CurrencyType.PetEgg, CurrencyType.PetFood, CurrencyType.PetBuildToken, CurrencyType.Diamond);
    }

    public override void OnParentPanelUnfocused()
    {
        // The container is null until Build has run, and the panel can lose focus before that.
        DisplayContainer?.TextureRenderer.ReleasePetObjects();
        PetsManager.Instance.AddressableController.ReleaseUnequippedPetAssets();
    }

    /// <summary>
    /// Once pets are active and unlocked, one reason is enough: an affordable level-up, summon or
    /// reroll, a pet to unlock, a free slot, or a reward to claim. A missing FundController counts
    /// as nothing to claim.
    /// </summary>
    public bool ShouldTabEnableIndicator() => IsFeatureActive && !IsLocked && (
        Save.IsAnyPetLevelUpAffordable() || Save.IsAnyPetUnlockable()
        || CurrencyType.PetEgg.CanPay(1) || CurrencyType.Diamond.CanPay(PetShortcuts.Config.SummonCost)
        || Slots.CountEquippedPets() < Slots.GetUnlockedSlotCount()
        || PetShortcuts.Shop.IsAnyRwElementClaimable() || PetShortcuts.Config.IsPetBuildRerollAffordable(PetShortcuts.Build)
        || TowerManager.Instance.FundController?.IsAnyRewardClaimable() == true);

    public void OpenPetInspectDialog(PetType petType)
    {
        // Remembered here as well as in TogglePetEquipped, since a later tap on a slot in the swap
        // state equips this pet.
        LastDisplayedPetType = petType;
        GetCoveringDialog<PetInspectDialog>().Init(petType);
        OmbreluxLogger.Current.PetClicked(petType);
    }

    public void OpenPetCollectDialog(List<PetType> collectedPets) => GetCoveringDialog<PetCollectDialog>().Init(collectedPets);

    public void OpenPetMonthlyCardDialog() => GetCoveringDialog<PetMonthlyCardDialog>().Init();

    /// <summary>
    /// Unequips an equipped pet; otherwise uses an empty slot, or replaces the pet in the only
    /// unlocked slot without asking. With two or more slots, all taken, nothing is equipped yet:
    /// the pet waits in LastDisplayedPetType until a slot is tapped.
    /// </summary>
    public void TogglePetEquipped(PetType petType)
    {
        LastDisplayedPetType = petType;
        if (Slots.IsPetEquipped(petType))
        {
            PetsManager.Instance.UnequipPet(petType);
        }
        else if (Slots.TryGetEmptyPetSlot(out int slot) || Slots.GetUnlockedSlotCount() == 1)
        {
            // With a single slot that is taken, the search has failed, and Math.Max turns a
            // negative index into slot 0.
            Equip(petType, Math.Max(0, slot));
        }
        else
        {
            // The swap state comes before the offer, so that buying the card from the dialog finds
            // a pet waiting for the premium slot.
            SetState(PetsTabState.ClickSlotToSwapPets);
            if (!PetShortcuts.Card.IsPetMonthlyCardActive && !_hasOfferedMonthlyCard)
            {
                _hasOfferedMonthlyCard = true;
                OpenPetMonthlyCardDialog();
            }
        }
    }

    /// <summary>
    /// Handles a pending swap first, then an occupied slot, then an empty one; all but a newly
    /// chosen empty slot end in Default. Tapping empty slot 2 twice shows the toggle: first the
    /// target is -1, so slot 2 becomes the target, then 2 equals the target and the choice is
    /// called off.
    /// </summary>
    public void PetSlotClicked(int slotIndex)
    {
        if (PetsTabState == PetsTabState.ClickSlotToSwapPets)
        {
            Equip(LastDisplayedPetType, slotIndex);
        }
        else if (Slots.TryGetPetTypeFromSlot(slotIndex, out var petType))
        {
            OpenPetInspectDialog(petType);
        }
        else if (slotIndex != AssignTargetSlotIndex)
        {
            SetState(PetsTabState.ClickPetToAssignToSlot, slotIndex);
            // Returning here keeps the new state, which the reset below would wipe out at once.
            return;
        }

        SetState(PetsTabState.Default);
    }

    /// <summary>
    /// Card taps do nothing while a slot has to be chosen for a swap, so the waiting pet can't be
    /// exchanged for another by accident.
    /// </summary>
    public void PetViewClicked(PetType petType)
    {
        if (PetsTabState == PetsTabState.Default)
        {
            OpenPetInspectDialog(petType);
        }
        else if (PetsTabState == PetsTabState.ClickPetToAssignToSlot)
        {
            Equip(petType, AssignTargetSlotIndex);
            SetState(PetsTabState.Default);
        }
    }

    /// <summary>
    /// Leaving out the target resets it to -1, so no slot stays marked when the tab leaves
    /// ClickPetToAssignToSlot.
    /// </summary>
    public void SetState(PetsTabState state, int targetSlotIndex = -1)
    {
        (PetsTabState, AssignTargetSlotIndex) = (state, targetSlotIndex);
        Refresh();
    }

    protected override void Build()
    {
        Content.Add(DisplayContainer = new PetsDisplayContainer(this).At(24, 0, PetsDisplayContainer.Width, PetsDisplayContainer.Height));
        Content.Add(HeaderButtons = new PetsHeaderButtons(this).At(24, PetsDisplayContainer.Height + 12, 1032, 112));
        Content.Add(InventoryContainer = new PetsInventoryContainer(this).Inset(0, PetsDisplayContainer.Height + 130, 0, PetSummonContainer.Height));
        Content.Add(PetSummonContainer = new PetSummonContainer(this));
    }

    protected override void OnShown()
    {
        // Drops a choice left from before, then plays the card animation. OnCoverChanged is called
        // directly to apply the resolution and egg counter for the current cover state.
        SetState(PetsTabState.Default);
        InventoryContainer.PlayAppearAnimation();
        OnCoverChanged();
        OmbreluxLogger.Current.PetsTabClicked();
    }

    protected override void OnHidden()
    {
        DialogLocator.Get<PetInspectDialog>()?.Exit();
        SetState(PetsTabState.Default);
    }

    /// <summary>An open dialog hides the egg counter and lowers the lineup's resolution.</summary>
    protected override void OnCoverChanged()
    {
        // The header belongs to the panel, so a hidden tab must not change its currencies.
        if (!IsShown)
        {
            return;
        }

        if (IsCovered)
        {
            DisplayContainer.TextureRenderer.SetLowResolution();
            Panel.HeaderLabel.HideCurrency(CurrencyType.PetEgg);
        }
        else
        {
            DisplayContainer.TextureRenderer.SetHighResolution();
            Panel.HeaderLabel.DisplayCurrency(CurrencyType.PetEgg);
            HeaderButtons.Refresh();
        }
    }

    private void Refresh()
    {
        if (IsShown)
        {
            DisplayContainer.Refresh();
            HeaderButtons.Refresh();
            InventoryContainer.Refresh();
            PetSummonContainer.Refresh();
        }

        // Diamonds also arrive during runs; Init catches up on entering the menu.
        if (UIManager.Instance.CurrentState == State.Menu)
        {
            RefreshIndicator();
        }
    }

    private void OnPetMonthlyCardStatusChanged(bool isActive)
    {
        // A card bought in the middle of a swap settles it: the waiting pet goes into the premium
        // slot as if the player had tapped it, and the state returns to Default.
        if (isActive && PetsTabState == PetsTabState.ClickSlotToSwapPets)
        {
            PetSlotClicked(PetShortcuts.Config.PremiumSlotIndex);
        }

        Refresh();
    }

    /// <summary>
    /// Leaves the state alone; a caller that was waiting for a choice has to reset it afterwards.
    /// </summary>
    private static void Equip(PetType petType, int slot)
    {
        PetsManager.Instance.EquipPet(petType, slot);
        MenuSounds.Current.Equipped.Play();
    }
}
