/*
 * Shows one item view that grows elastically while it fades in. The sibling index delays its
 * start, so that a list appears one by one: at 0.05 seconds each, index 10 waits half a second.
 */
using System.Numerics;
using Engine;

namespace Game.Hero.Screens;

/// <summary>One item out of many chests, which springs into its place.</summary>
public sealed class CollectItemsAnimationView : ItemAnimationView
{
    private const float DelayBySiblingIndex = 0.05f;

    private readonly ItemMergeView _itemView = new(Side);

    public CollectItemsAnimationView() => Add(_itemView);

    protected override void ShowResult(ItemQualityPair pair) => _itemView.RefreshVisuals(pair);

    protected override Sequence PlayAnimation(int siblingIndex) => Sequence.Of(this)
        .Interval(DelayBySiblingIndex * siblingIndex)
        .Append(_itemView.ScaleTo(1, 1).From(Vector3.Zero).Ease(Ease.OutElastic))
        .Join(_itemView.FadeTo(1, 0.8f).From(0));
}
