using Engine;

namespace Game;

/// <summary>Shows how to steer, for those who don't read: a hand that slides from side to side.</summary>
public sealed class DraggingHand : Element
{
    private const float Reach = 230, Seconds = 0.9f;

    private readonly Kit.Icon _hand = new("hand", 190);
    private Tween _sliding;

    public DraggingHand()
    {
        Touches = Touches.None;
        Children = [new Kit.Plate("bar") { Size = new(2 * Reach + 70, 34), Alpha = 0.6f }, _hand];
    }

    protected override void OnEnabled() =>
        _sliding = _hand.SlideTo(new(Reach, -70), Seconds).From(new System.Numerics.Vector2(-Reach, -70)).Ease(Ease.InOutSine).Loop(-1, Repeat.Yoyo);

    protected override void OnDisabled() => _sliding.Kill();
}
