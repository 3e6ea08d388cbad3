using Game.Data;

namespace Game.Player;

/// <summary>The damage and health of the crowd's members: the era's values for a level, and the player's bonuses on the warriors' damage.</summary>
public sealed class CrowdStatsController(CrowdController crowd, WarriorTypeData warriorTypeForStats)
{
    private float _damageMultiplyAmount;

    public float ApplyDamageMultipliers(float damage)
    {
        var (stats, sources) = (StatsCalculator.Instance, crowd.Player.StatSourceFlag);
        return damage * (stats.GetStatMultiplier(StatType.Damage, sources) + stats.GetStatMultiplier(StatType.CrowdDamageMultiplier, sources) +
            GetGameModeDamageMultiplier() + _damageMultiplyAmount);
    }

    public float GetGameModeDamageMultiplier() => StatsCalculator.Instance.GetGameModeDamageMultiplier(crowd.GameMode, crowd.Player.StatSourceFlag);

    public void IncreaseDamageMultiplier(float value)
    {
        _damageMultiplyAmount += value;
        crowd.Player.GetPlayerShooterController().RefreshAttributes();
    }

    /// <summary>Of one shot of a warrior.</summary>
    public float GetDamageAtLevel(int level) => ApplyDamageMultipliers(warriorTypeForStats.GetWarriorTypeDamage(level - 1));

    public float GetHealthAtLevel(int level) => warriorTypeForStats.GetWarriorType(level - 1).Health;

    /// <summary>The era's damage at a fixed warrior level, from which a companion's own damage scales.</summary>
    public float GetCompanionDamageForEra(int warriorLevel) => warriorTypeForStats.GetWarriorType(warriorLevel - 1).Damage;

    /// <summary>Of one shot of everyone.</summary>
    public float GetTotalDamage()
    {
        float damage = 0;
        foreach (var warrior in crowd.Warriors)
        {
            damage += warrior.WarriorShooterController.BaseDamage;
        }

        foreach (var companion in crowd.Companions)
        {
            damage += companion.Damage;
        }

        return damage;
    }
}
