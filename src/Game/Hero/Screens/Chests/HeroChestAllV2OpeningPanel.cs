using Game.Data;
using Game.Levels.Screens;

namespace Game.Hero.Screens;

/// <summary>Everything that came out of several chests.</summary>
public sealed class HeroChestAllV2OpeningPanel : ItemListRevealDialog<CollectItemsAnimationView>
{
    public HeroChestAllV2OpeningPanel()
        : base(UIColor.Orange, "NEW GEAR!", maxHeight: 1100)
    {
        Add(GearButtons);
        GearButtons.Equip.Equipped += text => Worth = text;
    }

    public NewGearButtons GearButtons { get; } = new(height: 130) { Position = new(0, -665) };

    public override void Init()
    {
        base.Init();
        GearButtons.Offer(Items, presentation: this);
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
