using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Hit reaction of a road object: a flash and a rate-limited scale punch.</summary>
/// <param name="rumbles">False for targets that are under fire for a long time.</param>
public sealed class HitFeedback(SceneObject target, ModelView view, bool rumbles = true)
{
    private const float CooldownDuration = 0.2f;

    private readonly HitFlash _flash = new(view);
    private double _nextPunchTime;
    private Tween _hitTween;

    /// <returns>True unless it cools down, for further effects that must not follow every bullet.</returns>
    public bool Play(bool punches = true)
    {
        _flash.Play();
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
