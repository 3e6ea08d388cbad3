using System.Numerics;
using Game.Player;

namespace Game.Levels;

/// <summary>Charges once the player is in range. A bomber kills several warriors.</summary>
public sealed class KamikazeWarrior(KamikazeType type)
    : ChargingWarrior(Settings.RunAtPlayerSpeed, Settings.PlayerDetectionRange, carriesBomb: type == KamikazeType.Bomber)
{
    private static KamikazeEnemyData Settings => RoadObjectSettings.Current.Kamikaze;

    public override void Init(float health)
    {
        base.Init(health);
        WarriorAnimationController.StartIdleAnimation();
        WarriorAnimationController.StartAttackAnimation();
    }

    public override void Interact(IPlayer player) =>
        TradeLives(player, type == KamikazeType.Bomber ? Settings.BomberKillCount : 1, killer: player.GetCrowdController());

    protected override void PlayDeathEffect()
    {
        base.PlayDeathEffect();
        if (type == KamikazeType.Bomber)
        {
            RunEffects.Current.Explode(WorldPosition + Vector3.UnitY);
        }
    }
}
