using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Player;

namespace Game.Levels;

/// <summary>An enemy that shoots at the crowd.</summary>
public sealed class EnemyWarrior : EnemyWarriorBase
{
    private const float DetectionRangeMultiplier = 3;
    private const float MinimumDetectionRange = 50;
    private const float SideStepSensitivity = -0.25f;

    public void Init(EnemySpawnData data)
    {
        Init(data.EnemyHealth);
        SetDropAmount(data.CashValue);
        float damage = Era.WarriorTypeData.GetWarriorType(Level - 1).Damage;
        WarriorShooterController.Init(isPlayer: false, new WarriorStats(damage, data.Range, data.FireRate, 0, 0, 0, 1, 1));
        Add(new RangeTrigger(this, MathF.Max(data.Range * DetectionRangeMultiplier, MinimumDetectionRange)));
        if (data.spawnableMovementData.IsHorizontalMoving)
        {
            WarriorAnimationController.SetSideStep(SideStepSensitivity);
            WarriorAnimationController.StartSideStep();
        }
        else
        {
            WarriorAnimationController.StartIdleAnimation();
        }
    }

    public void StartShooting()
    {
        if (!IsKilled)
        {
            WarriorAnimationController.StartAttackAnimation();
        }
    }

    /// <summary>An enemy that the crowd runs into drops no reward, and does no harm except in a dungeon.</summary>
    public override void Interact(IPlayer player)
    {
        if (!IsKilled)
        {
            DisableWarrior();
            if (player.GameMode == GameMode.Dungeon)
            {
                KillNearestWarriors(player, 1, killer: this);
            }
        }
    }

    public override void Detected(IPlayer player) => StartShooting();

    /// <summary>A lucky player gets a diamond as well.</summary>
    public override void TryDropCurrency()
    {
        base.TryDropCurrency();
        if (StatsCalculator.Instance.RollChance(StatType.DiamondDropEnemyChance))
        {
            float credited = RunRewards.Grant(CurrencyType.Diamond, 1, RunRewards.RandomPointAbove(this), CurrencyParticleType.WorldPositionMultiple3D);
            OmbreluxLogger.Current.DiamondEarned("enemy_drop", (int)MathF.Round(credited));
        }
    }
}
