using System.Numerics;
using Engine;

namespace Game;

/// <summary>How a road object shows that it was shot: it lights up, and gets a short punch, though not from every single bullet.</summary>
public sealed class HitFeedback(SceneObject thing, ModelView view)
{
    private const float CooldownDuration = 0.2f;

    private readonly HitFlash _flash = new(view);
    private double _nextPunch;
    private Tween _hitTween;

    public void Play()
    {
        _flash.Play();
        if (Time.Game < _nextPunch)
        {
            return;
        }

        _nextPunch = Time.Game + CooldownDuration;
        _hitTween.Complete();
        _hitTween = thing.Punch(Pose.Scale, new Vector3(0.05f), 0.2f, vibrato: 1);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: true);
    }

    public void Complete() => _hitTween.Complete();

    public void Kill() => _hitTween.Kill();
}
