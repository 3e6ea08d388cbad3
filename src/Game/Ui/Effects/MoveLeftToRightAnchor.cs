using System.Numerics;
using Engine;

namespace Game;

/// <summary>Sweeps across its parent, from fully left of it to fully right of it, and rests before it comes again.</summary>
public sealed class MoveLeftToRightAnchor : Component
{
    private Sequence _sequence;

    public float TweenDuration { get; init; } = 1;

    public float TweenDelay { get; init; } = 2;

    public Ease Ease { get; init; } = Ease.InOutCubic;

    /// <summary>So much farther out it begins and ends, in parent widths.</summary>
    public float OffsetPercentageX { get; init; }

    protected override void OnEnabled()
    {
        var element = (Element)Object;
        float offset = OffsetPercentageX;
        _sequence = Sequence.Of(this)
            .Append(Tween.To(element, static one => one.AnchorMin, static (one, anchor) => one.AnchorMin = anchor, new Vector2(1 + offset, 0), TweenDuration)
                .From(new Vector2(-1 - offset, 0)).Ease(Ease))
            .Join(Tween.To(element, static one => one.AnchorMax, static (one, anchor) => one.AnchorMax = anchor, new Vector2(2 + offset, 1), TweenDuration)
                .From(new Vector2(-offset, 1)).Ease(Ease))
            .Interval(TweenDelay)
            .Loop();
    }

    protected override void OnDisabled() => _sequence.Kill();
}
