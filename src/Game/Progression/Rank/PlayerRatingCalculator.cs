using System.Globalization;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pets;
using Game.Player;

namespace Game.Progression;

/// <summary>
/// Rates the player's strength for analytics: the total damage per second of warriors, hero, champions and pets.
/// The rating is recomputed on every call.
/// </summary>
public sealed class PlayerRatingCalculator : Singleton<PlayerRatingCalculator>
{
    private const int DefaultWarriorCount = 1, DefaultWarriorSpawnLevel = 1;
    private const StatSourceFlag Crowd = StatSourceFlag.CrowdOnly;

    /// <summary>Lower bound that prevents division by a zero cooldown.</summary>
    private const float MinCooldownMultiplier = 0.1f;

    private bool _isInit;

    private static StatsCalculator Stats => StatsCalculator.Instance;

    private static float MaxFireRate => PlayerShootingSettings.Instance.MaxFireRate;

    /// <summary>Always the first era's warriors, so that ratings are comparable across eras.</summary>
    private static WarriorTypeData BaseWarriors => GameContent.Current.Timelines.GetEraByGlobalIndex(0, loopList: false).WarriorTypeData;

    /// <summary>Call after all stat sources are registered.</summary>
    public void Init()
    {
        _isInit = true;
        StatsCalculator.Instance.GetPlayerRating = GetPlayerRating;
    }

    /// <summary>Returns 0 before <see cref="Init"/>.</summary>
    public float GetPlayerRating() => _isInit ? GetEraWarriorsRating() + GetHeroRating() + GetChampionsRating() + GetPetsRating() : 0;

    public float GetEraWarriorsRating()
    {
        float count = DefaultWarriorCount + GetCrowdMultiplier(StatType.AddWarrior);
        double level = DefaultWarriorSpawnLevel + GetCrowdMultiplier(StatType.WarriorUpgrade);
        float warriorDamage = BaseWarriors.GetWarriorType((int)Math.Round(level - 1)).Damage;
        float damage = warriorDamage * (GetCrowdMultiplier(StatType.Damage) + GetCrowdMultiplier(StatType.CrowdDamageMultiplier));
        float fireRate = MathF.Min(Stats.GetStatBaseMultiplier(StatType.FireRate) * GetCrowdMultiplier(StatType.FireRate), MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            ClampChance(Stat(StatType.DoubleShotChance) + Stat(StatType.CrowdDoubleShotChance)),
            ClampChance(Stat(StatType.TripleShotChance) + Stat(StatType.CrowdTripleShotChance)));
        float critical = ClampChance(Stat(StatType.CriticalHitChance) + Stat(StatType.CrowdCriticalHitChance));
        float factor = Stat(StatType.CriticalHitDamageMultiplier) + Stat(StatType.CrowdCriticalHitDamageMultiplier);
        return count * GetDps(fireRate, shots, damage, critical, factor);

        static float Stat(StatType statType) => Stats.GetStat(statType, Crowd);
    }

    /// <summary>Includes hero-only bonuses.</summary>
    public float GetHeroRating()
    {
        var hero = HeroManager.Instance;
        if (!hero.IsHeroUnlocked)
        {
            return 0;
        }

        float damage = GetBaseDamage(hero.WarriorLevelToGetExtraDamageFromActiveEra) * Combined(StatType.Damage, StatType.HeroDamageMultiplier);
        float fireRate =
            MathF.Min(Stats.GetStatBaseMultiplier(StatType.FireRate) * Combined(StatType.FireRate, StatType.HeroFireRateMultiplier), MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            ClampChance(Combined(StatType.DoubleShotChance, StatType.HeroDoubleShotChance)),
            ClampChance(Combined(StatType.TripleShotChance, StatType.HeroTripleShotChance)));
        float critical = ClampChance(Combined(StatType.CriticalHitChance, StatType.HeroCriticalHitChanceMultiplier));
        return GetDps(fireRate, shots, damage, critical, Combined(StatType.CriticalHitDamageMultiplier, StatType.HeroCriticalHitDamageMultiplier));

        static float Combined(StatType common, StatType specific) =>
            Stats.GetStatMultiplier(common, StatSourceFlag.All) + Stats.GetStatMultiplier(specific, StatSourceFlag.All);
    }

    public float GetChampionsRating()
    {
        if (!Settings.Get<ChampionsRemoteConfig>().data.IsActive)
        {
            return 0;
        }

        var data = DataManager.Instance.GetSaveableData<ChampionsPersistentData>();
        float rating = 0;
        foreach (var (_, type) in data.ActiveChampions.OrderBy(static slot => slot.Key))
        {
            if (ChampionsManager.Instance.Config.TryGetChampion(type, out var champion) &&
                data.ChampionPersistentDatas.Find(saved => saved.ChampionType == type) is { } saved)
            {
                rating += GetRating(champion, saved.Level);
            }
        }

        return rating;
    }

    public float GetPetsRating()
    {
        if (!Settings.Get<PetsRemoteConfig>().data.IsActive)
        {
            return 0;
        }

        var data = DataManager.Instance.GetSaveableData<PetsPersistentData>();
        float rating = 0;
        foreach (var type in data.ActivePets.Values)
        {
            if (PetsManager.Instance.Config.TryGetPetConfig(type, out var pet))
            {
                rating += GetRating(pet, data.PetPersistentDatas.Find(saved => saved.PetType == type)?.Level ?? 1);
            }
        }

        return rating;
    }

