/*
 * Plays a merge that has already been made, as one timed sequence. Init finishes any running
 * animation, places the copies over those of the tapped group and builds the sequence: Gather adds
 * the stacking and the flight, and Reveal adds the flash, the texts and the swap to the merged
 * item, beginning when the last copy lands. The last view in _itemMergeViews plays both a copy and
 * the result.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>One merge: the copies stack, fly together, and turn into the better item in a flash.</summary>
public sealed class MergeItemAnimationDialog : ItemRevealDialog
{
    private const float Side = 340, StackOffset = 20, StepSeconds = 0.3f, ResultScale = 1.25f;
    private static readonly Vector2 _center = new(0, 100);
    private static readonly Vector2 _stack = new(0, 360);

    private readonly List<ItemMergeView> _itemMergeViews;
    private readonly RevealShine _shine = new() { Position = _center };
    private readonly Kit.Glow _flash = new(1000, 0) { Position = _center };
    private readonly Kit.Text _nameText = new(size: 96) { Position = new(0, -240), Size = new(980, 130) };
    private readonly Kit.Text _rarityText = new(size: 72) { Position = new(0, -350), Size = new(980, 100) };

    private Sequence _sequence;
    private Tween _typing;

    public MergeItemAnimationDialog()
        : base(UIColor.Purple, "MERGED!")
    {
        // The same count that HeroItemV2MergeDialog gives its groups, so Init can pair the views
        // by index.
        _itemMergeViews = [.. Enumerable.Range(0, HeroManager.Instance.ItemConfig.CountToMergeItems).Select(static _ => new ItemMergeView(Side))];
        Scene.Add(new Element { Children = [_shine, .. _itemMergeViews, _flash, _nameText, _rarityText] });
    }

    public override bool IsAnimationPlaying => !_sequence.IsDone;

    /// <param name="group">The tapped group, on which the animation starts.</param>
    public void Init(ItemMergeGroupView group)
    {
        var pair = group.ItemQualityPair;
        CompleteAnimation();
        Init();
        foreach (var (index, view) in _itemMergeViews.Index())
        {
            view.RefreshVisuals(pair);
            view.Position = GetCenter(group.ItemMergeViews[index]);
            // This is 190 / 340, about 0.56, so the large copies start at the size of the group's
            // pictures.
            view.LocalScale = new(ItemMergeGroupView.PictureSide / Side);
        }

        _nameText.Text = pair.Item.ItemName.ToUpperInvariant();
        (_rarityText.Text, _rarityText.Color) = Describe(pair);
        _shine.Hide();
        _nameText.LocalScale = Vector3.Zero;
        _rarityText.Alpha = 0;
        _flash.Alpha = 0;
        Hint.Alpha = 0;
        _sequence = Sequence.Of(this);
        // Gather runs first, as an argument, and its return value is the start of the reveal.
        Reveal(pair.GetMerged(), Gather());
        AudioManager.Instance.PlayAudio(AudioTypes.CardAnimation);
    }

    protected override void CompleteAnimation()
    {
        // Callbacks must run, since the swap to the merged item happens in one. That callback also
        // starts _typing, so the typing is completed second.
        _sequence.Complete(withCallbacks: true);
        _typing.Complete();
    }

    private static (string Name, Color Color) Describe(ItemQualityPair pair) => (pair.Rarity.Name.ToUpperInvariant(), pair.Rarity.Color);

    /// <summary>
    /// The midpoint of the source's opposite corners minus that of this dialog, which gives the
    /// source's place relative to the dialog's centre.
    /// </summary>
    private Vector2 GetCenter(Element source) => (source.GetCorner(0) + source.GetCorner(2) - GetCorner(0) - GetCorner(2)) / 2;

    /// <summary>Returns the time at which the last copy arrives in the centre.</summary>
    private float Gather()
    {
        float flight = 0;
        foreach (var (index, view) in _itemMergeViews.Index())
        {
            // Each further copy flies 0.2 seconds longer. With three copies the flights last 0.3,
            // 0.5 and 0.7 seconds after the 0.3 of stacking, so the last lands at 1.0.
            flight = StepSeconds + 0.2f * index;
            _sequence.Insert(0, view.SlideTo(_stack - new Vector2(0, StackOffset * index), StepSeconds).Ease(Ease.InOutSine))
                .Insert(0, view.ScaleTo(1, StepSeconds))
                .Insert(StepSeconds, view.SlideTo(_center, flight).Ease(Ease.OutBack.Overshoot(1.70158f + 2 * index)));
        }

        // Spins the last copy through the second half of its flight: with three copies, from 0.65
        // to 1.0.
        _sequence.Insert(StepSeconds + flight / 2, _itemMergeViews[^1].RotateBy(new Vector3(0, 0, -360), flight / 2).Ease(Ease.InOutSine));
        return StepSeconds + flight;
    }

    private void Reveal(ItemQualityPair merged, float start)
    {
        var (name, color) = Describe(merged);
        var result = _itemMergeViews[^1];
        // The flash reaches full strength at this time, which covers the change of picture; with
        // three copies it is 1.3.
        float swap = start + StepSeconds;
        _sequence.Insert(start, _flash.FadeTo(1, StepSeconds).Ease(Ease.OutExpo))
            .Insert(start, _rarityText.FadeTo(1, StepSeconds).Ease(Ease.InOutSine))
            .Insert(start, _nameText.ScaleTo(1, StepSeconds).Ease(Ease.OutExpo))
            .Callback(() =>
            {
                result.RefreshVisuals(merged);
                _rarityText.Color = color;
                _typing = _rarityText.TypeTo(name, StepSeconds).Ease(Ease.InOutSine); // not in the sequence, where it would hide the old rarity from the start
                _shine.Burst(merged.Rarity);
                AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
            })
            .Insert(swap, _flash.FadeTo(0, StepSeconds).Ease(Ease.InExpo))
            .Insert(swap + 0.27f, result.ScaleTo(ResultScale, 0.6f).Ease(Ease.OutElastic))
            .Insert(swap + 0.57f, Hint.FadeTo(1, StepSeconds));
    }
}
