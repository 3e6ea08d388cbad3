using Game.Core;
using Game.Data;

namespace Game.Progression;

public enum AbilityStatus
{
    Locked,
    Unlocked,
    Activated,
    Max,
}

/// <summary>Save section: the player's abilities and their total bonuses.</summary>
public sealed class AbilityPersistent : SaveableData
{
    public List<AbilityData> AbilityDatas = [];
    public int PurchasedAbilityCount;
    public bool IsAbilityFeatureCompensated;
    public float FireRateMultiplier;
    public float RangeMultiplier;
    public float DamageMultiplier;
    public float CapacityIncreasePercentage;
    public float CriticalHitChance;
    public float IncomeBaseMultiplier;
    public float WarriorCloneChance;
    public float DoubleShotChance;
    public float TripleShotChance;
    public float CriticalHitMultiplier = 2;
    public int BaseCrowdCount = 1;
    public int BaseCrowdLevel = 1;

    public override string DataKey => "ability_save";
}

public sealed class AbilityData
{
    public SerializableGuid Key;
    public AbilityStatus Status;
    public int Level;
}
