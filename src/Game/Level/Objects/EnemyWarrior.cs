using System.Numerics;
using Engine;

namespace Game;

/// <summary>An enemy who stands on the road and shoots at the crowd.</summary>
public sealed class EnemyWarrior(Enemy enemy) : EnemyWarriorBase
{
    private const float DetectionRangeMultiplier = 3;
    private const float MinimumDetectionRange = 50;

    private HealthBar? _healthBar;

    public void Init(EnemySpawnData data, float damage, float sideStepSensitivity)
    {
        _health = data.EnemyHealth;
        SetDropAmount(data.CashValue);
        _healthBar = Add(new HealthBar(GetWarriorType().WarriorHeight));
        _healthBar.Fill(_health);

        bool isSideStep = data.spawnableMovementData.IsHorizontalMoving;
        WarriorAnimationController.SetSideStep(isSideStep, sideStepSensitivity);
        WarriorShooterController.Init(isPlayer: false, new WarriorStats(damage, _health, data.Range, data.FireRate, 0, 0, 0, 1, 1), this);
        WarriorAnimationController.SetAttackFireRate(data.FireRate);
        Add(new RangeTrigger(this, MathF.Max(data.Range * DetectionRangeMultiplier, MinimumDetectionRange)));
        if (isSideStep)
        {
            WarriorAnimationController.StartSideStep();
        }
        else
        {
            WarriorAnimationController.StartIdleAnimation();
        }

        WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: true);
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (_isKilled)
        {
            return;
        }

        base.Hit(hitInfo);
        _healthBar!.UpdateHealth(_health);
        if (_health > 0)
        {
            WarriorVisualsController.PlayHitScaleAnimation();
        }
    }

    public override void Interact(IPlayer player) => enemy.Interact(player);

    public override void Detected(IPlayer player)
    {
        if (!_isKilled)
        {
            WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: true);
        }
    }

    public override void SetMaxHealth(float value)
    {
        base.SetMaxHealth(value);
        _healthBar!.SetMaxHealth(value);
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (_isKilled)
        {
            return;
        }

        base.Die(hitInfo, playFeedback);
        _isKilled = true;
        TryDropCurrency();
        TryDropDiamond();
        DisableWarrior();
        if (playFeedback)
        {
            PlayBlood();
            AudioManager.Instance.PlayAudio(AudioTypes.EnemyDie);
        }
    }

    public void DisableWarrior()
    {
        _isKilled = true; // the crowd may have run over him: then he is out, too
        _collider.Active = false;
        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        WarriorVisualsController.DisableVisuals();
        _healthBar!.Active = false;
    }

    public void LevelCompleted(bool status)
    {
        if (_isKilled || !ActiveInScene)
        {
            return;
        }

        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        if (!status)
        {
            WarriorAnimationController.StartVictoryAnimation(randomNormalizedTime: true);
        }
    }

    private void TryDropDiamond()
    {
        if (Dice.Shared.Unit() < StatsCalculator.Instance.GetStat(StatType.DiamondDropEnemyChance, StatSourceFlag.All))
        {
            float credited = RunRewards.Earn(CurrencyType.Diamond, 1, RandomParticleSpawnPosition, CurrencyParticleType.WorldPositionMultiple3D);
            OmbreluxIntegrationManager.Instance.OmbreluxLogger.DiamondEarned("enemy_drop", (int)MathF.Round(credited));
        }
    }
}
