using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Lets its object fly along an arc to a target, while it turns and changes its size.</summary>
public sealed class Slerper : Component
{
    private Flight? _flight;
    private float _flightTime;

    /// <summary>The direction in which the arcs bulge.</summary>
    public Vector3 Normal { get; set; }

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

    private readonly record struct Flight(
        SceneObject Target, Vector3 Start, Vector3 Offset, Vector3 StartScale, Vector3 EndScale, Vector3 StartAngles, Vector3 EndAngles, float Duration, Action? OnComplete);
}
