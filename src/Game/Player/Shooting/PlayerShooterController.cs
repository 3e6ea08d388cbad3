using Game.Data;

namespace Game.Player;

/// <summary>Calculates the crowd's shooting stats from saved values, stat bonuses and the current run's gate upgrades.</summary>
public sealed class PlayerShooterController(CrowdController crowd)
{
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

    /// <summary>What all warriors have in common; their damage depends on their level.</summary>
    public WarriorStats Stats => new(
        Damage: 0, Range, FireRate, DoubleShotChance, TripleShotChance, CriticalHitChance, CriticalHitDamageMultiplier, crowd.ShotCount);

    private StatSourceFlag Sources => crowd.Player.StatSourceFlag;

    /// <summary>Gives every warrior its current stats.</summary>
    public void RefreshAttributes()
    {
        var stats = Stats;
        foreach (var warrior in crowd.Warriors)
        {
            warrior.SetStats(stats with { Damage = crowd.CrowdStatsController.GetDamageAtLevel(warrior.Level) });
        }
    }

    public void StartShooting() => crowd.CrowdAnimationController.StartAttackAnimation();

    public void StopShooting() => crowd.CrowdAnimationController.StopAttackAnimation();

    /// <summary>Applies a gate upgrade for the current run.</summary>
    public void Upgrade(float value, UpgradeType upgradeType)
    {
        switch (upgradeType)
        {
            case UpgradeType.Range:
                _rangeIncreasedAmount += value;
                break;
            case UpgradeType.FireRate:
                _fireRateIncreasedAmount += value;
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(upgradeType), upgradeType, null);
        }

        RefreshAttributes();
    }

    public void IncreaseFireRateMultiplier(float value)
    {
        _fireRateMultiplyAmount += value;
        RefreshAttributes();
    }

    public void IncreaseRangeMultiplier(float value)
    {
        _rangeMultiplyAmount += value;
        RefreshAttributes();
    }

    /// <returns>At least 0.1, so that the crowd keeps shooting after many negative gates.</returns>
    private float GetScaledStat(StatType type, float increased, float multiplied)
    {
        var stats = StatsCalculator.Instance;
        return MathF.Max(0.1f, (stats.GetBaseStat(type) + increased) * (stats.GetStatMultiplier(type, Sources) + multiplied));
    }

    private float SumStats(StatType sharedStat, StatType crowdStat) =>
        StatsCalculator.Instance.GetStat(sharedStat, Sources) + StatsCalculator.Instance.GetStat(crowdStat, Sources);
}
