using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>What the player may want to do at once with new gear. Each button appears only if it has something to do.</summary>
public sealed class NewGearButtons : Element
{
    public NewGearButtons(float height)
    {
        Size = new(1040, height);
        Layout = new Row { Spacing = 20, Align = Anchor.Center };
        Equip.Size = Merge.Size = new(500, height);
        Children = [Equip, Merge];
        Equip.Equipped += _ =>
        {
            Merge.RefreshGain();
            Merge.InLayout = false; // it stays where the player is about to tap
        };
    }

    public EquipBestButton Equip { get; } = new();

    public MergeAllButton Merge { get; } = new();

    public bool IsAnyShown => Equip.Active || Merge.Active;

    public void Offer(List<ItemQualityPair> items, DialogBase presentation)
    {
        Equip.Offer(items);
        Merge.InLayout = true;
        Merge.Offer(closes: presentation);
    }

    public void Hide() => Equip.Active = Merge.Active = false;
}
