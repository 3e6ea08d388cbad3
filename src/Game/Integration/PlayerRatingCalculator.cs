/*
 * Estimates the damage a second of the warriors, the hero, the active champions and the active
 * pets, and adds the four up. Each part works out damage, fire rate, average shots per attack and
 * critical hits, and GetDps joins them into one number. The hero reads his stats with
 * StatSourceFlag.All, while the others start from CrowdOnly. The only state is the flag set by
 * Init. GetPlayerRating alone checks it, so the public methods for the single parts need Init to
 * have run before.
 */
using System.Globalization;

namespace Game;

/// <summary>
/// How strong the player is, in one number for the analytics: the damage a second of all who fight for him.
/// It is worked out anew each time.
/// </summary>
public sealed class PlayerRatingCalculator : Singleton<PlayerRatingCalculator>
{
    private const int DefaultWarriorCount = 1, DefaultWarriorSpawnLevel = 1;
    private const StatSourceFlag Crowd = StatSourceFlag.CrowdOnly;

    /// <summary>Nobody casts skills without any pause.</summary>
    private const float ShortestCooldownMultiplier = 0.1f;

    private bool _isInit;

    private static StatsCalculator Stats => StatsCalculator.Instance;

    private static float MaxFireRate => PlayerShootingSettings.Instance.MaxFireRate;

    /// <summary>Warriors count as those of the first era, so that ratings of all eras can be compared.</summary>
    private static WarriorTypeData BaseWarriors => GameContent.Current.Timelines.GetEraByGlobalIndex(0, loopList: false).WarriorTypeData;

    /// <summary>All sources of stats are registered.</summary>
    public void Init() => _isInit = true;

    /// <summary>0 until it is initialised.</summary>
    public float GetPlayerRating() => _isInit ? GetEraWarriorsRating() + GetHeroRating() + GetChampionsRating() + GetPetsRating() : 0;

    public float GetEraWarriorsRating()
    {
        float count = DefaultWarriorCount + Multiplier(StatType.AddWarrior);
        // The default level of 1 is taken off again below, as the table counts from 0: a
        // multiplier of 2 makes level 3 and reads index 2. Halves go to the even number, so 2.5
        // also reads index 2.
        double level = DefaultWarriorSpawnLevel + Multiplier(StatType.WarriorUpgrade);
        // The two multipliers are added, not multiplied: 1.5 and 0.5 double the damage.
        float damage = BaseWarriors.GetWarriorType((int)Math.Round(level - 1)).Damage * (Multiplier(StatType.Damage) + Multiplier(StatType.CrowdDamageMultiplier));
        // The limit holds for the finished product: a base of 2 times 1.5 is 3, and with a limit
        // of 2.5 it counts as 2.5.
        float fireRate = MathF.Min(Stats.GetStatBaseMultiplier(StatType.FireRate) * Multiplier(StatType.FireRate), MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            Chance(Stat(StatType.DoubleShotChance) + Stat(StatType.CrowdDoubleShotChance)),
            Chance(Stat(StatType.TripleShotChance) + Stat(StatType.CrowdTripleShotChance)));
        float critical = Chance(Stat(StatType.CriticalHitChance) + Stat(StatType.CrowdCriticalHitChance));
        float factor = Stat(StatType.CriticalHitDamageMultiplier) + Stat(StatType.CrowdCriticalHitDamageMultiplier);
        return count * GetDps(fireRate, shots, damage, critical, factor);

        // Chances and the critical factor come from GetStat here, whereas the hero's and the pets'
        // come from GetStatMultiplier.
        static float Stat(StatType statType) => Stats.GetStat(statType, Crowd);
    }

