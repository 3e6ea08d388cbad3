namespace Game.Levels;

/// <summary>Charges once the player is in range. A bomber kills several warriors.</summary>
public sealed class KamikazeWarrior(KamikazeType type) : ChargingWarrior
{
    private static KamikazeEnemyData Settings => RoadObjectSettings.Instance.Kamikaze;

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

    public override void Interact(IPlayer player)
    {
        if (_isKilled)
        {
            return;
        }

        if (!RollMiss())
        {
            int count = GetStrikeCount(player);
            count = type == KamikazeType.Bomber ? Math.Max(Settings.BomberKillCount, 2 * count) : count;
            KillNearestWarriors(player, count, HitInfo.Lethal(player.GetCrowdController()));
        }

        Die(HitInfo.Lethal(player.GetCrowdController()), playFeedback: true);
    }
}
