/*
 * Sells whichever product the timeline offer currently points at, in the layout shared by
 * single-product popups. The constructor only places the controls. UpdateComponents fills in
 * title, price, pictures and items on each opening, because the base class calls it from Init
 * while the offer is on sale.
 */
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.TimelineOffer)]
public sealed class TimelineOfferPopup : OfferPopup<TimelineOffer>
{
    private readonly OfferBanner _banner = new(UIColor.Blue, "timeline", []);
    private readonly Kit.Icon _leftImage = new("star", 190);
    private readonly Kit.Icon _rightImage = new("star", 190);
    private readonly ProductItemsRow _items = new(220);
    private readonly IAPPriceButton _iapPriceButton = new(68) { Children = { new Kit.Shine() } };

    public TimelineOfferPopup()
        : base("", UIColor.Blue, OfferLayout.Width, OfferLayout.Height)
    {
        Window.Body.Add(_banner);
        // The side images sit 250 to either side of the banner's centre at 410, halfway down its
        // height of 360.
        _banner.Add(_leftImage.CenterAt(160, 180));
        _banner.Add(_rightImage.CenterAt(660, 180));
        Window.Body.Add(new Kit.Panel("inset") { Children = [_items.Inset(0, 0, 0, 0)] }.AtOfferDetails());
        Window.Body.Add(_iapPriceButton.AtOfferPrice());
    }

    protected override void UpdateComponents()
    {
        var product = Offer.CurrentTimelineIAPProduct;
        var images = Offer.GetCurrentImageConfig();
        Window.Title.Text = product.Title;
        _iapPriceButton.Product = product;
        _banner.Header.Icon.SetSprite(images.ButtonImage);
        _leftImage.SetSprite(images.PopupLeftImage);
        _rightImage.SetSprite(images.PopupRightImage);
        _items.Show(product.Items);
    }
}
