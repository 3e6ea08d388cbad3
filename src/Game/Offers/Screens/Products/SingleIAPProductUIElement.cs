/*
 * Fills a ProductTile from the first item of a product, with a halo color chosen by the item's
 * type and a "BEST" tag on top. The constructor builds the tile around the inherited PriceButton,
 * and the Show override repaints it for each product it is given.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A tile that sells a product by its first item.</summary>
public sealed class SingleIAPProductUIElement : BaseIAPProductUIElement
{
    private static readonly Color _diamondHalo = Color.FromHex("#7FD4FF");
    private static readonly Color _otherHalo = Color.FromHex("#FFD54A");

    private readonly ProductTile _tile;
    private readonly Kit.Tag _bestValue;

    public SingleIAPProductUIElement()
        : this("row")
    {
    }

    public SingleIAPProductUIElement(string background, string header = "")
        : base(46)
    {
        Size = ProductTile.DefaultSize;
        _tile = Add(new ProductTile(PriceButton, background, header));
        _bestValue = Add(new Kit.Tag(UIColor.Red, "BEST", 30) { Anchor = Anchor.TopRight, Position = new(-14, 10) });
    }

    protected override void Show(IAPProduct product)
    {
        // Needs a product with at least one item: an empty list throws here. Items after the first
        // aren't shown.
        var item = product.Items[0];
        _tile.Show(item.Icon, item.Caption, item.spriteImageScale);
        _tile.Halo.Color = item is DiamondItem ? _diamondHalo : _otherHalo;
        _bestValue.Active = item.showBestValue;
    }
}
