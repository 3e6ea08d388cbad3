/*
 * Lets the player refill energy by watching a video or paying diamonds, and shows the present
 * amount and the time to the next unit. UpdateView redraws everything from the energy controller
 * and the offer; Init calls it once, and afterwards energy changes, a watched video and a purchase
 * do. The subscriptions last from Init to Exit, so the two must stay paired: a second Init without
 * Exit would subscribe the handlers twice.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration.Screens;

namespace Game.Ui;

/// <summary>Offers energy for a rewarded video or for diamonds.</summary>
[Popup(PopupType.PurchaseEnergy)]
public sealed class PurchaseEnergyPopup : Popup
{
    private readonly Kit.Title _headerText;
    private readonly Kit.Text _amountText, _nextText, _counterText;
    private readonly AddEnergyRwButtonV2 _addEnergyRwButton;
    private readonly Kit.Button _addEnergyDiamondButton;

    public PurchaseEnergyPopup()
        : base("ENERGY", UIColor.Orange, 900, 960)
    {
        ShowExitButtonImmediately = true;
        _headerText = Window.Title;
        Window.Body.Add(new Kit.Panel("inset")
        {
            ClipsChildren = true,
            Children =
            [
                new Kit.Rays(420, 0.8f).CenterAt(200, 165),
                new Kit.Icon("energy_jar", 270).CenterAt(200, 160),
                _amountText = new Kit.Text(size: 92) { Color = Kit.Gold }.CenterAt(560, 80, 400, 120),
                _nextText = new Kit.Paragraph("Next energy in").CenterAt(560, 166, 400, 46),
                _counterText = new Kit.Text(size: 66) { TabularDigits = true }.CenterAt(560, 226, 400, 86),
            ],
        }.At(0, 30, 820, 330));
        Window.Body.Add(_addEnergyRwButton = new AddEnergyRwButtonV2().At(0, 396, 820, 148));
        Window.Body.Add(_addEnergyDiamondButton = new Kit.Button(UIColor.Green, size: 62) { Clicked = Purchase }.At(0, 576, 820, 178));
    }

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    private static EnergyPurchasePopupController? Offer => EnergyManager.Instance.EnergyPurchasePopupController;

    /// <summary>
    /// Needs an offer that allows diamonds as well as enough of them, so a true result also means
    /// that Offer is not null.
    /// </summary>
    private static bool CanPay => Offer is { CanPurchaseByDiamond: true } offer && CurrencyManager.Instance.IsAffordable(CurrencyType.Diamond, offer.GetDiamondAmount());

    /// <summary>The caller sets a title that says why the popup opened.</summary>
    public void SetHeaderText(string header) => _headerText.Text = header;

    public override void Init()
    {
        base.Init();
        Energy.OnEnergyChanged += EnergyChanged;
        Energy.OnCounterChange += CounterChanged;
        _addEnergyRwButton.OnRwWatched += UpdateView;
        _addEnergyRwButton.Init();
        // Fills the view at once, as the events only report later changes.
        UpdateView();
    }

    public override void Exit()
    {
        base.Exit();
        Energy.OnEnergyChanged -= EnergyChanged;
        Energy.OnCounterChange -= CounterChanged;
        _addEnergyRwButton.OnRwWatched -= UpdateView;
    }

    private void EnergyChanged(int energy) => UpdateView();

    /// <summary>The counter is a time, or a word when energy is full.</summary>
    private void CounterChanged(string counter) => (_counterText.Text, _nextText.Active) = (counter, counter.Contains(':'));

    private void UpdateView()
    {
        _amountText.Text = $"{Energy.GetCurrentEnergy()}/{Energy.MaxEnergy}";
        // Goes through the same handler as the event, so the caption follows the text: "04:59" has
        // a colon and shows "Next energy in", while a word without one hides it.
        CounterChanged(Energy.GetCounterStringToNextEnergy());
        // Without an offer the button is hidden and its texts are left alone.
        _addEnergyDiamondButton.Active = Offer is { CanPurchaseByDiamond: true };
        if (Offer is { } offer)
        {
            _addEnergyDiamondButton.Caption = $"+{offer.GetEnergyAmountFromDiamond()} ENERGY";
            _addEnergyDiamondButton.Text = $"{"DiamondPurple".SpriteName()} {offer.GetDiamondAmount()}";
            // Changes only the look. The button must still take clicks, because Purchase sends a
            // player who can't pay to the shop.
            _addEnergyDiamondButton.LooksDisabled = !CanPay;
        }
    }

    private void Purchase()
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, false);
        // Checked again at the click rather than taken from the button's look, since the balance
        // may have changed after the last UpdateView.
        if (CanPay)
        {
            Offer!.PurchaseEnergyByDiamond();
            UpdateView();
        }
        else
        {
            UIManager.Instance.Navigation.SlideTo(NavigationState.Shop);
            // Closes the popup so that it doesn't cover the shop, and drops the subscriptions.
            Exit();
        }
    }
}
