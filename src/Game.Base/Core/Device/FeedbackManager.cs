using Engine;

namespace Game.Core;

/// <summary>Plays haptic feedback; on the desktop, as gamepad rumble.</summary>
public sealed class FeedbackManager : Singleton<FeedbackManager>
{
    public bool IsHapticsOn
    {
        get => Preferences.IsHapticsOn;
        set => Preferences.IsHapticsOn = value;
    }

    public HapticType LastHaptic { get; private set; } = HapticType.None;

    private static IDevicePreferences Preferences => Settings.Get<IDevicePreferences>();

    /// <param name="isAvailableInAndroid">The request is ignored if false. Hits and collisions pass true, buttons false.</param>
    public void GenerateHaptic(HapticType type, bool isAvailableInAndroid)
    {
        if (isAvailableInAndroid && IsHapticsOn)
        {
            GenerateHaptic(type);
        }
    }

    /// <summary>Plays the haptic even if haptics are turned off.</summary>
    public void GenerateHaptic(HapticType type)
    {
        LastHaptic = type;
        var (strength, seconds) = type switch
        {
            HapticType.Selection => (0.15f, 0.03f),
            HapticType.Success => (0.5f, 0.15f),
            HapticType.Warning => (0.6f, 0.2f),
            HapticType.Failure => (0.8f, 0.25f),
            HapticType.LightImpact => (0.25f, 0.05f),
            HapticType.MediumImpact => (0.5f, 0.08f),
            HapticType.HeavyImpact => (0.9f, 0.12f),
            HapticType.RigidImpact => (0.7f, 0.04f),
            HapticType.SoftImpact => (0.2f, 0.06f),
            _ => (0f, 0f),
        };
        if (strength > 0)
        {
            Desktop.Rumble(strength, seconds);
        }
    }
}
