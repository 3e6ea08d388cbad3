/*
 * Runs an endless alpha tween on the attached image while the component is enabled. The colour is
 * captured once at creation and restored on disable, so a fade stopped halfway does not leave the
 * image half transparent.
 */
using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Fades its image out and in, in a loop.</summary>
public sealed class AlphaTweener : Component
{
    private Color _initialColor;
    private Tween _tween;

    public float Duration { get; init; } = 0.8f;

    public Ease EaseType { get; init; } = Ease.InOutSine;

    private Image Image => (Image)Object;

    protected override void OnCreated() => _initialColor = Image.Color;

    protected override void OnEnabled() =>
        _tween = Tween.To(Image, static image => image.Color.A, static (image, alpha) => image.SetAlpha(alpha), 0, Duration)
            .Ease(EaseType).Loop(-1, LoopMode.Yoyo);

    protected override void OnDisabled()
    {
        _tween.Kill();
        Image.Color = _initialColor;
    }
}
