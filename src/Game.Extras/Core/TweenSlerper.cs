using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>
/// Does the movements of a <see cref="Slerper"/> one at a time: along an arc, turning, or scaling. A new one replaces the previous one of its kind.
/// </summary>
public sealed class TweenSlerper : Component
{
    private Tween _positionTween, _rotationTween, _scaleTween;

    /// <summary>The direction in which the arcs bulge.</summary>
    public Vector3 Normal { get; set; }

    public void SlerpToLocalPosition(Vector3 targetPosition, float duration)
    {
        _positionTween.Kill();
        var start = Object.LocalPosition;
        _positionTween = TweenProgress(duration, t => Object.LocalPosition = VectorUtils.RelativeSlerp(start, targetPosition, t, Normal));
    }

    /// <summary>Moves to the target, tracking it if it moves.</summary>
    public void SlerpToTargetPosition(SceneObject target, Vector3 attractOffset, float duration)
    {
        _positionTween.Kill();
        Object.SetParent(target.Parent);
        var start = Object.LocalPosition;
        _positionTween = TweenProgress(duration, t =>
            Object.LocalPosition = VectorUtils.RelativeSlerp(start, target.LocalPosition + attractOffset, t, Normal));
    }

    public void LerpToLocalRotation(Vector3 targetRotation, float duration)
    {
        _rotationTween.Kill();
        var start = Object.LocalAngles;
        _rotationTween = TweenProgress(duration, t => Object.LocalAngles = Vector3.Lerp(start, targetRotation, Math.Clamp(t, 0, 1)));
    }

    public void LerpToScale(Vector3 targetScale, float duration)
    {
        _scaleTween.Kill();
        var start = Object.LocalScale;
        _scaleTween = TweenProgress(duration, t => Object.LocalScale = Vector3.Lerp(start, targetScale, Math.Clamp(t, 0, 1)));
    }

    protected override void OnDestroyed()
    {
        _positionTween.Kill();
        _rotationTween.Kill();
        _scaleTween.Kill();
    }

    private static Tween TweenProgress(float duration, Action<float> apply) =>
        Tween.To(new TweenState(apply), static state => state.Value, static (state, value) => state.Set(value), 1, duration).Ease(Ease.Linear);

    private sealed class TweenState(Action<float> apply)
    {
        public float Value { get; private set; }

        public void Set(float value) => apply(Value = value);
    }
}
