using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>Hit reaction of a road object: a flash and a rate-limited scale punch.</summary>
public sealed class HitFeedback(SceneObject target, ModelView view)
{
    private const float CooldownDuration = 0.2f;

    private readonly HitFlash _flash = new(view);
    private double _nextPunchTime;
    private Tween _hitTween;

    public void Play()
    {
        _flash.Play();
        if (Time.Game < _nextPunchTime)
        {
            return;
        }

        _nextPunchTime = Time.Game + CooldownDuration;
        _hitTween.Complete();
        _hitTween = target.Punch(TransformChannel.Scale, new Vector3(0.05f), 0.2f, vibrato: 1);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: true);
    }

    public void Complete() => _hitTween.Complete();

    public void Kill() => _hitTween.Kill();
}
