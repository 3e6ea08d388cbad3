/*
 * ShowResult paints the merged item and three copies of the source pair, then hides the copies,
 * which is already the end state. The base class calls PlayAnimation after it only for a cell that
 * has a turn; that method shows the copies again, rewinds them and returns the sequence, which the
 * base keeps.
 */
using System.Numerics;
using Engine;

namespace Game.Hero.Screens;

/// <summary>One merge in a list: three copies swirl into the better item.</summary>
public sealed class MergeItemsAnimationView : ItemAnimationView
{
    private const float DelayBySiblingIndex = 0.04f, MergeSeconds = 0.2f;

    private static readonly Vector2[] _offsets = [new(0, 90), new(-80, -60), new(80, -60)];

    private readonly Element _copiesParent = new();
    private readonly ItemMergeView[] _copies;
    private readonly ItemMergeView _result = new(Side);

    public MergeItemsAnimationView()
    {
        _copies = [.. _offsets.Select(_ => _copiesParent.Add(new ItemMergeView(Side * 0.8f)))];
        Children = [_copiesParent, _result];
    }

    protected override void ShowResult(ItemQualityPair pair)
    {
        _result.RefreshVisuals(pair.GetMerged());
        Array.ForEach(_copies, copy => copy.RefreshVisuals(pair));
        _copiesParent.Active = false;
    }

    protected override Sequence PlayAnimation(int siblingIndex)
    {
        float start = DelayBySiblingIndex * siblingIndex;
        _copiesParent.Active = true;
        _copiesParent.LocalAngles = new(0, 0, 90);
        // With sibling index 3 the copies start at 0.12 s and meet at 0.32 s, while the result
        // starts to grow at 0.28 s. That overlap covers the gap between copies and result, and the
        // copies are hidden once the whole sequence ends.
        var sequence = Sequence.Of(this)
            .Insert(start, _copiesParent.RotateTo(Vector3.Zero, MergeSeconds).Ease(Ease.InCirc))
            .Insert(start, _copiesParent.FadeTo(1, MergeSeconds).From(0))
            .Insert(start + 0.16f, _result.ScaleTo(1, MergeSeconds).From(Vector3.Zero).Ease(Ease.OutBack.Overshoot(3)));
        foreach (var (copy, offset) in _copies.Zip(_offsets))
        {
            sequence.Insert(start, copy.SlideTo(Vector2.Zero, MergeSeconds).From(offset).Ease(Ease.InBack));
        }

        return sequence.OnComplete(() => _copiesParent.Active = false);
    }
}
