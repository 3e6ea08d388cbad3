using Game.Data;

namespace Game.Pets;

/// <summary>How a pet's own attack and its equipped effect grow with its level.</summary>
public sealed class PetStatData
{
    /// <summary>Attacks per second.</summary>
    public float BaseFireRate = 0.2f, MaxFireRate = 2.2f;

    /// <summary>Seconds of flight.</summary>
    public float MaxRange = 20;
    public List<IncreaseByLevelData> FireRateByLevel = [];
    public List<IncreaseByLevelData> RangeByLevel = [];
    public List<IncreaseByLevelData> DamageMultiplierByLevel = [];
    public List<PetActiveStatIncrease> ActiveStatIncreaseByLevel = [];
}

public sealed class PetActiveStatIncrease
{
    public StatType StatType;
    public List<IncreaseByLevelData> StatIncreaseByLevel = [];
}
