/*
 * Turns the attached object about its z axis at constant speed while the component is enabled.
 */
using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>Spins its object endlessly.</summary>
public sealed class RadialEffect : Component
{
    private Quaternion _initialRotation;
    private Tween _tween;

    /// <summary>Seconds per revolution.</summary>
    public float TweenDuration { get; init; } = 8;

    protected override void OnCreated() => _initialRotation = Object.LocalRotation;

    protected override void OnEnabled()
    {
        // Disabling only kills the tween, so the angle captured at creation is put back here
        // before the next spin.
        Object.LocalRotation = _initialRotation;
        _tween = Object.RotateBy(new(0, 0, 360), TweenDuration).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);
    }

    protected override void OnDisabled() => _tween.Kill();
}
