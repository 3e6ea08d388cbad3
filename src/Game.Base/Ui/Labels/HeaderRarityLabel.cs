using Game.Data;

namespace Game.Ui;

/// <summary>A tag with a rarity's name in its colour.</summary>
public sealed class HeaderRarityLabel(float size = 34) : Kit.Tag(UIColor.Grey, "", size)
{
    public void SetView(Rarity rarity)
    {
        Sprite = rarity.RarityLabelBackground;
        Text = rarity.Name.ToUpperInvariant();
    }
}
