using Engine;

namespace Game.Core;

/// <summary>Rate-limits haptic feedback for objects that are hit constantly.</summary>
public sealed class FeedbackCooldownController : Component
{
    private double _lastFeedbackTime;
    private bool _isAvailable;

    /// <summary>Minimum seconds of game time between pulses.</summary>
    public float CooldownTime { get; set; }

    public void GenerateHaptic(HapticType type, bool isAvailableInAndroid)
    {
        if (_isAvailable)
        {
            FeedbackManager.Instance.GenerateHaptic(type, isAvailableInAndroid);
            _lastFeedbackTime = Time.Game;
        }
    }

    protected override void Update() => _isAvailable = Time.Game - _lastFeedbackTime >= CooldownTime;
}
