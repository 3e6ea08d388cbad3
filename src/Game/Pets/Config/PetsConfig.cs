using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Pets;

[WarmUp("pets/pets")]
public sealed class PetsConfig
{
    public const int DefaultUnlockedPetBuildSlotCount = 2;
    public const int LargeSummonCount = 10;
    public const int MonthlyCardActiveDurationInDays = 30;

    /// <summary>The pets' base damage is that of the era's warrior of this level.</summary>
    public int BaseStatsWarriorLevelFromActiveEra = 4;

    public int MaximumEquippedPetCount = 3, MaximumPetLevel = 50, MaximumPetBuildSlotCount = 5;

    /// <summary>The slot that the monthly card opens.</summary>
    public int PremiumSlotIndex = 2;

    /// <summary>In diamonds, for one pet and for <see cref="LargeSummonCount"/>.</summary>
    public float SummonCost = 50, Summon10Cost = 450;
    public PetType TutorialPetType;
    public HomingProjectileAttackStrategy AttackStrategy = new();
    public List<PetConfig> PetConfigs = [];

    /// <summary>Owned effects, by ascending pet level.</summary>
    public List<LevelRarityStatModifications> PassiveStatModifications = [];
    public List<PetLevelUpCostConfig> PetLevelUpCostConfigs = [];

    /// <summary>In the pet's own eggs.</summary>
    public Dictionary<PetType, float> PetUnlockCosts = [];

    /// <summary>The first entry opens slot 1; slot 0 is always open.</summary>
    public List<int> PetSlotUnlockSummonLevels = [];

    /// <summary>The first entry opens build slot 2.</summary>
    public List<int> PetBuildSlotUnlockPetBuildLevels = [];

    /// <summary>The hatched eggs, or the spent tokens, needed for level 2, 3 and so on.</summary>
    public List<int> PetSummonQualityLevelThresholds = [], PetBuildLevelThresholds = [];

    /// <summary>From level 1.</summary>
    public List<RarityChanceConfig> PetSummonRarityChanceConfigs = [], PetBuildRarityChanceConfigs = [];
    public List<RarityStatModifications> PetBuildStatsConfigs = [];

    /// <summary>The reroll price by the number of locked slots.</summary>
    public List<IncreaseByLevelData> PetBuildLockedSlotCostConfig = [];
    public PetsV1MigrationData PetsV1MigrationData = new();

    public static PetsConfig Current => Tables.Get<PetsConfig>("pets/pets");

    public bool TryGetPetConfig(PetType petType, [NotNullWhen(true)] out PetConfig? petConfig)
    {
        petConfig = PetConfigs.Find(petType, static (candidate, type) => candidate.PetType == type);
        return petConfig != null;
    }

    public bool TryGetPetUnlockCost(PetType petType, out float cost)
    {
        cost = PetUnlockCosts.GetValueOrDefault(petType, float.MaxValue);
        return PetUnlockCosts.ContainsKey(petType);
    }

    public List<int> GetPetPassiveStatIncreaseLevels() => [.. PassiveStatModifications.Select(static row => row.Level).Distinct()];

    public bool IsPassiveStatChangeLevel(int level) => PassiveStatModifications.Exists(row => row.Level == level);

    /// <summary>The level of the owned effect in force at a pet level; -1 if there is none yet.</summary>
    public int GetTargetStatIncreaseLevel(int level) => GetPetPassiveStatIncreaseLevels().TakeWhile(entry => level >= entry).LastOrDefault(-1);

    /// <summary>The effect of owning a pet; a single entry without a stat if there is none.</summary>
    public List<StatModification> GetPetPassiveStatIncreases(RarityQuality rarity, int level)
    {
        int target = GetTargetStatIncreaseLevel(level);
        var entry = PassiveStatModifications.Find(row => row.Level == target)?.RarityStatModifications.Find(row => row.RarityQuality == rarity);
        return entry == null
            ? [StatModification.CreateStatModification(StatType.None, 0)]
            : PetsUtils.SumByStat(entry.StatModifications).FindAll(static stat => stat.Value > 0);
    }
}
