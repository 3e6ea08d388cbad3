using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>Sweeps its element across the parent from left to right, with a pause between sweeps.</summary>
public sealed class MoveLeftToRightAnchor : Component
{
    private Sequence _sequence;

    public float TweenDuration { get; init; } = 1;

    public float TweenDelay { get; init; } = 2;

    public Ease Ease { get; init; } = Ease.InOutCubic;

    /// <summary>Extra distance outside the parent at both ends, in parent widths.</summary>
    public float OffsetPercentageX { get; init; }

    protected override void OnEnabled()
    {
        var element = (Element)Object;
        float offset = OffsetPercentageX;
        _sequence = Sequence.Of(this)
            .Append(Tween.To(element, static target => target.AnchorMin, static (target, anchor) => target.AnchorMin = anchor, new Vector2(1 + offset, 0), TweenDuration)
                .From(new Vector2(-1 - offset, 0)).Ease(Ease))
            .Join(Tween.To(element, static target => target.AnchorMax, static (target, anchor) => target.AnchorMax = anchor, new Vector2(2 + offset, 1), TweenDuration)
                .From(new Vector2(-offset, 1)).Ease(Ease))
            .Interval(TweenDelay)
            .Loop();
    }

    protected override void OnDisabled() => _sequence.Kill();
}
