using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A titled section of the shop with a grid of tiles. It hides while all its tiles are hidden.</summary>
public sealed class ShopUIElementContainer : Element
{
    private const int MaxColumns = 3;
    private const float Gap = 14;

    private readonly GridLayout _grid = new() { Spacing = new(Gap), Align = Anchor.Top };

    public ShopUIElementContainer(ContainerType containerType)
    {
        ContainerType = containerType;
        Add(new ShopSectionHeader(containerType == ContainerType.Diamond ? "DIAMONDS" : "ENERGY")).Anchor = Anchor.Top;
        ItemsParent = Add(new Element { Layout = _grid }.Inset(0, ShopSectionHeader.Height + Gap, 0, 0));
    }

    public ContainerType ContainerType { get; }

    public Element ItemsParent { get; }

    /// <summary>Spreads the visible tiles over the full width, in rows of about equal length.</summary>
    public void Refresh()
    {
        int count = 0;
        foreach (var tile in ItemsParent.Children)
        {
            count += tile.Active ? 1 : 0;
        }

        Active = count > 0;
        if (Active)
        {
            int rows = (count + MaxColumns - 1) / MaxColumns;
            int columns = (count + rows - 1) / rows;
            _grid.Columns = columns;
            _grid.Cell = ProductTile.DefaultSize with { X = (ShopItem.FullWidth + Gap) / columns - Gap };
            Size = new(ShopItem.FullWidth, ShopSectionHeader.Height + rows * (_grid.Cell.Y + Gap));
        }
    }
}
