using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>
/// Hatches all eggs that are too few for a large summon. When they are enough, the small summon hatches one, beside the large one.
/// With too few eggs, diamonds pay.
/// </summary>
public sealed class PetSummonButton : Kit.CostButton
{
    private readonly PetsTab _tab;
    private readonly int _minCount;
    private readonly Kit.NotificationDot _indicator = new();
    private Action? _override;

    public PetSummonButton(PetsTab tab, UIColor color, int minCount)
        : base(color, size: 54)
    {
        _tab = tab;
        _minCount = minCount;
        Refused = OfferDiamonds;
        Confirmed = () => (_override ?? ConfirmSummon)();
        Add(_indicator);
    }

    /// <summary>An overridden summon hatches the fewest eggs.</summary>
    private int Count => _override == null && (int)CurrencyType.PetEgg.Balance() is < PetsConfig.LargeSummonCount and var eggs ? Math.Max(eggs, _minCount) : _minCount;

    /// <summary>Replaces the summon until it is cleared with null.</summary>
    public void OverrideOnClick(Action? action)
    {
        _override = action;
        Refresh();
    }

    public void Refresh()
    {
        var cost = GetSummonCost();
        Caption = RecurringText.Of($"SUMMON x{Count}");
        _indicator.Active = ShowsBalance = cost.CurrencyType == CurrencyType.PetEgg;
        SetCost(cost.CurrencyType, cost.Value);
    }

    public CurrencyModification GetSummonCost() => PetShortcuts.Save.GetSummonCost(Count);

    /// <summary>Asks before it takes diamonds, because the button beside it takes eggs.</summary>
    private void ConfirmSummon()
    {
        var cost = GetSummonCost();
        if (cost.CurrencyType != CurrencyType.Diamond
            || UIManager.Instance.NotificationBoxController.Confirm($"Tap again to summon for {cost.Value:0} {CurrencyType.Diamond.InlineIcon()}.", this))
        {
            Summon();
        }
    }

    private void Summon()
    {
        if (PetShortcuts.Save.TryCollectPet(out var pets, GetSummonCost(), Count))
        {
            _tab.OpenPetCollectDialog(pets);
        }
    }

    private void OfferDiamonds(CurrencyType missing) =>
        ShopPanel.OpenQuickIapProductDialogForMinimumDiamondProduct(GetSummonCost().Value - CurrencyType.Diamond.Balance());
}
