using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>A champion or pet of the profile's line-up, or an empty place.</summary>
public sealed class PlayerItemInventoryView : Kit.Panel
{
    public const float Width = 284, Height = 236;

    private readonly Kit.Icon _itemImage = new("paw", 172);
    private readonly Kit.Text _itemNameLabel = new(size: 36);
    private readonly Kit.Text _itemLevelLabel = new(size: 30) { Align = Anchor.Left };

    public PlayerItemInventoryView()
        : base("slot") => Children = [_itemImage.CenterAt(Width / 2, 102), _itemNameLabel.At(16, Height - 66, Width - 32, 48), _itemLevelLabel.At(20, 12, 120, 40)];

    public void Show(Rarity rarity, Sprite icon, string name, int level)
    {
        _itemImage.SetSprite(icon);
        Sprite = Kit.ColoredSprite("frame", rarity.UiColor);
        _itemImage.Color = Color.White;
        _itemImage.LocalScale = new(1);
        _itemNameLabel.Text = name;
        _itemLevelLabel.Text = $"{level}";
    }

    public void ShowEmpty(string hint)
    {
        _itemImage.SetSprite(Assets.Get<Sprite>(hint));
        Sprite = Assets.Get<Sprite>("inset");
        _itemImage.Color = Kit.Navy.Fade(0.25f);
        _itemImage.LocalScale = new(0.6f);
        _itemNameLabel.Text = "";
        _itemLevelLabel.Text = "";
    }
}
