using Engine;
using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>A crowd member with its own stats, such as the hero or a champion. It dies by the same rules as the crowd's warriors.</summary>
public abstract class EliteWarrior : WarriorBase
{
    protected EliteWarrior() => Layer = Layers.Crowd;

    public CrowdController CrowdController => (CrowdController)Parent!;

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (_isKilled || CrowdController.TrySaveLastWarrior())
        {
            return;
        }

        _isKilled = true;
        DisableCollider();
        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        KillTweens();
        OnKilled(hitInfo);
        if (playFeedback)
        {
            PlayDeathEffect();
            FeedbackManager.Instance.GenerateHaptic(HapticType.MediumImpact, isAvailableInAndroid: false);
            WarriorVisualsController.DisableVisuals();
        }
        else
        {
            Active = false;
        }
    }

    /// <summary>Called once. Must take the warrior out of its list in the crowd.</summary>
    protected abstract void OnKilled(HitInfo hitInfo);

    protected override void OnContact(Contact contact)
    {
        if (contact.Is<Hexagon>(out var hexagon))
        {
            Die(HitInfo.Lethal(hexagon), playFeedback: true);
        }
    }
}
