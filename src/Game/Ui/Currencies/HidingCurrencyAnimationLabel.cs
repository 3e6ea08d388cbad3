using System.Numerics;
using Engine;

namespace Game;

/// <summary>For a currency that no label on the screen shows: it slides in from the right, and out again when all has arrived.</summary>
public sealed class HidingCurrencyAnimationLabel : CurrencyAnimationLabel
{
    private const float SlideSeconds = 0.5f, Rest = 0.2f;

    private Vector2 _place, _outside;
    private Tween _moveTween;

    public HidingCurrencyAnimationLabel() => Size = new(230, 72);

    public override void Setup(CurrencyType currencyType, bool isRightSide)
    {
        base.Setup(currencyType, isRightSide);
        _place = View.Position;
    }

    public override void Init(
        float increaseAmount,
        Vector3 labelPosition,
        Vector3 sourcePosition,
        CurrencyParticleType particleType,
        float delay,
        Action? onComplete,
        CurrencyLabelView? covered = null)
    {
        if (FlyingCount > 0)
        {
            base.Init(increaseAmount, WorldPosition, sourcePosition, particleType, delay, onComplete, covered);
            return;
        }

        _moveTween.Kill();
        base.Init(increaseAmount, labelPosition, sourcePosition, particleType, delay, onComplete, covered);
        if (IsActive)
        {
            // Only what is seen slides: the label itself would take along what flies.
            float width = ActualSize.X;
            _outside = _place + new Vector2(MathF.Max(1.5f * width, Screen.Width + width - labelPosition.X), 0);
            _moveTween = View.SlideTo(_place, SlideSeconds).From(_outside).Ease(Ease.OutBack);
        }
    }

    protected override void AllParticlesAttracted()
    {
        _moveTween.Kill();
        _moveTween = View.SlideTo(_outside, SlideSeconds).Delay(Rest).Ease(Ease.InBack).OnComplete(Exit);
    }
}
