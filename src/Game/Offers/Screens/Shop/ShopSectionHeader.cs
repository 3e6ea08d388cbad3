using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The bar above a section of the shop.</summary>
public sealed class ShopSectionHeader : Kit.Panel
{
    public const float Height = 76;

    public ShopSectionHeader(string title)
        : base("row_dark")
    {
        Size = new(ShopItem.FullWidth, Height);
        Add(new Kit.Text(title, 44) { Align = Anchor.Left }.Inset(34, 0, 500, 6));
    }
}
