/*
 * Offers a fixed number of summons at a cost that is asked from the save each time it is needed.
 * Refresh shows that cost, with the dot and the balance only when it is in eggs. A confirmed click
 * runs the override or Summon, and a refused one leads to a diamond offer.
 */
using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>Summons for eggs if there are enough, else for diamonds.</summary>
public sealed class PetSummonButton : Kit.CostButton
{
    private readonly PetsTab _tab;
    private readonly int _count;
    private readonly Kit.NotificationDot _indicator = new();
    private Action? _override;

    public PetSummonButton(PetsTab tab, UIColor color, int count)
        : base(color, $"{"paw".SpriteName()} x{count}", 54)
    {
        _tab = tab;
        _count = count;
        Refused = OfferDiamonds;
        // The override is looked up at the click, so it can be set or cleared at any time after
        // construction.
        Confirmed = () => (_override ?? Summon)();
        Add(_indicator);
    }

    /// <summary>Replaces the summon until it is cleared with null.</summary>
    public void OverrideOnClick(Action? action) => _override = action;

    public void Refresh()
    {
        var cost = GetSummonCost();
        _indicator.Active = ShowsBalance = cost.CurrencyType == CurrencyType.PetEgg;
        SetCost(cost.CurrencyType, cost.Value);
    }

    public CurrencyModification GetSummonCost() => PetShortcuts.Save.GetSummonCost(_count);

    private void Summon()
    {
        if (PetShortcuts.Save.TryCollectPet(out var pets, GetSummonCost(), _count))
        {
            _tab.OpenPetCollectDialog(pets);
        }
    }

    /// <summary>
    /// Asks for the shortfall alone: a cost of 300 with a balance of 120 asks for 180 diamonds.
    /// </summary>
    private void OfferDiamonds(CurrencyType missing) =>
        ShopPanel.OpenQuickIapProductDialogForMinimumDiamondProduct(GetSummonCost().Value - CurrencyType.Diamond.Balance());
}
