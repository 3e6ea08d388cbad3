using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The bar above a section of the shop.</summary>
public sealed class ShopSectionHeader : Kit.Panel
{
    public const float Height = 76;

    /// <param name="note">A few words on the right.</param>
    public ShopSectionHeader(string title, string note = "")
        : base("row_dark")
    {
        Size = new(ShopItem.FullWidth, Height);
        Add(new Kit.Text(title, 44) { Align = Anchor.Left }.Inset(34, 0, 500, 6));
        Add(new Kit.Text(note, 32) { Align = Anchor.Right, Color = Kit.PaleBlue }.Inset(520, 0, 34, 6));
    }
}
