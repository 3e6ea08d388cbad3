using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Hit reaction of a road object: a scale punch and a haptic pulse, but not for every bullet.</summary>
/// <param name="rumbles">False for targets that are under fire for a long time.</param>
public sealed class HitFeedback(SceneObject target, bool rumbles = true)
{
    private const float CooldownDuration = 0.2f;

    private double _nextPunchTime;
    private Tween _hitTween;

    /// <returns>True unless it cools down, for further effects that must not follow every bullet.</returns>
    public bool Play(bool punches = true)
    {
        if (Time.Game < _nextPunchTime)
        {
            return false;
        }

        _nextPunchTime = Time.Game + CooldownDuration;
        _hitTween.Complete();
        if (punches)
        {
            _hitTween = target.Punch(TransformChannel.Scale, new Vector3(0.05f), 0.2f, vibrato: 1);
        }

        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: rumbles);
        return true;
    }

    public void Kill() => _hitTween.Kill();
}
