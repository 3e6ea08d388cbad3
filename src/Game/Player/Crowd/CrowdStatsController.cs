using Game.Core;
using Game.Data;

namespace Game.Player;

/// <summary>Calculates the crowd's damage and applies it to each warrior.</summary>
public sealed class CrowdStatsController(
    List<Warrior> crowd,
    List<ICompanion> companions,
    WarriorTypeData warriorTypeForStats,
    StatSourceFlag statSourceFlag,
    GameMode gameMode)
{
    private float _damageMultiplyAmount;

    public float ApplyDamageMultipliers(float damage)
    {
        var stats = StatsCalculator.Instance;
        return damage * (stats.GetStatMultiplier(StatType.Damage, statSourceFlag) +
            stats.GetStatMultiplier(StatType.CrowdDamageMultiplier, statSourceFlag) +
            GetGameModeDamageMultiplier() + _damageMultiplyAmount);
    }

    /// <summary>Of a shot of a warrior who joins at this level.</summary>
    public float GetDamageAtLevel(int level) => ApplyDamageMultipliers(warriorTypeForStats.GetWarriorTypeDamage(level - 1));

    /// <summary>The damage bonus specific to the current game mode.</summary>
    public float GetGameModeDamageMultiplier() => StatsCalculator.Instance.GetGameModeDamageMultiplier(gameMode, statSourceFlag);

    public void RefreshCrowdDamage()
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.BaseDamage = GetDamageAtLevel(warrior.Level);
        }
    }

    public void IncreaseDamageMultiplier(float value)
    {
        _damageMultiplyAmount += value;
        RefreshCrowdDamage();
    }

    /// <summary>The era's damage at a fixed warrior level, from which a companion's own damage scales.</summary>
    public float GetCompanionDamageForEra(int warriorLevel) => warriorTypeForStats.GetWarriorType(warriorLevel - 1).Damage;

    public float GetCompanionHealthForEra(int warriorLevel) => warriorTypeForStats.GetWarriorType(warriorLevel - 1).Health;

    /// <summary>Of one shot of everyone.</summary>
    public float GetTotalDamage()
    {
        float damage = 0;
        foreach (var warrior in crowd)
        {
            damage += warrior.WarriorShooterController.BaseDamage;
        }

        foreach (var companion in companions)
        {
            damage += companion.Damage;
        }

        return damage;
    }
}
