using Engine;
using Game.Integration;
using Game.Integration.Screens;

namespace Game.Offers.Screens;

/// <summary>A tile with a free reward for a video, to put beside products.</summary>
public sealed class RewardShopUIElement : Element
{
    public RewardShopUIElement(Sprite picture, RWAdSource rwAdSource)
    {
        Size = ProductTile.DefaultSize;
        Button.Setup(rwAdSource);
        Add(new ProductTile(Button, isFree: true)).Show(picture, $"{rwAdSource.RWCommands[0].GetCommand(null)?.Amount} FREE");
    }

    public GenericRewardedAdButton Button { get; } = new();

    /// <summary>Call when the screen opens.</summary>
    public void Init() => Button.Init();
}
