using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Pets;

/// <summary>Prices, chances and totals derived from the pet tables.</summary>
public static class PetsUtils
{
    /// <summary>The price of a rarity without a cost table.</summary>
    public static readonly (float Eggs, float PetFood) NeverAffordable = (2147483648f, float.MaxValue);

    /// <summary>The price of the step from <paramref name="level"/> to the next.</summary>
    public static (float Eggs, float PetFood) GetPetLevelUpCostAtLevel(this PetsConfig config, RarityQuality rarity, int level) =>
        GetPetLevelUpCostAtLevel(rarity, level, config.PetLevelUpCostConfigs);

    public static (float Eggs, float PetFood) GetPetLevelUpCostAtLevel(RarityQuality rarity, int level, List<PetLevelUpCostConfig> costs) =>
        costs.Find(rarity, static (row, rarity) => row.RarityQuality == rarity) is { EggCosts.Count: > 0, PetFoodCosts.Count: > 0 } cost
            ? (IncreaseByLevelData.GetCumulativeValue(cost.EggCosts, level, true), IncreaseByLevelData.GetCumulativeValue(cost.PetFoodCosts, level, true))
            : NeverAffordable;

    /// <summary>A missing cost table counts as 0: an infinite refund could not be saved.</summary>
    public static (float Eggs, float PetFood) GetPetLevelUpCumulativeCostToUpgradeToLevel(int level, RarityQuality rarity, List<PetLevelUpCostConfig> costs)
    {
        var steps = Enumerable.Range(1, Math.Max(0, level - 1)).Select(step => GetPetLevelUpCostAtLevel(rarity, step, costs))
            .Where(static cost => cost != NeverAffordable).ToList();
        return (steps.Sum(static cost => cost.Eggs), steps.Sum(static cost => cost.PetFood));
    }

    public static bool TryGetSlotUnlockSummonLevel(this PetsConfig config, int slotIndex, out int summonLevel)
    {
        summonLevel = slotIndex >= 1 && slotIndex <= config.PetSlotUnlockSummonLevels.Count ? config.PetSlotUnlockSummonLevels[slotIndex - 1] : -1;
        return summonLevel >= 0;
    }

    public static int GetMaximumSummonQualityLevel(this PetsConfig config) => config.PetSummonQualityLevelThresholds.Count + 1;

    public static int GetMaximumBuildQualityLevel(this PetsConfig config) => config.PetBuildLevelThresholds.Count + 1;

    public static Dictionary<RarityQuality, float> GetPetSummonRarityNormalizedPercentages(this PetsConfig config, int summonLevel) =>
        RarityUtils.GetRarityPercentages(GetChances(config.PetSummonRarityChanceConfigs, summonLevel));

    public static Dictionary<RarityQuality, float> GetPetBuildRarityNormalizedPercentages(this PetsConfig config, int buildLevel) =>
        RarityUtils.GetRarityPercentages(GetChances(config.PetBuildRarityChanceConfigs, buildLevel));

    public static List<RarityQuality> GetAllPetSummonRarityQualities(this PetsConfig config) =>
        [.. config.PetSummonRarityChanceConfigs.SelectMany(static row => row.WeightedRarityQualities).Select(static entry => entry.RarityQuality).Distinct()];

    public static List<RarityQuality> GetAllPetBuildRarityQualities(this PetsConfig config) =>
        [.. config.PetBuildStatsConfigs.Select(static row => row.RarityQuality).Distinct()];

    public static Dictionary<RarityQuality, int> CreateRarityCountsFromTypes(this PetsConfig config, List<PetType> pets) =>
        config.GetConfigs(pets).CountBy(static pet => pet.RarityQuality).ToDictionary();

    /// <summary>The first summon level that can yield the rarity; <see cref="int.MaxValue"/> if none can.</summary>
    public static int GetFirstUnlockingSummonQualityLevel(this PetsConfig config, RarityQuality rarity)
    {
        int index = config.PetSummonRarityChanceConfigs.FindIndex(row => row.WeightedRarityQualities.Exists(entry => entry.RarityQuality == rarity));
        return index >= 0 && HasPet(config, rarity) ? index + 1 : int.MaxValue;
    }

    public static RarityQuality GetPetSummonRarity(this PetsConfig config, int summonLevel) =>
        RarityUtils.GetRandomRarityQuality(GetChances(config.PetSummonRarityChanceConfigs, summonLevel).FindAll(entry => HasPet(config, entry.RarityQuality)));

