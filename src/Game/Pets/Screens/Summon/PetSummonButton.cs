using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>Summons for eggs if there are enough, else for diamonds.</summary>
public sealed class PetSummonButton : Kit.Button
{
    private readonly PetsTab _tab;
    private readonly int _count;
    private readonly float _priceInDiamond;
    private readonly Kit.NotificationDot _indicator = new();
    private Action? _onClickOverrideAction;

    public PetSummonButton(PetsTab tab, UIColor color, int count, float priceInDiamond)
        : base(color, size: 54)
    {
        _tab = tab;
        _count = count;
        _priceInDiamond = priceInDiamond;
        Caption = $"SUMMON x{count}";
        Clicked = OnClick;
        Add(_indicator);
    }

    public CurrencyModification GetSummonCost() => PetsUtils.CanPay(CurrencyType.PetEgg, _count) ? new(CurrencyType.PetEgg, _count) : new(CurrencyType.Diamond, _priceInDiamond);

    /// <summary>Replaces the summon until it is cleared with null.</summary>
    public void OverrideOnClick(Action? action) => _onClickOverrideAction = action;

    public void Refresh()
    {
        var currency = GetSummonCost().CurrencyType;
        _indicator.Active = currency == CurrencyType.PetEgg;
        LooksDisabled = !_indicator.Active && !PetsUtils.CanPay(currency, _priceInDiamond);
        Text = $"{currency.InlineIcon()} {(_indicator.Active ? BalanceFormatter.FormatFraction(currency.Balance(), _count) : BalanceFormatter.FormatCurrency(_priceInDiamond))}";
    }

    private void OnClick()
    {
        Haptics.Tap();
        List<PetType> pets = [];
        if (_onClickOverrideAction != null)
        {
            _onClickOverrideAction();
        }
        else if (RewardGranter.Grant(() => PetShortcuts.Save.TryCollectPet(out pets, GetSummonCost(), _count)))
        {
            _tab.OpenPetCollectDialog(pets);
        }
        else
        {
            ShopPanel.OpenQuickIapProductDialogForMinimumDiamondProduct(_priceInDiamond - CurrencyType.Diamond.Balance());
        }
    }
}
