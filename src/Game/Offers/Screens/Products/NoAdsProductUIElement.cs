/*
 * Lays out a banner with a glow, an icon, a title and a price button. The base class binds the
 * product and controls visibility. Of the texts and pictures set here, only the title comes from
 * the product; the icon is fixed.
 */
using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The full-width banner that sells the removal of ads.</summary>
public sealed class NoAdsProductUIElement : BaseIAPProductUIElement
{
    private readonly Kit.Text _title;

    public NoAdsProductUIElement()
        : base(58)
    {
        Size = new(FullWidth, 250);
        Children =
        [
            new Kit.Panel("frame_red") { Anchor = Anchor.Fill },
            new Kit.Glow(240, 0.7f).CenterAt(140, 122),
            new Kit.Icon("no_ads_large", 200).CenterAt(140, 120),
            _title = new Kit.Text(size: 66) { Align = Anchor.Left, TextStyle = Kit.GoldTextStyle }.At(266, 80, 400, 84),
            PriceButton.At(696, 60, 300, 126),
        ];
    }

    protected override void Show(IAPProduct product) => _title.Text = product.Title;
}
