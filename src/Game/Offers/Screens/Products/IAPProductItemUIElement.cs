using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The tile of one product item: its icon, and its amount or info text.</summary>
public sealed class IAPProductItemUIElement(float size = 180) : Kit.RewardView(UIColor.Blue, "diamond", "", size)
{
    public void Init(IAPProductItem item) => Show(item.FrameColor, item.Icon, item.Caption);
}
