using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>Charges once the player is in range. A bomber kills several warriors.</summary>
public sealed class KamikazeWarrior(KamikazeType type) : ChargingWarrior
{
    private static KamikazeEnemyData Settings => RoadObjectSettings.Current.Kamikaze;

    public void Init(float health)
    {
        SetHealth(health);
        if (type == KamikazeType.Bomber)
        {
            CarryBomb();
        }

        SetCharge(Settings.RunAtPlayerSpeed, Settings.PlayerDetectionRange);
        Add(new RangeTrigger(this, Settings.PlayerDetectionRange));
        WarriorAnimationController.StartIdleAnimation();
        WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: true);
    }

    internal override int CountVictims(IPlayer player)
    {
        int count = base.CountVictims(player);
        return type == KamikazeType.Bomber ? Math.Max(Settings.BomberKillCount, player.GameMode == GameMode.Dungeon ? 2 * count : 0) : count;
    }

    public override void Interact(IPlayer player)
    {
        if (_isKilled)
        {
            return;
        }

        if (!RollMiss())
        {
            KillNearestWarriors(player, CountVictims(player), HitInfo.Lethal(player.GetCrowdController()));
        }

        Die(HitInfo.Lethal(player.GetCrowdController()), playFeedback: true);
    }
}
