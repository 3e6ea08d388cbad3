using Game.Data;
using Game.Hero;

namespace Game.Pets;

/// <summary>All pet definitions. Empty until the pet tables exist.</summary>
public sealed class PetsConfig
{
    public List<PetConfig> pets = [];

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int BaseStatsWarriorLevelFromActiveEra = 2;

    public bool TryGetPetConfig(PetType petType, out PetConfig petConfig)
    {
        petConfig = pets.Find(candidate => candidate.PetType == petType)!;
        return petConfig != null;
    }
}

/// <summary>Static definition of a pet.</summary>
public sealed class PetConfig
{
    public PetType PetType;
    public float BaseFireRate = 1;
    public float MaxFireRate = float.MaxValue;
    public List<IncreaseByLevelData> damageIncrease = [];
    public List<IncreaseByLevelData> fireRateIncrease = [];

    /// <summary>Cumulative bonus of all levels up to <paramref name="level"/>.</summary>
    public float GetDamageMultiplier(int level) =>
        IncreaseByLevelData.GetCumulativeValue(damageIncrease, level, returnLastValueWhenMissing: true);

    /// <inheritdoc cref="GetDamageMultiplier"/>
    public float GetFireRateIncrease(int level) =>
        IncreaseByLevelData.GetCumulativeValue(fireRateIncrease, level, returnLastValueWhenMissing: true);
}
