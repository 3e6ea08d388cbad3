using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Tutorial hint for steering: a hand that slides from side to side.</summary>
public sealed class DraggingHand : Element
{
    private const float Amplitude = 230, Seconds = 0.9f;

    private readonly Kit.Icon _hand = new("hand", 190);
    private Tween _slideTween;

    public DraggingHand()
    {
        HitTest = HitTestMode.None;
        Children = [new Kit.Panel("bar") { Size = new(2 * Amplitude + 70, 34), Alpha = 0.6f }, _hand];
    }

    protected override void OnEnabled() =>
        _slideTween = _hand.SlideTo(new(Amplitude, -70), Seconds).From(new Vector2(-Amplitude, -70)).Ease(Ease.InOutSine).Loop(-1, LoopMode.Yoyo);

    protected override void OnDisabled() => _slideTween.Kill();
}