    /// <summary>He also has what only he profits from.</summary>
    public float GetHeroRating()
    {
        var hero = HeroManager.Instance;
        // A locked hero adds nothing to the total.
        if (!hero.IsHeroUnlocked)
        {
            return 0;
        }

        float damage = DamageOf(hero.WarriorLevelToGetExtraDamageFromActiveEra) * Both(StatType.Damage, StatType.HeroDamageMultiplier);
        float fireRate = MathF.Min(Stats.GetStatBaseMultiplier(StatType.FireRate) * Both(StatType.FireRate, StatType.HeroFireRateMultiplier), MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            Chance(Both(StatType.DoubleShotChance, StatType.HeroDoubleShotChance)), Chance(Both(StatType.TripleShotChance, StatType.HeroTripleShotChance)));
        float critical = Chance(Both(StatType.CriticalHitChance, StatType.HeroCriticalHitChanceMultiplier));
        return GetDps(fireRate, shots, damage, critical, Both(StatType.CriticalHitDamageMultiplier, StatType.HeroCriticalHitDamageMultiplier));

        // The common multiplier and the hero's own are summed: 1.5 and 0.25 give 1.75.
        static float Both(StatType common, StatType own) =>
            Stats.GetStatMultiplier(common, StatSourceFlag.All) + Stats.GetStatMultiplier(own, StatSourceFlag.All);
    }

