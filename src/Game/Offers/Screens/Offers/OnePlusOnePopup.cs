/*
 * Sells a product in the left half of the popup and unlocks free items in the right half once it
 * has been bought. The constructor builds both halves, and UpdateComponents switches them between
 * the two states by the offer's purchased count. It runs when the popup opens and again whenever
 * the offer raises OnPurchased.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.OnePlusOneOffer)]
public sealed class OnePlusOnePopup : OfferPopup<OnePlusOneOffer>
{
    private const float HalfWidth = 386;

    private readonly ProductItemsRow _firstProductItems = new(166);
    private readonly ProductItemsRow _secondProductItems = new(166);
    private readonly Kit.Icon _boughtMark = new("tick", 120);

    public OnePlusOnePopup()
        : base("ONE PLUS ONE", UIColor.Purple, 900, 1074)
    {
        Window.Body.Add(new OfferBanner(UIColor.Purple, "one_plus_one", ["energy", "diamond", "diamond", "energy"]));
        AddCountdown(436);
        AddHalf(0, "row", _firstProductItems, IAPButton).Add(_boughtMark.CenterAt(HalfWidth / 2, 306));
        // The right half starts at 820 - 386 = 434 and so ends at the banner's right edge. That
        // leaves a gap of 48 between the halves, and the plus mark sits on its centre at 410.
        AddHalf(820 - HalfWidth, "row_gold", _secondProductItems, FreeButton);
        Window.Body.Add(new Kit.Icon("plus_mark", 84).CenterAt(410, 618));
        FreeButton.SetText("Free");
        FreeButton.Clicked += ClaimFreeItems;
        Offer.OnPurchased += UpdateComponents;
    }

    public IAPPriceButton IAPButton { get; } = new(60) { Children = { new Kit.Shine() } };

    public IAPPriceButton FreeButton { get; } = new(60);

    protected override void UpdateComponents()
    {
        bool isBought = Offer.GetPurchasedCount() > 0;
        IAPButton.Product = Offer.IAPProduct;
        IAPButton.Active = !isBought;
        _boughtMark.Active = isBought;
        FreeButton.SetLockButton(!isBought);
        _firstProductItems.Show(Offer.IAPProduct.Items);
        _secondProductItems.Show(Offer.FreeItems);
    }

    private Element AddHalf(float x, string background, ProductItemsRow items, Button button) => Window.Body.Add(new Kit.Panel(background)
    {
        Children = [items.At(0, 34, HalfWidth, 180), button.At(24, 236, HalfWidth - 48, 140)],
    }.At(x, 494, HalfWidth, 400));

    /// <summary>
    /// SetLockButton changes only the look, so clicks still arrive before the purchase and have to
    /// be dropped here.
    /// </summary>
    private void ClaimFreeItems()
    {
        if (Offer.GetPurchasedCount() > 0)
        {
            Offer.Purchase();
        }
    }
}
