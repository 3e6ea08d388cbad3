using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>Moves a highlight across a button, in a loop.</summary>
public sealed class ShineEffect : Component
{
    private Vector3 _initialPosition;
    private Tween _tween;

    public required float EndPositionX { get; init; }

    public float TweenDuration { get; init; } = 1.2f;

    protected override void OnCreated() => _initialPosition = Object.LocalPosition;

    protected override void OnEnabled() =>
        _tween = Object.MoveLocalTo(_initialPosition with { X = EndPositionX }, TweenDuration).From(_initialPosition).Ease(Ease.InOutCubic).Loop();

    protected override void OnDisabled() => _tween.Kill();
}
