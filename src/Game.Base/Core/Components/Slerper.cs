using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Moves its object along arcs and interpolates rotation and scale. A new tween replaces the previous one of its kind.</summary>
public sealed class Slerper : Component
{
    private Tween _positionTween, _rotationTween, _scaleTween;
    private Flight? _flight;
    private float _flightTime;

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

    /// <summary>Moves to the target while rotating and scaling. Allocates nothing, so pooled objects can use it in bursts.</summary>
    public void SlerpPositionLerpRotationScale(
        SceneObject target, Vector3 attractOffset, Vector3 scale, Vector3 rotation, float duration, Action? onComplete = null)
    {
        Object.SetParent(target.Parent);
        _flight = new Flight(target, Object.LocalPosition, attractOffset, Object.LocalScale, scale, Object.LocalAngles, rotation, duration, onComplete);
        _flightTime = 0;
    }

    protected override void Update()
    {
        if (_flight is not { } flight)
        {
            return;
        }

        _flightTime += Time.Delta;
        if (_flightTime >= flight.Duration || !flight.Target.IsAlive())
        {
            _flight = null;
            flight.OnComplete?.Invoke();
            return;
        }

        float t = _flightTime / flight.Duration;
        Object.LocalPosition = VectorUtils.RelativeSlerp(flight.Start, flight.Target.LocalPosition + flight.Offset, t, Normal);
        Object.LocalAngles = Vector3.Lerp(flight.StartAngles, flight.EndAngles, t);
        Object.LocalScale = Vector3.Lerp(flight.StartScale, flight.EndScale, t);
    }

    protected override void OnDisabled() => _flight = null;

    protected override void OnDestroyed()
    {
        _positionTween.Kill();
        _rotationTween.Kill();
        _scaleTween.Kill();
    }

    private static Tween TweenProgress(float duration, Action<float> apply) =>
        Tween.To(new TweenState(apply), static state => state.Value, static (state, value) => state.Set(value), 1, duration).Ease(Ease.Linear);

    private readonly record struct Flight(
        SceneObject Target, Vector3 Start, Vector3 Offset, Vector3 StartScale, Vector3 EndScale, Vector3 StartAngles, Vector3 EndAngles, float Duration, Action? OnComplete);

    private sealed class TweenState(Action<float> apply)
    {
        public float Value { get; private set; }

        public void Set(float value) => apply(Value = value);
    }
}
