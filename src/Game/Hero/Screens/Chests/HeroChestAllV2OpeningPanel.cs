using Engine;
using Game.Data;
using Game.Levels.Screens;

namespace Game.Hero.Screens;

/// <summary>Everything that came out of several chests.</summary>
public sealed class HeroChestAllV2OpeningPanel : ItemListRevealDialog<CollectItemsAnimationView>
{
    public HeroChestAllV2OpeningPanel()
        : base(UIColor.Orange, "NEW GEAR!", maxHeight: 1100)
    {
        Add(new Element { Position = new(0, -665), Size = new(1040, 130), Layout = new Row { Spacing = 20, Align = Anchor.Center }, Children = [EquipButton, MergeButton] });
        EquipButton.Equipped += text => Worth = text;
    }

    public EquipBestButton EquipButton { get; } = new() { Size = new(500, 130) };

    public MergeAllButton MergeButton { get; } = new() { Size = new(500, 130) };

    public override void Init()
    {
        base.Init();
        EquipButton.Offer(Items);
        MergeButton.Offer(closes: this);
    }

    protected override string DescribeWorth(List<ItemQualityPair> items)
    {
        float power = 1;
        foreach (var slot in items.GroupBy(static pair => pair.Item.ItemSlotType))
        {
            power *= 1 + Math.Max(0, slot.Max(HeroShortcuts.GetPowerGain));
        }

        return PowerGain.DescribeRise(power - 1) is { Length: > 0 } gain
            ? $"Wear the best for {gain}!"
            : HeroShortcuts.DescribeSpareGear(items);
    }
}
