/*
 * Shows the free-diamond tile followed by the diamond packs in a grid, in a window sized to fit
 * them. Setup builds the tiles from the current shop layout and leaves out bundles; Init refreshes
 * the tiles before the base popup's Init runs.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The diamond packs and the free diamonds, over a screen that can't be left for the shop.</summary>
[Popup(PopupType.Shop)]
public sealed class ShopPopup : Popup
{
    private const float Width = 900;
    private const float Gap = 18;
    private const float TopMargin = 34;
    private const float FrameHeight = 124 + TopMargin + 44;
    private const int MaxPacksInTwoColumns = 3;

    private readonly List<ShopItem> _items = [];

    public ShopPopup()
        : base("GET DIAMONDS", UIColor.Purple, Width, 0) => CanvasOrder = Ui.CanvasOrder.Dialogs - 1;

    public override void Setup()
    {
        base.Setup();
        Window.Dimmer.Clicked += Exit;
        var packs = ShopRemoteConfig.Current.GetShopProductsContainer().DiamondPacks.Where(static entry => !entry.Product.IsBundleProduct()).ToList();
        int columns = packs.Count > MaxPacksInTwoColumns ? 3 : 2;
        // Counts the free tile as one more cell and rounds up: 3 packs give 2 columns and (3 + 2)
        // / 2 = 2 rows, 4 packs give 3 columns and (4 + 3) / 3 = 2 rows.
        int rows = (packs.Count + columns) / columns;
        // Shares an inner width of 820 between the columns: two columns get (820 + 18) / 2 - 18 =
        // 401 each.
        var cell = ProductTile.DefaultSize with { X = (Width - 80 + Gap) / columns - Gap };
        Window.Frame.Size = new(Width, FrameHeight + rows * (cell.Y + Gap));
        Window.Body.Layout = new GridLayout { Columns = columns, Cell = cell, Spacing = new(Gap), Padding = new(0, TopMargin, 0, 0), Align = Anchor.Top };

        _items.Add(Window.Body.Add(new RWShopItem()));
        _items.AddRange(packs.Select(pack => ShopItem.Create(pack, Window.Body)));
    }

    public override void Init()
    {
        _items.ForEach(static item => item.Init());
        base.Init();
    }
}
