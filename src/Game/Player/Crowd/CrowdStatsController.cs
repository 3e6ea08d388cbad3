using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pets;

namespace Game.Player;

/// <summary>Calculates the crowd's combat stats and applies them to each warrior.</summary>
public sealed class CrowdStatsController(
    List<Warrior> crowd,
    List<HeroWarrior> heroes,
    List<ChampionWarrior> champions,
    List<Pet> pets,
    WarriorTypeData warriorTypeForStats,
    StatSourceFlag statSourceFlag,
    GameMode gameMode)
{
    private float _damageMultiplyAmount;
    private float _surplusFireRate = 1;
    private float _fireRateGain = 1;

    private float EliteFactor => gameMode == GameMode.MainGame ? warriorTypeForStats.EliteDamageFactor : 1;

    /// <summary>
    /// On the main game's road, the hero, the champions and the pets are as strong as the crowd that they lead, so that every
    /// warrior and every fire-rate gate counts, however strong they have become.
    /// </summary>
    private float Leadership => gameMode == GameMode.MainGame ? _fireRateGain * (1 + crowd.Count) / GameContent.Current.Balance.FullCrowd : 1;

    public float ApplyDamageMultipliers(float damage)
    {
        var stats = StatsCalculator.Instance;
        return damage * _surplusFireRate * (stats.GetStatMultiplier(StatType.Damage, statSourceFlag) +
            stats.GetStatMultiplier(StatType.CrowdDamageMultiplier, statSourceFlag) +
            GetGameModeDamageMultiplier() + _damageMultiplyAmount);
    }

    /// <summary>The damage bonus specific to the current game mode.</summary>
    public float GetGameModeDamageMultiplier() => gameMode switch
    {
        GameMode.Battle => StatsCalculator.Instance.GetStatMultiplier(StatType.BattleDamageMultiplier, statSourceFlag),
        GameMode.Dungeon => StatsCalculator.Instance.GetStatMultiplier(StatType.DungeonDamageMultiplier, statSourceFlag),
        GameMode.Tower => StatsCalculator.Instance.GetStatMultiplier(StatType.TowerDamageMultiplier, statSourceFlag),
        _ => 0,
    };

    public void RefreshCrowdDamage()
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.BaseDamage =
                ApplyDamageMultipliers(warriorTypeForStats.GetWarriorTypeDamage(warrior.Level - 1));
        }
    }

    /// <summary>Sets what the fire rate adds to the damage, in the main game.</summary>
    /// <param name="surplus">The fire rate as a multiple of the fastest that the crowd can shoot; at least 1.</param>
    /// <param name="gain">The fire rate as a multiple of the one that the run began with.</param>
    public void SetFireRateBonus(float surplus, float gain)
    {
        if (gameMode == GameMode.MainGame && (surplus, gain) != (_surplusFireRate, _fireRateGain))
        {
            (_surplusFireRate, _fireRateGain) = (surplus, gain);
            RefreshCrowdDamage();
            RefreshCompanionDamage();
        }
    }

    /// <summary>Call after the crowd has grown or shrunk. Pets look their damage up for every shot.</summary>
    public void RefreshCompanionDamage()
    {
        foreach (var hero in heroes)
        {
            hero.RefreshDamage();
        }

        foreach (var champion in champions)
        {
            champion.RefreshDamage();
        }
    }

    public void RefreshCrowdFireRate(float fireRate)
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorAnimationController.SetAttackFireRate(fireRate);
        }
    }

    public void RefreshCrowdRange(float range)
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.Range = range;
        }
    }

    public void RefreshDoubleShotChance(float chance)
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.DoubleShotChance = chance;
        }
    }

    public void RefreshTripleShotChance(float chance)
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.TripleShotChance = chance;
        }
    }

    public void RefreshCriticalHitChance(float chance)
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.CriticalHitChance = chance;
        }
    }

    public void RefreshCriticalHitMultiplier(float multiplier)
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorShooterController.CriticalHitMultiplier = multiplier;
        }
    }

    public void IncreaseDamageMultiplier(float value)
    {
        _damageMultiplyAmount += value;
        RefreshCrowdDamage();
    }

    // Era base damage values that hero, champion and pet stats scale from.
    public float GetHeroDamageForEra() => GetDamageForLevel(HeroManager.Instance.WarriorLevelToGetExtraDamageFromActiveEra) * EliteFactor;

    public float GetChampionDamageForEra() => GetDamageForLevel(ChampionsManager.Instance.WarriorLevelToGetExtraDamageFromActiveEra) * EliteFactor;

    public float GetPetDamageForEra() =>
        GetDamageForLevel(PetsManager.Instance.Config.BaseStatsWarriorLevelFromActiveEra) * PetsManager.Instance.Config.BaseDamageFactor;

    public float GetTotalDamage()
    {
        float damage = 0;
        foreach (var warrior in crowd)
        {
            damage += warrior.WarriorShooterController.BaseDamage;
        }

        foreach (var hero in heroes)
        {
            damage += hero.WarriorShooterController.BaseDamage;
        }

        foreach (var champion in champions)
        {
            damage += champion.WarriorShooterController.BaseDamage;
        }

        foreach (var pet in pets)
        {
            damage += pet.Damage;
        }

        return damage;
    }

    /// <summary>In the main game, the levels that the crowd has evolved count for its companions too.</summary>
    private float GetDamageForLevel(int level)
    {
        int evolved = gameMode == GameMode.MainGame ? (int)MathF.Round(StatsCalculator.Instance.GetStat(StatType.WarriorUpgrade, statSourceFlag)) - 1 : 0;
        return Leadership * warriorTypeForStats.GetWarriorTypeDamage(level - 1 + evolved);
    }
}
