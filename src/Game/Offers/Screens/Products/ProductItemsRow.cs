using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A centred row with one tile per product item. Tiles are reused when the items change.</summary>
public sealed class ProductItemsRow : Element
{
    private readonly List<IAPProductItemUIElement> _tiles = [];
    private readonly Func<int, IAPProductItemUIElement> _addTile;
    private readonly Action<IAPProductItemUIElement, int> _fillTile;

    public ProductItemsRow(float tileSize = 180)
    {
        _addTile = _ => Add(new IAPProductItemUIElement(tileSize));
        _fillTile = (tile, index) => tile.Init(Items[index]);
        Layout = new Row { Spacing = 16, Align = Anchor.Center };
    }

    /// <summary>The items on the tiles.</summary>
    public List<IAPProductItem> Items { get; } = [];

    /// <summary>Leaves out the items that a purchase would skip, such as energy while energy is switched off.</summary>
    public void Show(List<IAPProductItem> items)
    {
        Items.Clear();
        foreach (var item in items)
        {
            if (item.CanGrant)
            {
                Items.Add(item);
            }
        }

        _tiles.ShowItems(Items.Count, _addTile, _fillTile);
    }
}
