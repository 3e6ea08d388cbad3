using System.Globalization;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// Rates the player's strength for analytics: the total damage per second of the warriors and of what the features add.
/// The rating is recomputed on every call.
/// </summary>
public sealed class PlayerRatingCalculator : Singleton<PlayerRatingCalculator>
{
    private const int DefaultWarriorCount = 1, DefaultWarriorSpawnLevel = 1;
    private const StatSourceFlag Crowd = StatSourceFlag.CrowdOnly;

    private readonly List<(string Name, Func<float> Get)> _features = [];
    private bool _isInit;

    public static float MaxFireRate => PlayerShootingSettings.Current.MaxFireRate;

    private static StatsCalculator Stats => StatsCalculator.Instance;

    /// <summary>Always the first era's warriors, so that ratings are comparable across eras.</summary>
    private static WarriorTypeData BaseWarriors => GameContent.Current.Timelines.GetEraByGlobalIndex(0, loopList: false).WarriorTypeData;

    /// <summary>Call after all stat sources are registered.</summary>
    public void Init() => _isInit = true;

    /// <summary>Adds the damage per second of a feature's fighters to the rating.</summary>
    public void Add(string name, Func<float> getRating) => _features.Add((name, getRating));

    /// <summary>Returns 0 before <see cref="Init"/>.</summary>
    public float GetPlayerRating() => _isInit ? _features.Aggregate(GetEraWarriorsRating(), static (sum, feature) => sum + feature.Get()) : 0;

    public float GetEraWarriorsRating()
    {
        float count = DefaultWarriorCount + GetCrowdMultiplier(StatType.AddWarrior);
        double level = DefaultWarriorSpawnLevel + GetCrowdMultiplier(StatType.WarriorUpgrade);
        float warriorDamage = BaseWarriors.GetWarriorType((int)Math.Round(level - 1)).Damage;
        float damage = warriorDamage * (GetCrowdMultiplier(StatType.Damage) + GetCrowdMultiplier(StatType.CrowdDamageMultiplier));
        float fireRate = MathF.Min(Stats.GetStatBaseMultiplier(StatType.FireRate) * GetCrowdMultiplier(StatType.FireRate), MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            Stat(StatType.DoubleShotChance) + Stat(StatType.CrowdDoubleShotChance),
            Stat(StatType.TripleShotChance) + Stat(StatType.CrowdTripleShotChance));
        float critical = Stat(StatType.CriticalHitChance) + Stat(StatType.CrowdCriticalHitChance);
        float factor = Stat(StatType.CriticalHitDamageMultiplier) + Stat(StatType.CrowdCriticalHitDamageMultiplier);
        return count * GetDps(fireRate, shots, damage, critical, factor);

        static float Stat(StatType statType) => Stats.GetStat(statType, Crowd);
    }

    /// <summary>The triple shot is rolled first; the double shot chance applies to the remaining attacks. Bonuses can add up to chances above 1.</summary>
    public static float GetAverageShotsPerAttack(float doubleShotChance, float tripleShotChance)
    {
        float triples = MathF.Min(tripleShotChance, 1);
        float doubles = (1 - triples) * MathF.Min(doubleShotChance, 1);
        return 1 + 2 * triples + doubles;
    }

    public static float GetDps(float fireRate, float averageShotsPerAttack, float baseDamage, float critChance, float critMultiplier) =>
        fireRate * averageShotsPerAttack * baseDamage * (1 + MathF.Min(critChance, 1) * (critMultiplier - 1));

    public static float GetCrowdMultiplier(StatType statType) => Stats.GetStatMultiplier(statType, Crowd);

    public static float GetBaseDamage(int warriorLevel) => BaseWarriors.GetWarriorType(warriorLevel - 1).Damage;

    public void LogPlayerRating() => VaskLogger.Log(
        $"Total Rating: {FormatRating(GetPlayerRating())} | EraWarriorsRating: {FormatRating(GetEraWarriorsRating())}" +
        string.Concat(_features.Select(static feature => $" | {feature.Name}: {FormatRating(feature.Get())}")),
        LogCategoryType.Data);

    private static string FormatRating(float rating) => rating.ToString(CultureInfo.InvariantCulture).White();
}
