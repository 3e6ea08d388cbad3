using Engine;
using Game.Integration;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A tile with a free reward for a video, to put beside products.</summary>
public sealed class RewardShopUIElement : Element
{
    private readonly Kit.NotificationDot _indicator = new() { Anchor = Anchor.TopRight.WithCenterPivot(), Position = new(-14, -14) };

    public RewardShopUIElement(Sprite picture, string rewardName, RWAdSource rwAdSource)
    {
        Size = ProductTile.DefaultSize;
        Button.Setup(rwAdSource);
        Button.ViewUpdated += () => _indicator.Active = Button.IsUsable;
        Add(new ProductTile(Button, "frame_orange", rewardName)).Show(picture, $"{rwAdSource.RWCommands[0].GetCommand(null)?.Amount} FREE", pictureScale: 0.62f);
        Add(_indicator);
    }

    public GenericRewardedAdButton Button { get; } = new();

    /// <summary>Call when the screen opens.</summary>
    public void Init() => Button.Init();
}
