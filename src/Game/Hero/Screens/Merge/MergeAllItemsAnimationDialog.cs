using Game.Core;
using Game.Data;

namespace Game.Hero.Screens;

/// <summary>The results of merging everything. It is given the items as they were before each merge.</summary>
public sealed class MergeAllItemsAnimationDialog() : ItemListRevealDialog<MergeItemsAnimationView>(UIColor.Purple, "MERGED!")
{
    private float _powerGain;

    /// <param name="powerGain">What the merges of worn items have added to the power.</param>
    public void Init(List<ItemQualityPair> items, float powerGain)
    {
        _powerGain = powerGain;
        Init(items);
    }

    /// <summary>Names the best result.</summary>
    protected override string DescribeWorth(List<ItemQualityPair> items)
    {
        var merged = items[^1].GetMerged();
        return $"{merged.Rarity.Name} {merged.Item.ItemName}!".Color(merged.Rarity.Color) + $"   {HeroShortcuts.DescribeMerge(merged, _powerGain)}";
    }

    protected override ItemQualityPair GetResult(ItemQualityPair item) => item.GetMerged();
}
