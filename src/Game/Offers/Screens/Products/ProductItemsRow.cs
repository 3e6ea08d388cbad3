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

    public void Show(IReadOnlyList<IAPProductItem> items)
    {
        while (_tiles.Count < items.Count)
        {
            _tiles.Add(Add(new IAPProductItemUIElement(_tileSize)));
        }

        for (int i = 0; i < _tiles.Count; i++)
        {
            _tiles[i].Active = i < items.Count;
            if (i < items.Count)
            {
                _tiles[i].Init(items[i]);
            }
        }
    }
}
