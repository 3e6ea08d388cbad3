/*
 * Animates position, rotation and scale in the local space of the object's parent. The single
 * movements each keep a tween in a field of their own, so position, rotation and scale can run
 * side by side. They share TweenProgress, which turns time into a fraction from 0 to 1 and hands
 * it to a callback. The combined movement is a coroutine instead, which sets all three values
 * frame by frame in Follow.
 */
using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Moves its object along arcs and interpolates rotation and scale. A new tween replaces the previous one of its kind.</summary>
public sealed class Slerper : Component
{
    /// <summary>
    /// Each has its default value until the first tween of its kind, and Kill is called on it even
    /// then.
    /// </summary>
    private Tween _positionTween, _rotationTween, _scaleTween;

    /// <summary>The direction in which the arcs bulge.</summary>
    public Vector3 Normal { get; set; }

    public void SlerpToLocalPosition(Vector3 targetPosition, float duration)
    {
        // The old tween has to stop first, or two would write the same position.
        _positionTween.Kill();
        var start = Object.LocalPosition;
        _positionTween = TweenProgress(duration, t => Object.LocalPosition = VectorUtils.RelativeSlerp(start, targetPosition, t, Normal));
    }

    /// <summary>Moves to the target, tracking it if it moves.</summary>
    public void SlerpToTargetPosition(SceneObject target, Vector3 attractOffset, float duration)
    {
        _positionTween.Kill();
        // The parent changes before the start is read, because start and target must be measured
        // in the same local space.
        Object.SetParent(target.Parent);
        var start = Object.LocalPosition;
        _positionTween = TweenProgress(duration, t =>
            Object.LocalPosition = VectorUtils.RelativeSlerp(start, target.LocalPosition + attractOffset, t, Normal));
    }

    public void LerpToLocalRotation(Vector3 targetRotation, float duration)
    {
        _rotationTween.Kill();
        var start = Object.LocalAngles;
        // Blends the angles number by number, not along the shortest turn: from 350 to 10 the
        // halfway value is 180.
        _rotationTween = TweenProgress(duration, t => Object.LocalAngles = Vector3.Lerp(start, targetRotation, Math.Clamp(t, 0, 1)));
    }

    public void LerpToScale(Vector3 targetScale, float duration)
    {
        _scaleTween.Kill();
        var start = Object.LocalScale;
        _scaleTween = TweenProgress(duration, t => Object.LocalScale = Vector3.Lerp(start, targetScale, Math.Clamp(t, 0, 1)));
    }

    /// <summary>Moves to the target while rotating and scaling.</summary>
    public void SlerpPositionLerpRotationScale(
        SceneObject target, Vector3 attractOffset, Vector3 scale, Vector3 rotation, float duration, Action? onComplete = null) =>
        Run(Follow(target, attractOffset, scale, rotation, duration, onComplete));

    protected override void OnDestroyed()
    {
        _positionTween.Kill();
        _rotationTween.Kill();
        _scaleTween.Kill();
    }

    /// <summary>
    /// The tween runs from the state's initial 0 to 1 at even speed, so the callback gets the
    /// elapsed share of the duration.
    /// </summary>
    private static Tween TweenProgress(float duration, Action<float> apply) =>
        Tween.To(new TweenState(apply), static state => state.Value, static (state, value) => state.Set(value), 1, duration).Ease(Ease.Linear);

    private IEnumerator<Wait> Follow(
        SceneObject target, Vector3 attractOffset, Vector3 scale, Vector3 rotation, float duration, Action? onComplete)
    {
        Object.SetParent(target.Parent);
        var (position, angles, size) = (Object.LocalPosition, Object.LocalAngles, Object.LocalScale);
        // The fraction stays below 1 here, and a duration of 0 skips the loop, which also avoids
        // dividing by it. The loop ends early when the target is gone.
        for (float timer = 0; timer < duration && target.IsAlive(); timer += Time.Delta)
        {
            float t = timer / duration;
            Object.LocalPosition = VectorUtils.RelativeSlerp(position, target.LocalPosition + attractOffset, t, Normal);
            Object.LocalAngles = Vector3.Lerp(angles, rotation, t);
            Object.LocalScale = Vector3.Lerp(size, scale, t);
            yield return Wait.Frame;
        }

        // Also called when the target was lost on the way, so a caller can't take it as proof of
        // arrival.
        onComplete?.Invoke();
    }

    /// <summary>
    /// Gives the tween an object to read and write, and passes each new value on to the callback.
    /// </summary>
    private sealed class TweenState(Action<float> apply)
    {
        public float Value { get; private set; }

        public void Set(float value) => apply(Value = value);
    }
}
