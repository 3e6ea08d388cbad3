/*
 * Checks that a haptic requested within the controller's cooldown is dropped and one requested
 * later gets through, as seen in the feedback manager's last haptic.
 */
using Game.Core;
using Game.Extras;

namespace Game.Tests.Extras;

public sealed class FeedbackCooldownTests
{
    [Fact]
    public void ASecondPulseWaitsForTheCooldown()
    {
        using var game = TestGame.Start();
        game.Wait(0.6f);
        var feedback = new FeedbackCooldownController { CooldownTime = 0.5f };
        feedback.GenerateHaptic(HapticType.SoftImpact, true);
        feedback.GenerateHaptic(HapticType.Success, true);
        // The Success request came at once, inside the 0.5 s, and must not replace SoftImpact.
        Assert.Equal(HapticType.SoftImpact, FeedbackManager.Instance.LastHaptic);
        game.Wait(0.6f);
        feedback.GenerateHaptic(HapticType.Success, true);
        Assert.Equal(HapticType.Success, FeedbackManager.Instance.LastHaptic);
    }
}
