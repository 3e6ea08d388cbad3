using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The row at the front of the progress line, which sells a level.</summary>
public sealed class ClaimExpWithDiamondButton : Element
{
    public const float Height = 128;

    private readonly Kit.CostButton _button;

    public ClaimExpWithDiamondButton()
    {
        Size = new(0, Height);
        Add(new Image { Color = Kit.Navy.Fade(0.35f), HitTest = HitTestMode.None }.WithAnchor(new(0, 0.5f), new(1, 0.5f))).Size = new(-40, 6);
        Add(new Image { Color = Kit.Outline, Size = new(38, Height), HitTest = HitTestMode.None });
        _button = Add(new Kit.CostButton(UIColor.Green, "NEXT LEVEL", 46)
        {
            Size = new(280, 112),
            Confirmed = BuyLevel,
        });
    }

    public ClaimExpWithDiamondButton SetPrice(float price)
    {
        _button.SetCost(CurrencyType.Diamond, price);
        return this;
    }

    /// <summary>Asks first, because a tap that is one too many for a reward's window lands here.</summary>
    private void BuyLevel()
    {
        var pass = TimelinePassManager.Instance;
        string question = $"Tap again to buy the missing {pass.GetRequiredExperience() - pass.Experience:0} XP for {PassTab.GetClaimExpWithDiamondButtonPrice():0} {CurrencyType.Diamond.InlineIcon()}.";
        if (UIManager.Instance.NotificationBoxController.Confirm(question, _button))
        {
            pass.TryBuyExperienceWithDiamond(_button);
        }
    }
}