    /// <summary>The triple shot is rolled first; the double shot chance applies to the remaining attacks.</summary>
    public static float GetAverageShotsPerAttack(float doubleShotChance, float tripleShotChance)
    {
        float doubles = (1 - tripleShotChance) * doubleShotChance;
        return 1 - tripleShotChance - doubles + 3 * tripleShotChance + 2 * doubles;
    }

    public static float GetDps(float fireRate, float averageShotsPerAttack, float baseDamage, float critChance, float critMultiplier) =>
        fireRate * averageShotsPerAttack * ((1 - critChance) * baseDamage + baseDamage * critMultiplier * critChance);

    /// <summary>The crowd-wide multiplier plus the bonuses that champions give each other.</summary>
    public static float GetChampionStatMultiplier(StatType statType, Champion champion) =>
        GetCrowdMultiplier(statType) + ChampionsManager.Instance.StatsController.GetStat(statType, champion.ChampionGroup);

    public void LogPlayerRating() => VaskLogger.Log(
        $"Total Rating: {FormatRating(GetPlayerRating())} | EraWarriorsRating: {FormatRating(GetEraWarriorsRating())} | HeroRating: {FormatRating(GetHeroRating())}" +
        $" | ChampionsRating: {FormatRating(GetChampionsRating())} | PetsRating: {FormatRating(GetPetsRating())}",
        LogCategoryType.Data);

    private static string FormatRating(float rating) => rating.ToString(CultureInfo.InvariantCulture).White();

    private static float GetRating(Champion champion, int level)
    {
        float damage = GetBaseDamage(ChampionsManager.Instance.Config.WarriorLevelToGetExtraDamageFromActiveEra) *
            (ChampionBonus(StatType.Damage) + ChampionBonus(StatType.ChampionDamageMultiplier) +
                GetCrowdMultiplier(StatType.Damage) + GetCrowdMultiplier(StatType.ChampionDamageMultiplier) + champion.GetDamageIncrease(level));
        float fireRate = MathF.Min(GetCrowdMultiplier(StatType.FireRate) * (1 + champion.GetFireRateIncrease(level)), champion.MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            ClampChance(Combined(StatType.DoubleShotChance, StatType.ChampionDoubleShotChance)),
            ClampChance(Combined(StatType.TripleShotChance, StatType.ChampionTripleShotChance)));
        float critical = ClampChance(Combined(StatType.CriticalHitChance, StatType.ChampionCriticalHitChanceMultiplier));
        float factor = Combined(StatType.CriticalHitDamageMultiplier, StatType.ChampionCriticalHitDamageMultiplier);
        float skill = champion.TryGetSkillStrategy(level, ChampionsManager.Instance.Config, out var strategy)
            ? damage * strategy.DamageMultiplier
                / (strategy.Interval * MathF.Max(ChampionBonus(StatType.ChampionSkillCooldownMultiplier), MinCooldownMultiplier))
            : 0;
        return GetDps(fireRate, shots, damage, critical, factor) + skill;

        float ChampionBonus(StatType statType) => ChampionsManager.Instance.StatsController.GetStat(statType, champion.ChampionGroup);
        float Combined(StatType common, StatType specific) =>
            GetChampionStatMultiplier(common, champion) + GetChampionStatMultiplier(specific, champion);
    }

    /// <summary>Pets do not get critical hit chance from cards.</summary>
    private static float GetRating(PetConfig pet, int level)
    {
        float damage = GetBaseDamage(PetsManager.Instance.Config.BaseStatsWarriorLevelFromActiveEra) * PetsManager.Instance.Config.BaseDamageFactor *
            (Combined(StatType.Damage, StatType.PetDamageMultiplier) + pet.GetDamageMultiplier(level));
        float fireRate = MathF.Min(pet.BaseFireRate * (1 + pet.GetFireRateIncrease(level) + GetCrowdMultiplier(StatType.PetFireRateMultiplier)), pet.MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            ClampChance(Combined(StatType.DoubleShotChance, StatType.PetDoubleShotChance)),
            ClampChance(Combined(StatType.TripleShotChance, StatType.PetTripleShotChance)));
        float critical = ClampChance(
            Combined(StatType.CriticalHitChance, StatType.PetCriticalHitChanceMultiplier)
            - Stats.GetStatMultiplier(StatType.CriticalHitChance, StatSourceFlag.Card));
        return GetDps(fireRate, shots, damage, critical, Combined(StatType.CriticalHitDamageMultiplier, StatType.PetCriticalHitDamageMultiplier));

        static float Combined(StatType common, StatType specific) => GetCrowdMultiplier(common) + GetCrowdMultiplier(specific);
    }

    private static float GetCrowdMultiplier(StatType statType) => Stats.GetStatMultiplier(statType, Crowd);

    private static float GetBaseDamage(int warriorLevel) => BaseWarriors.GetWarriorType(warriorLevel - 1).Damage;

    private static float ClampChance(float chance) => MathF.Min(chance, 1);
}
