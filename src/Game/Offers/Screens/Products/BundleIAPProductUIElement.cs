/*
 * Shows one product as a wide card with a coloured header, a row of item tiles and a price button.
 * The base class binds the product and decides whether the card is visible. Show fills the card
 * when a product is set, and UpdateSelfView refills the tiles at each later refresh.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A full-width card that sells a product with up to three items.</summary>
public class BundleIAPProductUIElement : BaseIAPProductUIElement
{
    private const float Height = 330, HeaderHeight = 100;

    private readonly Kit.Panel _header;
    private readonly Kit.Text _productNameLabel;
    private readonly ProductItemsRow _items;

    public BundleIAPProductUIElement()
        : base(62)
    {
        Size = new(FullWidth, Height);
        Children =
        [
            new Kit.Panel("panel") { Anchor = Anchor.Fill },
            _header = new Kit.Panel("header_purple").At(0, 0, FullWidth, HeaderHeight),
            _productNameLabel = new Kit.Text(size: 54) { Align = Anchor.Left }.At(42, 10, 560, 76),
            _items = new ProductItemsRow().At(32, 114, 572, 180),
            PriceButton.At(644, 142, 352, 130),
        ];
        PriceButton.Add(new Kit.Shine());
    }

    /// <summary>An item may have become available since the tiles were filled.</summary>
    public override void UpdateSelfView()
    {
        // The tiles are refilled before the base call, which reports the updated view. IapProduct
        // throws if no product has been set yet.
        _items.Show(IapProduct.Items);
        base.UpdateSelfView();
    }

    protected override void Show(IAPProduct product)
    {
        _header.Sprite = Kit.ColoredSprite("header", product.IsOnceOnly ? UIColor.Purple : UIColor.Green);
        _productNameLabel.Text = product.Title;
        _items.Show(product.Items);
    }
}
