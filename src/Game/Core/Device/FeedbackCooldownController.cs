using Engine;

namespace Game;

/// <summary>Lets pulses through only now and then, for things that are hit all the time.</summary>
public sealed class FeedbackCooldownController : Component
{
    private double _lastFeedbackTime;
    private bool _isAvailable;

    /// <summary>Seconds of game time between two pulses.</summary>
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