    public static PetType GetRandomPetByRarityQuality(this PetsConfig config, RarityQuality rarity) =>
        config.PetConfigs.Where(pet => pet.RarityQuality == rarity).MinBy(static _ => Rng.Shared.NextFloat())?.PetType ?? PetType.Unset;

    public static PetType GetRandomPetBySummonQuality(this PetsConfig config, int summonLevel) =>
        config.GetRandomPetByRarityQuality(config.GetPetSummonRarity(summonLevel));

    public static float GetRerollPetBuildCost(this PetsConfig config, int lockedSlotCount) =>
        IncreaseByLevelData.GetCumulativeValue(config.PetBuildLockedSlotCostConfig, lockedSlotCount, true);

    public static bool IsPetBuildRerollAffordable(this PetsConfig config, PetsBuildController build) =>
        CurrencyType.PetBuildToken.CanPay(config.GetRerollPetBuildCost(build.GetRebuildLockedBuildSlotCount()));

    public static RarityQuality GetPetBuildRarity(this PetsConfig config, int buildQualityLevel) =>
        RarityUtils.GetRandomRarityQuality(GetChances(config.PetBuildRarityChanceConfigs, buildQualityLevel));

    public static StatModification GetRandomPetBuildByRarityQuality(this PetsConfig config, RarityQuality rarity) =>
        config.PetBuildStatsConfigs.Find(row => row.RarityQuality == rarity)?.StatModifications is { } stats
            ? StatModification.CreateStatModification(stats[Rng.Shared.NextInt(stats.Count)])
            : StatModification.CreateStatModification(StatType.None, 0);

    public static float GetTotalEquippedPetsBaseDamage(this PetsConfig config, PetsSaveController save, PetsSlotController slots) =>
        config.GetConfigs(slots.GetEquippedPets().Select(static entry => entry.Pet)).Sum(pet => pet.GetDamageMultiplier(save.GetPetLevel(pet.PetType)));

    public static List<StatModification> GetTotalPetsOwnedStats(this PetsConfig config, PetsSaveController save) => SumByStat(
        config.GetConfigs(save.GetAllUnlockedPets())
            .SelectMany(pet => config.GetPetPassiveStatIncreases(pet.RarityQuality, save.GetPetLevel(pet.PetType)))
            .Where(static stat => stat.StatType != StatType.None));

    internal static List<StatModification> SumByStat(IEnumerable<StatModification> stats) =>
        [.. stats.GroupBy(static stat => stat.StatType, static stat => stat.Value, static (type, values) => StatModification.CreateStatModification(type, values.Sum()))];

    internal static IEnumerable<PetConfig> GetConfigs(this PetsConfig config, IEnumerable<PetType> pets) =>
        pets.Select(type => config.TryGetPetConfig(type, out var pet) ? pet : null).OfType<PetConfig>();

    /// <summary>Raises a balance to at least the amount.</summary>
    internal static void TopUp(CurrencyType currency, float amount)
    {
        if (currency.Balance() < amount)
        {
            RewardGranter.Grant(() => currency.Receive(amount - currency.Balance()));
        }
    }

    /// <summary>The quality level that this much progress has reached, from 1.</summary>
    internal static int GetQualityLevel(List<int> thresholds, float progress) => thresholds.FindLastIndex(threshold => threshold <= progress) + 2;

    internal static bool TryGetQualityThreshold(int level, List<int> thresholds, out int threshold)
    {
        threshold = level < 2 ? 0 : level - 2 < thresholds.Count ? thresholds[level - 2] : -1;
        return threshold >= 0;
    }

    /// <summary>Reports a pet that the tables don't know.</summary>
    internal static bool TryGetConfig(PetsConfig config, PetType petType, [NotNullWhen(true)] out PetConfig? pet)
    {
        if (!config.TryGetPetConfig(petType, out pet) && petType != PetType.Unset)
        {
            Report($"{petType} doesn't have a pet config!");
        }

        return pet != null;
    }

    /// <returns>Always false.</returns>
    internal static bool Refuse(string reason)
    {
        Report(reason);
        return false;
    }

    internal static void Report(string message) => VaskLogger.Log(message, LogCategoryType.Pets);

    private static bool HasPet(PetsConfig config, RarityQuality rarity) => config.PetConfigs.Exists(pet => pet.RarityQuality == rarity);

    private static List<WeightedRarityQuality> GetChances(List<RarityChanceConfig> rows, int level) => rows.GetItemInRange(level - 1).WeightedRarityQualities;
}
