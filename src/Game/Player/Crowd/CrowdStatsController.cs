using Game.Core;
using Game.Data;

namespace Game.Player;

/// <summary>What an upgrade adds to the crowd of a run.</summary>
/// <param name="ShotShare">By how much more damage the shots do, for fire rate and range: 0.1 for a tenth.</param>
/// <param name="Recruits">Warriors from time machines.</param>
/// <param name="Training">A companion, and how many times as strong it would become.</param>
public readonly record struct CrowdGrowth(
    float ShotShare = 0, int Starters = 0, float Recruits = 0, int Evolutions = 0, (ICompanion Companion, float Factor)? Training = null);

/// <summary>What an upgrade makes of the crowd that companions follow.</summary>
/// <param name="Share">By how much stronger the crowd is: 0.1 for a tenth.</param>
/// <param name="Evolutions">How many more times it has evolved.</param>
public readonly record struct CompanionGrowth(float Share, int Evolutions);

/// <summary>Calculates the crowd's combat stats and applies them to each warrior.</summary>
public sealed class CrowdStatsController(
    List<Warrior> crowd,
    List<ICompanion> companions,
    WarriorTypeData warriorTypeForStats,
    StatSourceFlag statSourceFlag,
    GameMode gameMode)
{
    /// <summary>How many levels a time machine's warriors usually gain under fire.</summary>
    private const int RecruitLevels = 8;

    private float _damageMultiplyAmount;
    private float _surplusFireRate = 1;
    private float _rangeDamage = 1;
    private float _fireRateGain = 1;
    private float _rangeGain = 1;
    private float _weaponGain = 1;

    /// <summary>
    /// Except in the tower, companions are as strong as the crowd that they follow, so that every warrior, every upgrade and every gate
    /// counts, however strong they have become. A warrior of a higher level than those who set out counts for more.
    /// </summary>
    private float Leadership => gameMode switch
    {
        GameMode.Battle => _fireRateGain * _weaponGain * (Leaders + crowd.Count) / 20,
        GameMode.Dungeon => (Leaders + GetCrowdStrength()) / (Leaders + 1),
        _ => 1,
    };

    /// <summary>What the companions are worth without a crowd, in warriors.</summary>
    private int Leaders => gameMode == GameMode.MainGame ? 1 : 10;

    public float ApplyDamageMultipliers(float damage)
    {
        var stats = StatsCalculator.Instance;
        float bonuses = stats.GetStatMultiplier(StatType.Damage, statSourceFlag) +
            stats.GetStatMultiplier(StatType.CrowdDamageMultiplier, statSourceFlag) +
            GetGameModeDamageMultiplier() + _damageMultiplyAmount;
        return damage * _surplusFireRate * _rangeDamage * _weaponGain * stats.ApplyBlessing(StatType.Damage, bonuses, statSourceFlag);
    }

    /// <summary>Of a shot of a warrior who joins at this level.</summary>
    public float GetDamageAtLevel(int level) => ApplyDamageMultipliers(warriorTypeForStats.GetWarriorTypeDamage(level - 1));

    /// <summary>By how much stronger the companions become when warriors join on a road: 0.1 for a tenth.</summary>
    public float GetLeadershipGain(int count, int level) =>
        count * warriorTypeForStats.GetWarriorTypeDamage(level - 1) / GetUnitDamage() / (Leaders + GetCrowdStrength());

    /// <summary>The damage bonus specific to the current game mode.</summary>
    public float GetGameModeDamageMultiplier() => StatsCalculator.Instance.GetGameModeDamageMultiplier(gameMode, statSourceFlag);

    public void RefreshCrowdDamage()
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.BaseDamage = GetDamageAtLevel(warrior.Level);
        }
    }

    /// <summary>Sets what the fire rate adds to the damage.</summary>
    /// <param name="surplus">The fire rate as a multiple of the fastest that the crowd can shoot; at least 1.</param>
    /// <param name="gain">What gates, and in the main game upgrades, make of a fire rate of 1.</param>
    public void SetFireRateBonus(float surplus, float gain)
    {
        if ((surplus, gain) != (_surplusFireRate, _fireRateGain))
        {
            (_surplusFireRate, _fireRateGain) = (surplus, gain);
            RefreshCrowdDamage();
            RefreshCompanionDamage();
        }
    }

    /// <summary>
    /// Sets what the range adds to the damage, only in the main game: companions, who don't shoot as far as the crowd, hit harder instead.
    /// </summary>
    /// <param name="damage">What gates, and the range that doesn't lengthen the shots, make of the warriors' damage; at least 1.</param>
    /// <param name="gain">The crowd's range as a multiple of what is usual in the era.</param>
    public void SetRangeBonus(float damage, float gain)
    {
        if (gameMode == GameMode.MainGame && (damage, gain) != (_rangeDamage, _rangeGain))
        {
            (_rangeDamage, _rangeGain) = (damage, gain);
            RefreshCrowdDamage();
            RefreshCompanionDamage();
        }
    }

    /// <summary>Call after the crowd has grown or shrunk. Companions who are no elites look their damage up for every shot.</summary>
    public void RefreshCompanionDamage()
    {
        foreach (var companion in companions)
        {
            (companion as EliteWarrior)?.RefreshDamage();
        }
    }

    public void RefreshCrowdFireRate(float fireRate)
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorAnimationController.SetAttackFireRate(fireRate);
        }
    }

    public void RefreshCrowdRange(float range) => SetForAll(range, static (shooter, value) => shooter.Range = value);

    public void RefreshDoubleShotChance(float chance) => SetForAll(chance, static (shooter, value) => shooter.DoubleShotChance = value);

    public void RefreshTripleShotChance(float chance) => SetForAll(chance, static (shooter, value) => shooter.TripleShotChance = value);

    public void RefreshCriticalHitChance(float chance) => SetForAll(chance, static (shooter, value) => shooter.CriticalHitChance = value);

    public void RefreshCriticalHitMultiplier(float multiplier) => SetForAll(multiplier, static (shooter, value) => shooter.CriticalHitMultiplier = value);

    public void IncreaseDamageMultiplier(float value)
    {
        _damageMultiplyAmount += value;
        RefreshCrowdDamage();
    }

    /// <summary>Arms everyone better, also those who join later.</summary>
    /// <param name="gain">0.1 for a tenth more damage.</param>
    public void ImproveWeapons(float gain)
    {
        _weaponGain += gain;
        RefreshCrowdDamage();
        RefreshCompanionDamage();
    }

    /// <summary>
    /// The era's damage at a warrior level, from which a companion's own damage scales. In the main game, the levels that the crowd
    /// has evolved count for its companions too, and so does the part of it that is a level ahead.
    /// </summary>
    public float GetCompanionDamageForEra(int warriorLevel, CompanionGrowth growth = default) => (1 + growth.Share) * Leadership *
        warriorTypeForStats.GetWarriorTypeDamage(warriorLevel - 1);

    /// <summary>The damage that a companion has in every era. In a battle it follows the crowd too, or strong gear would win without steering.</summary>
    public float GetOwnDamage(float damage) => (gameMode == GameMode.Battle ? Leadership : 1) * damage;

    /// <summary>The same for an <see cref="EliteWarrior"/>, which the main game makes stronger.</summary>
    public float GetEliteDamageForEra(int warriorLevel, CompanionGrowth growth = default) =>
        GetCompanionDamageForEra(warriorLevel, growth);

    /// <summary>Of one shot of everyone.</summary>
    /// <param name="shotCount">More than 1 after a gate that doubles the warriors' shots.</param>
    public float GetTotalDamage(int shotCount = 1) => shotCount * GetWarriorDamage() + GetCompanionDamage();

    /// <summary>
    /// The damage a second with which every upgrade can be compared. The shots of warriors and heroes count for as long as they fly, and a
    /// champion's with his skills. A companion's damage already contains the crowd's fire rate, range and size.
    /// </summary>
    /// <param name="recruits">How many more warriors to expect.</param>
    /// <param name="growth">What an upgrade would add.</param>
    public float GetPower(PlayerShooterController shooter, float recruits, CrowdGrowth growth = default) =>
        GetPowerOf(GetCrowdDamage(crowd.Count + growth.Starters, recruits + growth.Recruits, growth.Evolutions), shooter, growth);

    /// <summary>The same for those who are there now, at the levels that they have.</summary>
    public float GetCurrentPower(PlayerShooterController shooter) => GetPowerOf(GetCrowdStrength() * GetInitialDamage(), shooter, default);

    /// <summary>The damage of everyone's shot without bonuses.</summary>
    /// <param name="recruits">Of the warriors, those from time machines.</param>
    /// <param name="evolutions">How many more times to evolve.</param>
    private float GetCrowdDamage(float starters, float recruits, int evolutions = 0) =>
        (starters + recruits * warriorTypeForStats.GetWarriorTypeDamage(RecruitLevels) / warriorTypeForStats.GetWarriorTypeDamage(0)) * GetInitialDamage(0, evolutions);

    /// <param name="damage">The warriors', of everyone's shot without bonuses.</param>
    private float GetPowerOf(float damage, PlayerShooterController shooter, CrowdGrowth growth)
    {
        float range = _rangeGain * StatsCalculator.Instance.GetStatMultiplier(StatType.Range, statSourceFlag);
        float shots = range * shooter.GetUncappedDamagePerSecond(ApplyDamageMultipliers(damage) / (_surplusFireRate * _rangeDamage));
        float leadership = (1 + damage / GetInitialDamage(0, growth.Evolutions)) / (1 + GetCrowdStrength());
        var companionGrowth = new CompanionGrowth((1 + growth.ShotShare) * leadership - 1, growth.Evolutions);
        float power = (1 + growth.ShotShare) * shots;
        foreach (var companion in companions)
        {
            float training = growth.Training is { } trained && trained.Companion == companion ? trained.Factor : 1;
            power += training * companion.PowerFactor * companion.GetDamagePerSecond(companionGrowth);
        }

        return power;
    }

    private void SetForAll(float value, Action<WarriorShooterController, float> set)
    {
        foreach (var warrior in crowd)
        {
            set(warrior.WarriorShooterController, value);
        }
    }

    /// <summary>The crowd's size, in warriors as strong as those who set out.</summary>
    private float GetCrowdStrength()
    {
        float damage = 0;
        foreach (var warrior in crowd)
        {
            damage += warriorTypeForStats.GetWarriorTypeDamage(warrior.Level - 1);
        }

        return damage / GetUnitDamage();
    }

    /// <summary>That of the warriors with whom a run begins; in a side mode, where home upgrades don't count, of the first level.</summary>
    private float GetUnitDamage() => gameMode == GameMode.MainGame ? GetInitialDamage() : warriorTypeForStats.GetWarriorTypeDamage(0);

    /// <summary>The damage of the warriors with whom a run begins, or of some levels above theirs.</summary>
    private float GetInitialDamage(int levelsAbove = 0, int evolutions = 0)
    {
        var (levels, promotedThirds) = Math.DivRem(PlayerData.Current.GetPromotedThirds() + evolutions, 3);
        int index = levels + levelsAbove - 1 + (int)MathF.Round(StatsCalculator.Instance.GetStat(StatType.WarriorUpgrade, statSourceFlag));
        return float.Lerp(warriorTypeForStats.GetWarriorTypeDamage(index), warriorTypeForStats.GetWarriorTypeDamage(index + 1), promotedThirds / 3f);
    }

    private float GetWarriorDamage()
    {
        float damage = 0;
        foreach (var warrior in crowd)
        {
            damage += warrior.WarriorShooterController.BaseDamage;
        }

        return damage;
    }

    private float GetCompanionDamage()
    {
        float damage = 0;
        foreach (var companion in companions)
        {
            damage += companion.Damage;
        }

        return damage;
    }
}
