using Game.Data;

namespace Game.Player;

/// <summary>
/// What the crowd can do in this run: the era's values for a warrior's level and the saved upgrades, raised by the player's bonuses, the gates and
/// the finish line. After a change, call <see cref="CrowdController.RefreshStats"/>.
/// </summary>
public sealed class CrowdStatsController(CrowdRules rules)
{
    private const StatSourceFlag Sources = StatSourceFlag.CrowdOnly;

    private float _gateFireRate, _gateRange;
    private float _finishLineDamage, _finishLineFireRate, _finishLineRange;

    /// <summary>Bullets per shot.</summary>
    public int ShotCount { get; set; } = rules.ShotCount;

    public float FireRate => MathF.Min(PlayerShootingSettings.Current.MaxFireRate, Scale(StatType.FireRate, _gateFireRate, _finishLineFireRate));

    /// <summary>Bullet lifetime in seconds.</summary>
    public float Range => MathF.Min(PlayerShootingSettings.Current.MaxRange, Scale(StatType.Range, _gateRange, _finishLineRange));

    private static StatsCalculator Stats => StatsCalculator.Instance;

    public WarriorStats GetStats(int warriorLevel) => new(
        ApplyDamageMultipliers(rules.WarriorTypes.GetWarriorTypeDamage(warriorLevel - 1)),
        Range,
        FireRate,
        Sum(StatType.DoubleShotChance, StatType.CrowdDoubleShotChance),
        Sum(StatType.TripleShotChance, StatType.CrowdTripleShotChance),
        Sum(StatType.CriticalHitChance, StatType.CrowdCriticalHitChance),
        Sum(StatType.CriticalHitDamageMultiplier, StatType.CrowdCriticalHitDamageMultiplier),
        ShotCount);

    public float GetHealth(int warriorLevel) => rules.WarriorTypes.GetWarriorType(warriorLevel - 1).Health;

    public float ApplyDamageMultipliers(float damage) =>
        damage * (Stats.GetStatMultiplier(StatType.Damage, Sources) + Stats.GetStatMultiplier(StatType.CrowdDamageMultiplier, Sources) +
            GetGameModeDamageMultiplier() + _finishLineDamage);

    public float GetGameModeDamageMultiplier() => Stats.GetGameModeDamageMultiplier(rules.GameMode, Sources);

    /// <summary>The era's damage at a fixed warrior level, from which a companion's own damage scales.</summary>
    public float GetCompanionDamageForEra(int warriorLevel) => rules.WarriorTypes.GetWarriorType(warriorLevel - 1).Damage;

    /// <summary>Applies a gate.</summary>
    public void Upgrade(float value, UpgradeType upgradeType)
    {
        switch (upgradeType)
        {
            case UpgradeType.Range:
                _gateRange += value;
                break;
            case UpgradeType.FireRate:
                _gateFireRate += value;
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(upgradeType), upgradeType, null);
        }
    }

    public void IncreaseMultipliers(float damage, float fireRate, float range)
    {
        _finishLineDamage += damage;
        _finishLineFireRate += fireRate;
        _finishLineRange += range;
    }

    /// <returns>At least 0.1, so that the crowd keeps shooting after many negative gates.</returns>
    private static float Scale(StatType type, float increase, float multiplier) =>
        MathF.Max(0.1f, (Stats.GetBaseStat(type) + increase) * (Stats.GetStatMultiplier(type, Sources) + multiplier));

    private static float Sum(StatType shared, StatType crowd) => Stats.GetStat(shared, Sources) + Stats.GetStat(crowd, Sources);
}
