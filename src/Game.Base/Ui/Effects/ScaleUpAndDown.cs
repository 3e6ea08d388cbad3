/*
 * Swings the attached object's scale back and forth while the component is enabled.
 */
using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>Pulses its object's scale to draw attention.</summary>
public sealed class ScaleUpAndDown : Component
{
    private Vector3 _initialScale;
    private Tween _tween;

    public float ScaleMultiplier { get; init; } = 1.06f;

    public float TweenDuration { get; init; } = 0.7f;

    protected override void OnCreated() => _initialScale = Object.LocalScale;

    /// <summary>
    /// Both ends come from the scale captured at creation, so enabling again in mid-pulse cannot
    /// compound the growth: a scale of 1 keeps moving between 1 and 1.06.
    /// </summary>
    protected override void OnEnabled() =>
        _tween = Object.ScaleTo(_initialScale * ScaleMultiplier, TweenDuration).From(_initialScale).Ease(Ease.InOutCubic).Loop(-1, LoopMode.Yoyo);

    protected override void OnDisabled() => _tween.Kill();
}
