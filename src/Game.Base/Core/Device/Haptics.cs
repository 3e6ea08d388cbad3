namespace Game.Core;

public static class Haptics
{
    /// <summary>The haptic request of a button. Like every request from a menu, it doesn't rumble the gamepad.</summary>
    public static void Tap() => FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: false);
}
