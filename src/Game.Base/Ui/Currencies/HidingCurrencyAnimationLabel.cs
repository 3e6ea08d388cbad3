using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A temporary label for a currency that has none on screen: slides in from the right, and out after the last particle.</summary>
public sealed class HidingCurrencyAnimationLabel : CurrencyAnimationLabel
{
    private const float SlideSeconds = 0.5f, HoldSeconds = 0.2f;

    private Vector2 _shownPosition, _hiddenPosition;
    private Tween _moveTween;

    public HidingCurrencyAnimationLabel() => Size = new(230, 72);

    public override void Setup(CurrencyType currencyType, bool isRightSide)
    {
        base.Setup(currencyType, isRightSide);
        _shownPosition = View.Position;
    }

    public override void Init(CollectedCurrency collected, Vector3 labelPosition, Action? onComplete, CurrencyLabelView? covered = null)
    {
        if (FlyingCount > 0)
        {
            base.Init(collected, WorldPosition, onComplete, covered);
            return;
        }

        _moveTween.Kill();
        base.Init(collected, labelPosition, onComplete, covered);
        if (IsActive)
        {
            // Only the view slides: moving the label itself would drag its particles along.
            float width = ActualSize.X;
            _hiddenPosition = _shownPosition + new Vector2(MathF.Max(1.5f * width, Screen.Width + width - labelPosition.X), 0);
            _moveTween = View.SlideTo(_shownPosition, SlideSeconds).From(_hiddenPosition).Ease(Ease.OutBack);
        }
    }

    protected override void AllParticlesAttracted()
    {
        _moveTween.Kill();
        _moveTween = View.SlideTo(_hiddenPosition, SlideSeconds).Delay(HoldSeconds).Ease(Ease.InBack).OnComplete(Exit);
    }
}
