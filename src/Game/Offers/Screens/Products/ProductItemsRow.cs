using Engine;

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

        for (int i = _tiles.Count; i < Items.Count; i++)
        {
            _tiles.Add(Add(new IAPProductItemUIElement(_tileSize)));
        }

        for (int i = 0; i < _tiles.Count; i++)
        {
            _tiles[i].Active = i < Items.Count;
            if (i < Items.Count)
            {
                _tiles[i].Init(Items[i]);
            }
        }
    }
}
