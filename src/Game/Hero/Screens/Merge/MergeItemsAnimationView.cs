using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Ui;
using System.Numerics;
using Engine;

namespace Game.Hero.Screens;

/// <summary>One merge in a list: three copies swirl into the better item.</summary>
public sealed class MergeItemsAnimationView : Element
{
    private const float Side = 200, MergeSeconds = 0.2f;
    private static readonly Vector2[] _offsets = [new(0, 90), new(-80, -60), new(80, -60)];

    private readonly Element _copiesParent;
    private readonly ItemMergeView[] _copies;
    private readonly ItemMergeView _result;
    private Sequence _sequence;

    public MergeItemsAnimationView()
    {
        HitTest = HitTestMode.None;
        _copiesParent = Add(new Element { HitTest = HitTestMode.None });
        _copies = [.. _offsets.Select(_ => _copiesParent.Add(new ItemMergeView(Side * 0.8f)))];
        _result = Add(new ItemMergeView(Side));
    }

    public bool IsAnimationPlaying => !_sequence.IsDone;

    /// <param name="pair">The item before the merge.</param>
    /// <param name="delay">Seconds until the animation starts; null shows its end.</param>
    public void Init(ItemQualityPair pair, float? delay)
    {
        CompleteAnimation();
        _result.RefreshVisuals(new ItemQualityPair(pair.Item, pair.Quality + 1));
        (_copiesParent.Alpha, _result.LocalScale) = (0, delay == null ? Vector3.One : Vector3.Zero);
        if (delay is not { } start)
        {
            return;
        }

        _copiesParent.LocalAngles = new(0, 0, 90);
        _sequence = Sequence.Of(this)
            .Insert(start, _copiesParent.RotateTo(Vector3.Zero, MergeSeconds).Ease(Ease.InCirc))
            .Insert(start, _copiesParent.FadeTo(1, MergeSeconds))
            .Insert(start + 0.16f, _result.ScaleTo(1, MergeSeconds).Ease(Ease.OutBack.Overshoot(3)));
        foreach (var (copy, offset) in _copies.Zip(_offsets))
        {
            copy.RefreshVisuals(pair);
            copy.Position = offset;
            _sequence.Insert(start, copy.SlideTo(Vector2.Zero, MergeSeconds).Ease(Ease.InBack));
        }
    }

    public void CompleteAnimation() => _sequence.Complete();
}
