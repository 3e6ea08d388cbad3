/*
 * Lays out three diamond packs side by side under a banner. The constructor binds each card to its
 * product once, and Init refreshes the cards on opening, so that a card whose product is off sale
 * hides.
 */
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A page of selected products.</summary>
[Popup(PopupType.SpecialOffer)]
public sealed class SpecialOfferPopup : Popup
{
    private readonly List<BaseIAPProductUIElement> _iapProducts = [];

    public SpecialOfferPopup()
        : base("SPECIAL OFFER", UIColor.Red, 900, OfferBanner.Height + 620)
    {
        Window.Body.Add(new OfferBanner(UIColor.Red, "diamonds_cart", ["diamond"]));
        foreach (var (index, id) in new[] { "diamond_pack_1", "diamond_pack_2", "diamond_pack_3" }.Index())
        {
            // The centres fall at 130, 410 and 690, symmetric about 410, the middle of the banner.
            _iapProducts.Add(Window.Body.Add(new SingleIAPProductUIElement().CenterAt(130 + index * 280, OfferBanner.Height + 246)));
            _iapProducts[index].SetIAPProduct(Offer.GetProduct(id));
        }
    }

    public override void Init()
    {
        base.Init();
        _iapProducts.ForEach(static product => product.Init());
    }
}
