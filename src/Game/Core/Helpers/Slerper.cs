using System.Numerics;
using Engine;

namespace Game;

/// <summary>Moves its object along arcs and blends its rotation and scale, each with one tween at a time.</summary>
public sealed class Slerper : Component
{
    private Tween _positionTween, _rotationTween, _scaleTween;

    /// <summary>The side to which the arcs bulge.</summary>
    public Vector3 Normal { get; set; }

    public void SlerpToLocalPosition(Vector3 targetPosition, float duration)
    {
        _positionTween.Kill();
        var start = Object.LocalPosition;
        _positionTween = Blend(duration, share => Object.LocalPosition = VectorUtils.RelativeSlerp(start, targetPosition, share, Normal));
    }

    /// <summary>Move to another thing, and follow it if it moves.</summary>
    public void SlerpToTargetPosition(SceneObject target, Vector3 attractOffset, float duration)
    {
        _positionTween.Kill();
        Object.SetParent(target.Parent);
        var start = Object.LocalPosition;
        _positionTween = Blend(duration, share =>
            Object.LocalPosition = VectorUtils.RelativeSlerp(start, target.LocalPosition + attractOffset, share, Normal));
    }

    public void LerpToLocalRotation(Vector3 targetRotation, float duration)
    {
        _rotationTween.Kill();
        var start = Object.LocalAngles;
        _rotationTween = Blend(duration, share => Object.LocalAngles = Vector3.Lerp(start, targetRotation, Math.Clamp(share, 0, 1)));
    }

    public void LerpToScale(Vector3 targetScale, float duration)
    {
        _scaleTween.Kill();
        var start = Object.LocalScale;
        _scaleTween = Blend(duration, share => Object.LocalScale = Vector3.Lerp(start, targetScale, Math.Clamp(share, 0, 1)));
    }

    /// <summary>All at once: to another thing, turning and growing on the way.</summary>
    public void SlerpPositionLerpRotationScale(
        SceneObject target, Vector3 attractOffset, Vector3 scale, Vector3 rotation, float duration, Action? onComplete = null) =>
        Run(Follow(target, attractOffset, scale, rotation, duration, onComplete));

    protected override void OnDestroyed()
    {
        _positionTween.Kill();
        _rotationTween.Kill();
        _scaleTween.Kill();
    }

    private static Tween Blend(float duration, Action<float> show) =>
        Tween.To(new Share(show), static share => share.Value, static (share, value) => share.Set(value), 1, duration).Ease(Ease.Linear);

    private IEnumerator<Wait> Follow(
        SceneObject target, Vector3 attractOffset, Vector3 scale, Vector3 rotation, float duration, Action? onComplete)
    {
        Object.SetParent(target.Parent);
        var (position, angles, size) = (Object.LocalPosition, Object.LocalAngles, Object.LocalScale);
        for (float timer = 0; timer < duration && target.IsAlive(); timer += Time.Delta)
        {
            float share = timer / duration;
            Object.LocalPosition = VectorUtils.RelativeSlerp(position, target.LocalPosition + attractOffset, share, Normal);
            Object.LocalAngles = Vector3.Lerp(angles, rotation, share);
            Object.LocalScale = Vector3.Lerp(size, scale, share);
            yield return Wait.Frame;
        }

        onComplete?.Invoke();
    }

    private sealed class Share(Action<float> show)
    {
        public float Value { get; private set; }

        public void Set(float value) => show(Value = value);
    }
}
