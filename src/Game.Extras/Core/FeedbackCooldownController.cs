using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>Rate-limits haptic feedback for objects that are hit constantly.</summary>
public sealed class FeedbackCooldownController : Component
{
    private double _lastFeedbackTime;

    /// <summary>Minimum seconds of game time between pulses.</summary>
    public float CooldownTime { get; set; }

    public void GenerateHaptic(HapticType type, bool isAvailableInAndroid)
    {
        if (Time.Game - _lastFeedbackTime >= CooldownTime)
        {
            FeedbackManager.Instance.GenerateHaptic(type, isAvailableInAndroid);
            _lastFeedbackTime = Time.Game;
        }
    }
}
