/*
 * Shows a diamond price on a cost button and, once the purchase is confirmed, asks
 * TimelinePassManager to try to buy the experience. The price comes from outside through SetPrice,
 * so the owner must call it again when the price changes.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The row at the front of the progress line, which sells the rest of the current level.</summary>
public sealed class ClaimExpWithDiamondButton : Element
{
    public const float Height = 128;

    private readonly Kit.CostButton _button;

    public ClaimExpWithDiamondButton()
    {
        Size = new(0, Height);
        Add(new Image { Color = Kit.Navy.Fade(0.35f), HitTest = HitTestMode.None }.WithAnchor(new(0, 0.5f), new(1, 0.5f))).Size = new(-40, 6);
        Add(new Image { Color = Kit.Outline, Size = new(38, Height), HitTest = HitTestMode.None });
        _button = Add(new Kit.CostButton(UIColor.Green, size: 52) { Size = new(240, 100), Confirmed = BuyLevel });
    }

    /// <summary>
    /// Returns the row itself so that calls can be chained.
    /// </summary>
    public ClaimExpWithDiamondButton SetPrice(float price)
    {
        _button.SetCost(CurrencyType.Diamond, price);
        return this;
    }

    private void BuyLevel() => TimelinePassManager.Instance.TryBuyExperienceWithDiamond(_button);
}
