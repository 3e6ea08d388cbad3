using System.Numerics;
using Engine;

namespace Game;

/// <summary>For a currency that no label on the screen shows: it slides in from the right, and out again when all has arrived.</summary>
public sealed class HidingCurrencyAnimationLabel : CurrencyAnimationLabel
{
    private const float SlideSeconds = 0.5f, Rest = 0.2f;

    private float _fromPositionX;
    private Tween _moveTween;

    public HidingCurrencyAnimationLabel() => Size = new(230, 72);

    public override void Init(
        float increaseAmount,
        Vector3 labelPosition,
        Vector3 sourcePosition,
        CurrencyParticleType particleType,
        float delay,
        Action? onComplete,
        CurrencyLabelView? covered = null)
    {
        _fromPositionX = labelPosition.X + 1.5f * ActualSize.X;
        if (FlyingCount > 0)
        {
            base.Init(increaseAmount, WorldPosition, sourcePosition, particleType, delay, onComplete, covered);
            return;
        }

        _moveTween.Kill();
        base.Init(increaseAmount, labelPosition, sourcePosition, particleType, delay, onComplete, covered);
        if (IsActive)
        {
            _moveTween = MoveTo(labelPosition, SlideSeconds).From(labelPosition with { X = _fromPositionX }).Ease(Ease.OutBack);
        }
    }

    protected override void AllParticlesAttracted()
    {
        _moveTween.Kill();
        _moveTween = MoveTo(WorldPosition with { X = _fromPositionX }, SlideSeconds).Delay(Rest).Ease(Ease.InBack).OnComplete(Exit);
    }
}
