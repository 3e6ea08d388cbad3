using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A centred row with one tile per product item. Tiles are reused when the items change.</summary>
public sealed class ProductItemsRow : Element
{
    private readonly List<IAPProductItemUIElement> _tiles = [];
    private readonly float _tileSize;

    public ProductItemsRow(float tileSize = 180)
    {
        _tileSize = tileSize;
        Layout = new Row { Spacing = 16, Align = Anchor.Center };
    }

    /// <summary>The items on the tiles.</summary>
    public List<IAPProductItem> Items { get; private set; } = [];

    /// <summary>Leaves out the items that a purchase would skip, such as energy while energy is switched off.</summary>
    public void Show(IEnumerable<IAPProductItem> items)
    {
        Items = items.Where(static item => item.CanGrant).ToList();
        _tiles.ShowItems(Items.Count, _ => Add(new IAPProductItemUIElement(_tileSize)), (tile, index) => tile.Init(Items[index]));
    }
}
