using Game.Data;
using Game.Levels.Screens;

namespace Game.Hero.Screens;

/// <summary>Everything that came out of several chests.</summary>
public sealed class HeroChestAllV2OpeningPanel() : ItemListRevealDialog<CollectItemsAnimationView>(UIColor.Orange, "NEW GEAR!")
{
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

    protected override ItemQualityPair GetResult(ItemQualityPair item) => item;
}
