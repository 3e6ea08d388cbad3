using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>Bobs up and down.</summary>
public sealed class MoveUpAndDown : Component
{
    private float _initialPositionY;
    private Tween _tween;

    /// <summary>Start (X) and end (Y) offsets from the element's initial height.</summary>
    public Vector2 Range { get; init; } = new(-10, 10);

    public float TweenDuration { get; init; } = 1;

    private Element Element => (Element)Object;

    protected override void OnCreated() => _initialPositionY = Element.Position.Y;

    protected override void OnEnabled() =>
        _tween = Tween.To(Element, static element => element.Position.Y, MoveTo, _initialPositionY + Range.Y, TweenDuration)
            .From(_initialPositionY + Range.X).Ease(Ease.InOutCubic).Loop(-1, LoopMode.Yoyo);

    protected override void OnDisabled() => _tween.Kill();

    private static void MoveTo(Element element, float y) => element.Position = element.Position with { Y = y };
}
