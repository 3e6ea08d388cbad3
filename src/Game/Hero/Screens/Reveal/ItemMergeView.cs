/*
 * Draws a sprite at 76% of the side on a frame coloured by rarity. The grey frame and star from
 * the constructor stay until RefreshVisuals or Show replaces them, and either can be called again
 * to reuse the view.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>An item's icon in its rarity's frame. Takes no input.</summary>
public sealed class ItemMergeView : Kit.Panel
{
    private readonly Kit.Icon _icon;

    public ItemMergeView(float side)
        : base("frame_grey")
    {
        Anchor = Anchor.Center;
        Size = new(side);
        HitTest = HitTestMode.None;
        _icon = Add(new Kit.Icon("star", side * 0.76f));
    }

    public void RefreshVisuals(ItemQualityPair pair) => Show(pair.Rarity, pair.Item.ItemSprite);

    public void Show(Rarity rarity, Sprite icon)
    {
        _icon.SetSprite(icon);
        Sprite = Kit.ColoredSprite("frame", rarity.UiColor);
    }
}
