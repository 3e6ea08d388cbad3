using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Names a product and its price, and lets the player confirm or cancel the purchase.</summary>
public sealed class PurchaseDialog : DialogBase
{
    private readonly Kit.Text _productLabel = new(size: 64) { TextStyle = Kit.GoldTextStyle };
    private readonly Kit.Text _priceLabel = new(size: 84);
    private Action<bool>? _answered;

    public PurchaseDialog()
        : base("CONFIRM PURCHASE", UIColor.Green, 860, 780)
    {
        Window.Dimmer.Color = Color.Clear; // the panel behind dims the screen already
        Window.Body.AddChildren(
            new Kit.Panel("inset")
            {
                Children = [_productLabel.At(20, 24, 740, 90), _priceLabel.At(20, 120, 740, 110)],
            }.At(0, 28, 780, 256),
            new Kit.Paragraph("This version charges no money.\nYou get the product for free.", 42).At(0, 300, 780, 130),
            CancelButton.At(0, 456, 376, 140),
            ConfirmButton.At(404, 456, 376, 140));
        ConfirmButton.Clicked += () => Answer(true);
        CancelButton.Clicked += Exit;
    }

    public Kit.Button ConfirmButton { get; } = new(UIColor.Green, "CONFIRM", 54);

    public Kit.Button CancelButton { get; } = new(UIColor.Grey, "CANCEL", 54);

    /// <param name="answered">Called once, with true if the player confirms.</param>
    public void Init(IAPProduct product, Action<bool> answered)
    {
        _answered = answered;
        _productLabel.Text = product.Title;
        _priceLabel.Text = CurrencyUtils.GetLocalPrice(product.LocalizedPrice, product.IsoCurrencyCode);
        Init();
    }

    /// <summary>Closing the dialog cancels the purchase.</summary>
    public override void Exit() => Answer(false);

    private void Answer(bool isConfirmed)
    {
        base.Exit();
        var answered = _answered;
        _answered = null;
        answered?.Invoke(isConfirmed);
    }
}
