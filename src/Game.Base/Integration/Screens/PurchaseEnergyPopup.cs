using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>Offers energy for a rewarded video or for diamonds.</summary>
[Popup(PopupType.PurchaseEnergy)]
public sealed class PurchaseEnergyPopup : Popup
{
    private readonly Kit.Paragraph _rwRemainingAmountText = new();
    private readonly AddEnergyRwButtonV2 _addEnergyRwButton = new();
    private readonly Kit.CostButton _addEnergyDiamondButton;

    public PurchaseEnergyPopup()
        : base("ENERGY", UIColor.Orange, 900, 624)
    {
        Window.Body.Add(_addEnergyRwButton.At(0, 30, 820, 148));
        Window.Body.Add(_rwRemainingAmountText.At(0, 186, 820, 50));
        Window.Body.Add(_addEnergyDiamondButton = new Kit.CostButton(UIColor.Green, size: 62) { Confirmed = Purchase, Refused = _ => GoToShop() }.At(0, 258, 820, 178));
        ShowBalance(CurrencyType.Diamond);
        _addEnergyRwButton.OnRwWatched += UpdateView;
    }

    private static EnergyPurchasePopupController? Offer => EnergyManager.Instance.EnergyPurchasePopupController;

    public override void Init()
    {
        base.Init();
        _addEnergyRwButton.Init();
        UpdateView();
        DataDailyCalculator.OnDailyCalculatorCheck += UpdateView; // the first price of the day returns at midnight
    }

    public override void Exit()
    {
        DataDailyCalculator.OnDailyCalculatorCheck -= UpdateView;
        base.Exit();
    }

    private void UpdateView()
    {
        _addEnergyDiamondButton.Active = Offer is { CanPurchaseByDiamond: true };
        if (Offer is { } offer)
        {
            _rwRemainingAmountText.Text = RecurringText.Of($"Remaining amount today: {Math.Max(0, offer.GetEnergyRWDailyRemainingAmount())}");
            _addEnergyDiamondButton.Caption = RecurringText.Of($"+{offer.GetEnergyAmountFromDiamond()} ENERGY");
            _addEnergyDiamondButton.SetCost(CurrencyType.Diamond, offer.GetDiamondAmount());
        }
    }

    private void Purchase()
    {
        Offer!.PurchaseEnergyByDiamond();
        UpdateView();
    }

    /// <summary>The energy label also opens this popup on the result screens, where the menu's shop is out of reach.</summary>
    private void GoToShop()
    {
        if (UIManager.Instance.CurrentState != State.Menu)
        {
            UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Shop);
            return;
        }

        UIManager.Instance.Navigation.SlideTo(NavigationState.Shop);
        Exit();
    }
}
