namespace Game;

/// <summary>All pets. There are none until they have their tables.</summary>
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

/// <summary>A pet as the tables describe it.</summary>
public sealed class PetConfig
{
    public PetType PetType;
    public float BaseFireRate = 1;
    public float MaxFireRate = float.MaxValue;
    public List<IncreaseByLevelData> damageIncrease = [];
    public List<IncreaseByLevelData> fireRateIncrease = [];

    /// <summary>Of all levels up to this one.</summary>
    public float GetDamageMultiplier(int level) =>
        IncreaseByLevelData.GetCumulativeValue(damageIncrease, level, returnLastValueWhenMissing: true);

    /// <inheritdoc cref="GetDamageMultiplier"/>
    public float GetFireRateIncrease(int level) =>
        IncreaseByLevelData.GetCumulativeValue(fireRateIncrease, level, returnLastValueWhenMissing: true);
}
