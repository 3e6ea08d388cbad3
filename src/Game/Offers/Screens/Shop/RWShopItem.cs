/*
 * Wraps a FreeDiamondRwButton in a shop tile. Each Init shows the diamond amount from the ad
 * source's command config and then starts the button, whose ViewUpdated event is passed on to the
 * shop through ReportUpdatedView.
 */
using Engine;
using Game.Core;
using Game.Integration;
using Game.Integration.Screens;

namespace Game.Offers.Screens;

/// <summary>The tile of the free daily diamonds.</summary>
public sealed class RWShopItem : ShopItem
{
    private readonly ProductTile _tile;

    public RWShopItem()
    {
        Size = ProductTile.DefaultSize;
        _tile = Add(new ProductTile(Button, "row_gold"));
        Button.ViewUpdated += ReportUpdatedView;
    }

    public FreeDiamondRwButton Button { get; } = new();

    public override void Init()
    {
        _tile.Show(Assets.Get<Sprite>("diamonds_few"), BalanceFormatter.FormatCurrency(Button.RwAdSource!.GetCommandConfig<RwAddDiamondCommandConfig>().DiamondAmount));
        Button.Init();
    }
}
