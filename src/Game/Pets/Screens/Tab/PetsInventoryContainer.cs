/*
 * Builds one card per configured pet in the constructor and keeps it under its pet type, so later
 * calls only update and reorder the same cards. Refresh reads the tab's state to decide whether
 * the blocker dims the list, updates the cards, then lays them out in two sorted groups.
 */
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A card for every pet: the unlocked ones first, then those still to unlock.</summary>
public sealed class PetsInventoryContainer : CollectionList
{
    private readonly PetsTab _tab;

    public PetsInventoryContainer(PetsTab tab)
        : base(columns: 4, PetInventoryView.CardSize, new("PETS TO UNLOCK"))
    {
        _tab = tab;
        foreach (var pet in PetShortcuts.Config.PetConfigs)
        {
            PetInventoryViews[pet.PetType] = ScrollView.Content.Add(new PetInventoryView(pet, tab));
        }

        ClickBlocker.Color = Kit.DimColor.Fade(0.75f);
        // Tapping the dimmed area calls off a pending swap, because SetState refreshes the tab and
        // Refresh then hides the blocker.
        ClickBlocker.Clicked += () => tab.SetState(PetsTabState.Default);
    }

    public Dictionary<PetType, PetInventoryView> PetInventoryViews { get; } = [];

    public List<PetInventoryView> GetPetInventoryViewsInOrder() => [.. GetUnlockedViews(), .. GetLockedViews()];

    public void Refresh()
    {
        ClickBlocker.Active = _tab.PetsTabState == PetsTabState.ClickSlotToSwapPets;
        foreach (var view in PetInventoryViews.Values)
        {
            view.Refresh();
        }

        Arrange(GetUnlockedViews(), GetLockedViews(), topSpace: Gap);
    }

    public void PlayAppearAnimation()
    {
        ScrollView.FocusOnTop();
        foreach (var (index, view) in GetPetInventoryViewsInOrder().Index())
        {
            view.PlayEnableAnimation(index);
        }
    }

    public Button Reveal(PetType petType)
    {
        ScrollView.FocusOnItem(PetInventoryViews[petType]);
        return PetInventoryViews[petType].Button;
    }

    /// <summary>
    /// Tuples compare left to right, so rarity decides and level only breaks ties: a rarer pet at
    /// level 1 precedes a commoner one at level 20.
    /// </summary>
    private List<PetInventoryView> GetUnlockedViews() => [.. PetInventoryViews.Values.Where(static view => PetShortcuts.IsUnlocked(view.PetConfig))
        .OrderByDescending(static view => (view.PetConfig.RarityQuality, PetShortcuts.Save.GetPetLevel(view.PetConfig.PetType)))];

    /// <summary>
    /// False sorts before true, so pets that can be unlocked now come first; within both groups the
    /// lowest rarity leads.
    /// </summary>
    private List<PetInventoryView> GetLockedViews() => [.. PetInventoryViews.Values.Where(static view => !PetShortcuts.IsUnlocked(view.PetConfig))
        .OrderBy(static view => (!view.IsUnlockable, view.PetConfig.RarityQuality))];
}
