/*
 * Presents a single product with its price button and closes once that product is bought. Init
 * sets the product, the text and the picture on each call, but opens the dialog and subscribes to
 * PurchaseFlow.OnPurchaseCompleted only if it isn't enabled yet; Exit removes the subscription.
 * PriceButton.Product also serves as the record of what is on offer, which OnIAPCompleted compares
 * with the id it receives.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Offers one product on the spot, usually the diamond pack that covers what the player is missing.</summary>
public sealed class QuickIAPProductDialog : DialogBase
{
    private readonly Kit.Text _descriptionLabel, _amountLabel;
    private readonly Kit.Icon _picture;
    private readonly ProductItemsRow _items;

    public QuickIAPProductDialog()
        : base("", UIColor.Purple, 860, 980) => Window.Body.AddChildren(
            _descriptionLabel = new Kit.Paragraph(size: 50).CenterAt(390, 76, 760, 80),
            new Kit.Panel("frame_blue")
            {
                Children =
                [
                    new Element { ClipsChildren = true, Children = [new Kit.Rays(860, 0.35f), new Kit.Glow(520)] }.Inset(14, 14, 14, 20),
                    _picture = new Kit.Icon("diamond", 350) { Position = new(0, 46), Components = [new ScaleUpAndDown()] },
                    _amountLabel = new Kit.Text(size: 88) { TextStyle = Kit.GoldTextStyle }.CenterAt(390, 404, 700, 110),
                    _items = new ProductItemsRow(210) { Anchor = Anchor.Fill },
                ],
            }.At(0, 140, 780, 490),
            PriceButton = new IAPPriceButton(66) { Children = [new Kit.Shine()] }.CenterAt(390, 730, 480, 144));

    public IAPPriceButton PriceButton { get; }

    /// <summary>Opens the dialog, or replaces the product in place if the dialog is open.</summary>
    public void Init(IAPProduct product, string description)
    {
        PriceButton.Product = product;
        _descriptionLabel.Text = description;
        RefreshView(product);
        // An open dialog skips this block. A second subscription would outlive the single removal
        // in Exit and keep the handler running after the dialog has closed.
        if (!IsEnabled)
        {
            Init();
            PurchaseFlow.OnPurchaseCompleted += OnIAPCompleted;
        }
    }

    public override void Exit()
    {
        base.Exit();
        PriceButton.Product = null;
        PurchaseFlow.OnPurchaseCompleted -= OnIAPCompleted;
    }

    private void RefreshView(IAPProduct product)
    {
        Window.Title.Text = string.IsNullOrWhiteSpace(product.Title) ? "BUY NOW!" : product.Title;
        // A product with exactly one item gets the large picture and caption. The row receives
        // items only for a bundle, otherwise an empty list, so that nothing of a replaced product
        // is passed on.
        _picture.Active = _amountLabel.Active = product.Items.Count == 1;
        _items.Show(product.IsBundleProduct() ? product.Items : []);
        if (product.Items is [var item])
        {
            _picture.SetSprite(item.Icon);
            _amountLabel.Text = item.Caption;
        }
    }

    private void OnIAPCompleted(string productId, bool isPurchased)
    {
        // A failed purchase, or one of another product, leaves the dialog open.
        if (isPurchased && productId == PriceButton.Product?.id)
        {
            Exit();
        }
    }
}
