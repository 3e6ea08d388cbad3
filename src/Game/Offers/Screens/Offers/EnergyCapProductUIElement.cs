using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The energy cap offer in the shop. While the raise runs, it shows the time left instead of the price.</summary>
public sealed class EnergyCapProductUIElement : BaseIAPProductUIElement
{
    private readonly EnergyCapOffer _energyCapOffer = OfferManager.Instance.GetOffer<EnergyCapOffer>();
    private readonly Kit.Text _title = new(size: 54) { Align = Anchor.Left };
    private readonly EnergyCapView _view = new();

    public EnergyCapProductUIElement()
        : base(62)
    {
        Size = new(FullWidth, 340);
        Children =
        [
            new Kit.Panel("panel") { Anchor = Anchor.Fill },
            new Kit.Panel("header_green").At(0, 0, FullWidth, 100),
            _title.At(42, 10, 560, 76),
            new Kit.Icon("energy_cap", 130).CenterAt(FullWidth - 90, 52),
            _view.At(32, 110, EnergyCapView.Width, EnergyCapView.Height),
            PriceButton.At(660, 146, 336, 130),
        ];
        _energyCapOffer.OnOfferActivate += UpdateSelfView;
        _energyCapOffer.OnOfferComplete += UpdateSelfView;
    }

    protected override bool IsOnSale => _energyCapOffer.IsRunning;

    public override void UpdateSelfView()
    {
        PriceButton.Active = !_energyCapOffer.IsEnergyCapPurchased();
        _view.CenterAt(PriceButton.Active ? 332 : FullWidth / 2, 210, EnergyCapView.Width, EnergyCapView.Height);
        _view.UpdateTexts();
        base.UpdateSelfView();
    }

    protected override void Show(IAPProduct product) => _title.Text = product.Title;
}
