using Game.Data;

namespace Game.Player;

/// <summary>Calculates the crowd's shooting stats from saved values, stat bonuses and the current run's gate upgrades.</summary>
public sealed class PlayerShooterController
{
    private CrowdController _crowdController = null!;
    private StatSourceFlag _statSourceFlag;
    private float _fireRateIncreasedAmount;
    private float _rangeIncreasedAmount;
    private float _fireRateMultiplyAmount;
    private float _rangeMultiplyAmount;

    public PlayerShootingSettings ShootingSettings { get; } = PlayerShootingSettings.Current;

    public float FireRate => MathF.Min(ShootingSettings.MaxFireRate, GetScaledStat(StatType.FireRate, _fireRateIncreasedAmount, _fireRateMultiplyAmount));

    /// <summary>Bullet lifetime in seconds.</summary>
    public float Range => MathF.Min(ShootingSettings.MaxRange, GetScaledStat(StatType.Range, _rangeIncreasedAmount, _rangeMultiplyAmount));

    public float DoubleShotChance => SumStats(StatType.DoubleShotChance, StatType.CrowdDoubleShotChance);

    public float TripleShotChance => SumStats(StatType.TripleShotChance, StatType.CrowdTripleShotChance);

    public float CriticalHitChance => SumStats(StatType.CriticalHitChance, StatType.CrowdCriticalHitChance);

    public float CriticalHitDamageMultiplier => SumStats(StatType.CriticalHitDamageMultiplier, StatType.CrowdCriticalHitDamageMultiplier);

    /// <summary>Of the crowd and its companions, if every shot hits.</summary>
    public float DamagePerSecond => _crowdController.Power * FireRate;

    /// <summary>How far ahead of a warrior who runs after them his shots end, in metres.</summary>
    public float Reach => Range * (Bullet.Speed - _crowdController.Player.GetPlayerRunnerController().PlayerVerticalSpeed);

    /// <summary>What gates have added to the run's initial fire rate: 0.1 for a tenth.</summary>
    public float FireRateGain => _fireRateIncreasedAmount / StatsCalculator.Instance.GetBaseStat(StatType.FireRate);

    private CrowdStatsController Stats => _crowdController.CrowdStatsController;

    public void Setup(CrowdController crowdController, StatSourceFlag statSourceFlag) =>
        (_crowdController, _statSourceFlag) = (crowdController, statSourceFlag);

    public void Init() => RefreshAttributes();

    public void RefreshAttributes()
    {
        RefreshFireRate(_statSourceFlag);
        RefreshRange(_statSourceFlag);
    }

    // Each method ignores changes from stat sources that don't apply to the crowd.
    public void RefreshFireRate(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCrowdFireRate(shooter.FireRate));

    public void RefreshRange(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCrowdRange(shooter.Range));

    public void RefreshDamage(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCrowdDamage());

    public void RefreshDoubleShotChance(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshDoubleShotChance(shooter.DoubleShotChance));

    public void RefreshTripleShotChance(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshTripleShotChance(shooter.TripleShotChance));

    public void RefreshCriticalHitChance(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCriticalHitChance(shooter.CriticalHitChance));

    public void RefreshCriticalHitMultiplier(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCriticalHitMultiplier(shooter.CriticalHitDamageMultiplier));

    public void StartShooting() => _crowdController.CrowdAnimationController.StartAttackAnimation();

    public void StopShooting() => _crowdController.CrowdAnimationController.StopAttackAnimation();

    /// <summary>Applies a gate upgrade for the current run.</summary>
    public void Upgrade(float value, UpgradeType upgradeType)
    {
        switch (upgradeType)
        {
            case UpgradeType.Range:
                _rangeIncreasedAmount += value;
                RefreshRange(_statSourceFlag);
                break;
            case UpgradeType.FireRate:
                _fireRateIncreasedAmount += value;
                RefreshFireRate(_statSourceFlag);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(upgradeType), upgradeType, null);
        }
    }

    public void IncreaseFireRateMultiplier(float value)
    {
        _fireRateMultiplyAmount += value;
        RefreshFireRate(_statSourceFlag);
    }

    public void IncreaseRangeMultiplier(float value)
    {
        _rangeMultiplyAmount += value;
        RefreshRange(_statSourceFlag);
    }

    private void Refresh(StatSourceFlag source, Action<PlayerShooterController> refresh)
    {
        if ((source & _statSourceFlag) != 0)
        {
            refresh(this);
        }
    }

    /// <returns>At least 0.1, so that the crowd keeps shooting after many negative gates.</returns>
    private float GetScaledStat(StatType type, float increased, float multiplied)
    {
        var stats = StatsCalculator.Instance;
        return MathF.Max(0.1f, (stats.GetBaseStat(type) + increased) * (stats.GetStatMultiplier(type, _statSourceFlag) + multiplied));
    }

    private float SumStats(StatType sharedStat, StatType crowdStat) =>
        StatsCalculator.Instance.GetStat(sharedStat, _statSourceFlag) + StatsCalculator.Instance.GetStat(crowdStat, _statSourceFlag);
}
