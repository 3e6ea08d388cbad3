using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.EnergyCapOffer)]
public sealed class EnergyCapOfferPopup : OfferPopup<EnergyCapOffer>
{
    private readonly EnergyCapView _view = new(hasSmallCapitals: true);

    public EnergyCapOfferPopup()
        : base("ENERGY BOOST", UIColor.Green, OfferLayout.Width, OfferLayout.Height)
    {
        Window.Body.Add(new OfferBanner(UIColor.Green, "energy_cap", ["energy"], hasWings: true));
        Window.Body.Add(new Kit.Panel("panel_dark").AtOfferDetails()).Add(_view.CenterAt(410, 136, EnergyCapView.Width, EnergyCapView.Height)).LocalScale = new(1.15f);
        Window.Body.Add(new IAPPriceButton(68) { Product = PurchaseFlow.GetProduct(EnergyCapOffer.ProductId), Children = { new Kit.Shine() } }.AtOfferPrice());
    }

    protected override void UpdateComponents() => _view.UpdateTexts();
}
