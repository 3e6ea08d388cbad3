using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>A card for every pet: the unlocked ones first, then those still to unlock.</summary>
public sealed class PetsInventoryContainer : Element
{
    private const int Columns = 4;
    private const float Gap = 12, Margin = 24, HeaderHeight = 76;

    private readonly PetsTab _tab;
    private readonly ScrollView _scrollView = new() { Anchor = Anchor.Fill, Content = new Element { Anchor = Anchor.FillTop } };
    private readonly Kit.SectionHeader _lockedHeader = new("PETS TO UNLOCK");
    private readonly Button _raycastBlocker;

    public PetsInventoryContainer(PetsTab tab)
    {
        _tab = tab;
        Add(_scrollView).Content.Add(_lockedHeader);
        foreach (var pet in PetViews.Config.PetConfigs)
        {
            PetInventoryViews[pet.PetType] = _scrollView.Content.Add(new PetInventoryView(pet, tab));
        }

        Add(_raycastBlocker = new Button { Anchor = Anchor.Fill, Color = Kit.DimColor.Fade(0.75f), Clicked = () => tab.SetState(PetsTabState.Default) });
        _raycastBlocker.Add(new Kit.Prompt("Tap the pet to replace", 64) { Size = new(960, 100) });
    }

    public Dictionary<PetType, PetInventoryView> PetInventoryViews { get; } = [];

    public List<PetInventoryView> GetPetInventoryViewsInOrder() => [.. GetUnlockedViews(), .. GetLockedViews()];

    public void Refresh()
    {
        _raycastBlocker.Active = _tab.PetsTabState == PetsTabState.ClickSlotToSwapPets;
        var locked = GetLockedViews();
        float y = Place(GetUnlockedViews(), Gap);
        _lockedHeader.At(Margin, y, 1032, HeaderHeight).Active = locked.Count > 0;
        _scrollView.Content.Size = new(0, Place(locked, locked.Count > 0 ? y + HeaderHeight + Gap : y));
    }

    public void PlayAppearAnimation()
    {
        _scrollView.FocusOnTop();
        foreach (var (index, view) in GetPetInventoryViewsInOrder().Index())
        {
            view.PlayEnableAnimation(0.02f * index);
        }
    }

    public Button Reveal(PetType petType)
    {
        _scrollView.FocusOnItem(PetInventoryViews[petType]);
        return PetInventoryViews[petType].Button;
    }

    /// <summary>Returns the y below the last row.</summary>
    private static float Place(List<PetInventoryView> views, float top)
    {
        var step = PetInventoryView.CardSize + new Vector2(Gap);
        foreach (var (index, view) in views.Index())
        {
            view.At(Margin + index % Columns * step.X, top + index / Columns * step.Y, step.X - Gap, step.Y - Gap).Refresh();
        }

        return top + (views.Count + Columns - 1) / Columns * step.Y;
    }

    private List<PetInventoryView> GetUnlockedViews() => [.. PetInventoryViews.Values.Where(static view => PetViews.IsUnlocked(view.PetConfig))
        .OrderByDescending(static view => (view.PetConfig.RarityQuality, PetViews.Save.GetPetLevel(view.PetConfig.PetType)))];

    private List<PetInventoryView> GetLockedViews() => [.. PetInventoryViews.Values.Where(static view => !PetViews.IsUnlocked(view.PetConfig))
        .OrderBy(static view => (!view.IsUnlockable, view.PetConfig.RarityQuality))];
}