    public float GetChampionsRating()
    {
        if (!ConfigurationManager.Instance.ConfigurationSO.ChampionsRemoteConfig.data.IsActive)
        {
            return 0;
        }

        var data = DataManager.Instance.GetSaveableData<ChampionsPersistentData>();
        float rating = 0;
        // Sorted by slot, so that the floats are added in the same order whatever order the
        // dictionary yields; another order could change the last digits.
        foreach (var (_, type) in data.ActiveChampions.OrderBy(static slot => slot.Key))
        {
            // A champion without a configuration or without saved data is left out.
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
        if (!ConfigurationManager.Instance.ConfigurationSO.PetsRemoteConfig.data.IsActive)
        {
            return 0;
        }

        var data = DataManager.Instance.GetSaveableData<PetsPersistentData>();
        float rating = 0;
        foreach (var type in data.ActivePets.Values)
        {
            if (PetsManager.Instance.Config.TryGetPetConfig(type, out var pet))
            {
                // Unlike a champion, an active pet without saved data still counts, at level 1.
                rating += GetRating(pet, data.PetPersistentDatas.Find(saved => saved.PetType == type)?.Level ?? 1);
            }
        }

        return rating;
    }

    /// <summary>The triple shot comes first; the other chance counts for the attacks that are left.</summary>
    public static float GetAverageShotsPerAttack(float doubleShotChance, float tripleShotChance)
    {
        // With a triple chance of 0.2 and a double chance of 0.5, doubles are 0.8 * 0.5 = 0.4 and
        // single shots the remaining 0.4. The average is 0.4 + 3 * 0.2 + 2 * 0.4 = 1.8.
        float doubles = (1 - tripleShotChance) * doubleShotChance;
        return 1 - tripleShotChance - doubles + 3 * tripleShotChance + 2 * doubles;
    }

    /// <summary>
    /// A critical hit does the damage times the multiplier instead of the plain damage, so a
    /// multiplier of 1 changes nothing. Rate 2, 1.5 shots, damage 10, chance 0.2 and multiplier 3
    /// give 3 * (8 + 6) = 42. The chance may not exceed 1, or the share of plain hits turns
    /// negative; callers here pass it through Chance first.
    /// </summary>
    public static float GetDps(float fireRate, float averageShotsPerAttack, float baseDamage, float critChance, float critMultiplier) =>
        fireRate * averageShotsPerAttack * ((1 - critChance) * baseDamage + baseDamage * critMultiplier * critChance);

    /// <summary>What all have, and what champions have among themselves.</summary>
    public static float GetChampionStatMultiplier(StatType statType, Champion champion) =>
        Multiplier(statType) + ChampionsManager.Instance.StatsController.GetStat(statType, champion.ChampionGroup);

    /// <summary>
    /// The parts are worked out again for the text and don't look at the flag, so before Init they
    /// can differ from 0 while the total is 0.
    /// </summary>
    public void LogPlayerRating() => VaskLogger.Log(
        $"Total Rating: {Text(GetPlayerRating())} | EraWarriorsRating: {Text(GetEraWarriorsRating())} | HeroRating: {Text(GetHeroRating())}" +
        $" | ChampionsRating: {Text(GetChampionsRating())} | PetsRating: {Text(GetPetsRating())}",
        LogCategoryType.Data);

    private static string Text(float rating) => rating.ToString(CultureInfo.InvariantCulture).White();

    private static float GetRating(Champion champion, int level)
    {
        // The level's increase is one more summand beside the multipliers of the group and of the
        // crowd; it doesn't multiply them.
        float damage = DamageOf(ChampionsManager.Instance.Config.WarriorLevelToGetExtraDamageFromActiveEra) *
            (Own(StatType.Damage) + Own(StatType.ChampionDamageMultiplier) +
                Multiplier(StatType.Damage) + Multiplier(StatType.ChampionDamageMultiplier) + champion.GetDamageIncrease(level));
        // The increase is a fraction: 0.25 makes the rate 1.25 times as high. The limit is the
        // champion's own, not the player's MaxFireRate.
        float fireRate = MathF.Min(Multiplier(StatType.FireRate) * (1 + champion.GetFireRateIncrease(level)), champion.MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            Chance(Both(StatType.DoubleShotChance, StatType.ChampionDoubleShotChance)),
            Chance(Both(StatType.TripleShotChance, StatType.ChampionTripleShotChance)));
        float critical = Chance(Both(StatType.CriticalHitChance, StatType.ChampionCriticalHitChanceMultiplier));
        float factor = Both(StatType.CriticalHitDamageMultiplier, StatType.ChampionCriticalHitDamageMultiplier);
        // The skill's damage is spread over the time between two casts: damage 10, multiplier 6,
        // interval 20 and a cooldown multiplier of 0.5 give 60 / 10 = 6 a second. The lower bound
        // keeps a cooldown multiplier of 0 or less from dividing by zero or turning the result
        // negative. Fire rate and critical hits don't touch this part.
        float skill = champion.TryGetSkillStrategy(level, out var strategy)
            ? damage * strategy.DamageMultiplier / (strategy.Interval * MathF.Max(Own(StatType.ChampionSkillCooldownMultiplier), ShortestCooldownMultiplier))
            : 0;
        return GetDps(fireRate, shots, damage, critical, factor) + skill;

        float Own(StatType statType) => ChampionsManager.Instance.StatsController.GetStat(statType, champion.ChampionGroup);
        // Four values are summed: the common and the champions' stat, each from the crowd and from
        // the champion's group.
        float Both(StatType common, StatType own) => GetChampionStatMultiplier(common, champion) + GetChampionStatMultiplier(own, champion);
    }

    /// <summary>Critical hits from cards are not for pets.</summary>
    private static float GetRating(PetConfig pet, int level)
    {
        float damage = DamageOf(PetsManager.Instance.Config.BaseStatsWarriorLevelFromActiveEra) *
            (Both(StatType.Damage, StatType.PetDamageMultiplier) + pet.GetDamageMultiplier(level));
        // The level's increase and the stat are added before they multiply: a base of 2 with 0.25
        // and 0.25 gives 3, unless the pet's limit is lower.
        float fireRate = MathF.Min(pet.BaseFireRate * (1 + pet.GetFireRateIncrease(level) + Multiplier(StatType.PetFireRateMultiplier)), pet.MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            Chance(Both(StatType.DoubleShotChance, StatType.PetDoubleShotChance)), Chance(Both(StatType.TripleShotChance, StatType.PetTripleShotChance)));
        // The cards' share goes off before the cap: 0.9 + 0.3 - 0.2 stays 1, while capping first
        // would leave 0.8.
        float critical = Chance(
            Both(StatType.CriticalHitChance, StatType.PetCriticalHitChanceMultiplier) - Stats.GetStatMultiplier(StatType.CriticalHitChance, StatSourceFlag.Card));
        return GetDps(fireRate, shots, damage, critical, Both(StatType.CriticalHitDamageMultiplier, StatType.PetCriticalHitDamageMultiplier));

        static float Both(StatType common, StatType own) => Multiplier(common) + Multiplier(own);
    }

    private static float Multiplier(StatType statType) => Stats.GetStatMultiplier(statType, Crowd);

    /// <summary>
    /// Levels count from 1 and the table from 0, so level 3 reads index 2. The settings that supply
    /// the level have the active era in their names, but the damage is taken from the first era.
    /// </summary>
    private static float DamageOf(int warriorLevel) => BaseWarriors.GetWarriorType(warriorLevel - 1).Damage;

    /// <summary>
    /// Summed chances can pass 1, which the formulas for shots and critical hits don't allow. There
    /// is no lower bound.
    /// </summary>
    private static float Chance(float chance) => MathF.Min(chance, 1);
}
