using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Ui;
using System.Numerics;
using Engine;

namespace Game.Hero.Screens;

/// <summary>One merge: the copies stack, fly together, and turn into the better item in a flash.</summary>
public sealed class MergeItemAnimationDialog : MergeResultDialog
{
    private const float Side = 340, StackOffset = 20, StepSeconds = 0.3f, ResultScale = 1.25f;
    private static readonly Vector2 _center = new(0, 100), _stack = new(0, 360);

    private readonly List<ItemMergeView> _itemMergeViews;
    private readonly Element _shine;
    private readonly Kit.Glow _glow, _flash;
    private readonly Kit.Text _nameText, _rarityText;
    private Sequence _sequence;

    public MergeItemAnimationDialog()
    {
        _shine = Add(new Element { Position = _center, HitTest = HitTestMode.None });
        _shine.Add(new Kit.Rays(1300, 0.35f));
        _glow = _shine.Add(new Kit.Glow(1100, 0.9f));
        _shine.Add(new Kit.Sparkles(760, 700));
        _itemMergeViews = [.. Enumerable.Range(0, HeroManager.Instance.ItemConfig.CountToMergeItems).Select(_ => Add(new ItemMergeView(Side)))];
        _flash = Add(new Kit.Glow(1500, 0) { Position = _center });
        _nameText = Add(new Kit.Text(size: 100) { Position = new(0, -290), Size = new(980, 130) });
        _rarityText = Add(new Kit.Text(size: 76) { Position = new(0, -410), Size = new(980, 100) });
    }

    public override bool IsAnimationPlaying => !_sequence.IsDone;

    /// <param name="group">The tapped group, on which the animation starts.</param>
    public void Init(ItemMergeGroupView group)
    {
        CompleteAnimation();
        Init();
        var pair = group.ItemQualityPair;
        foreach (var (view, source) in _itemMergeViews.Zip(group.ItemMergeViews))
        {
            view.RefreshVisuals(pair);
            view.Position = (source.GetCorner(0) + source.GetCorner(2) - GetCorner(0) - GetCorner(2)) / 2;
            view.LocalScale = new(ItemMergeGroupView.PictureSide / Side);
        }

        _nameText.Text = pair.Item.ItemName;
        (_rarityText.Text, _rarityText.Color) = Describe(pair.Quality);
        (_nameText.LocalScale, _shine.LocalScale, _rarityText.Alpha, _flash.Alpha, Hint.Alpha) = (Vector3.Zero, Vector3.Zero, 0, 0, 0);
        _sequence = Sequence.Of(this);
        Reveal(new ItemQualityPair(pair.Item, pair.Quality + 1), Gather());
        AudioManager.Instance.PlayAudio(AudioTypes.CardAnimation);
    }

    protected override void CompleteAnimation() => _sequence.Complete(withCallbacks: true);

    private static (string Name, Color Color) Describe(RarityQuality quality) =>
        RarityVisualsConfig.Current.TryGetRarity(quality, out var rarity) ? (rarity.Name.ToUpperInvariant(), rarity.Color) : (" ", Color.White);

    /// <summary>Returns the time at which the last copy arrives in the centre.</summary>
    private float Gather()
    {
        float flight = 0;
        foreach (var (index, view) in _itemMergeViews.Index())
        {
            flight = StepSeconds + 0.2f * index;
            _sequence.Insert(0, view.SlideTo(_stack - new Vector2(0, StackOffset * index), StepSeconds).Ease(Ease.InOutSine))
                .Insert(0, view.ScaleTo(1, StepSeconds))
                .Insert(StepSeconds, view.SlideTo(_center, flight).Ease(Ease.OutBack.Overshoot(1.70158f + 2 * index)));
        }

        _sequence.Insert(StepSeconds + flight / 2, _itemMergeViews[^1].RotateBy(new Vector3(0, 0, -360), flight / 2).Ease(Ease.InOutSine));
        return StepSeconds + flight;
    }

    private void Reveal(ItemQualityPair merged, float start)
    {
        var (name, color) = Describe(merged.Quality);
        var result = _itemMergeViews[^1];
        float swap = start + StepSeconds;
        _glow.Color = color;
        _sequence.Insert(start, _flash.FadeTo(1, StepSeconds).Ease(Ease.OutExpo))
            .Insert(start, _rarityText.FadeTo(1, StepSeconds).Ease(Ease.InOutSine))
            .Insert(start, _nameText.ScaleTo(1, StepSeconds).Ease(Ease.OutExpo))
            .Callback(() =>
            {
                result.RefreshVisuals(merged);
                _rarityText.Color = color;
                AudioManager.Instance.PlayAudio(AudioTypes.CardUpgrade);
            })
            .Insert(swap, _flash.FadeTo(0, StepSeconds).Ease(Ease.InExpo))
            .Insert(swap, _rarityText.TypeTo(name, StepSeconds).Ease(Ease.InOutSine))
            .Insert(swap, _shine.ScaleTo(1, 0.5f))
            .Insert(swap + 0.27f, result.ScaleTo(ResultScale, 0.6f).Ease(Ease.OutElastic))
            .Insert(swap + 0.57f, Hint.FadeTo(1, StepSeconds));
    }
}
