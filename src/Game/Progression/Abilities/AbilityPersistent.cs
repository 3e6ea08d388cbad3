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
    private const float MaxBonus = 10_000;

    public List<AbilityData> AbilityDatas = [];
    [ValidRange(0, 1_000_000)] public int PurchasedAbilityCount;
    public bool IsAbilityFeatureCompensated;
    [ValidRange(0, MaxBonus)] public float FireRateMultiplier;
    [ValidRange(0, MaxBonus)] public float RangeMultiplier;
    [ValidRange(0, MaxBonus)] public float DamageMultiplier;
    [ValidRange(0, MaxBonus)] public float CapacityIncreasePercentage;
    [ValidRange(0, MaxBonus)] public float CriticalHitChance;
    [ValidRange(0, MaxBonus)] public float IncomeBaseMultiplier;
    [ValidRange(0, MaxBonus)] public float WarriorCloneChance;
    [ValidRange(0, MaxBonus)] public float DoubleShotChance;
    [ValidRange(0, MaxBonus)] public float TripleShotChance;
    [ValidRange(0, MaxBonus)] public float CriticalHitMultiplier = 2;
    [ValidRange(1, 500)] public int BaseCrowdCount = 1;
    [ValidRange(1, 500)] public int BaseCrowdLevel = 1;

    public static AbilityPersistent Current => DataManager.Instance.GetSaveableData<AbilityPersistent>();

    public override string DataKey => "ability_save";

    /// <summary>Creates the record on first use.</summary>
    public AbilityData GetAbilityData(SerializableGuid key)
    {
        if (AbilityDatas.Find(data => data.Key == key) is not { } record)
        {
            AbilityDatas.Add(record = new() { Key = key });
        }

        return record;
    }
}

public sealed class AbilityData
{
    public SerializableGuid Key;
    public AbilityStatus Status;
    [ValidRange(0, 50_000)] public int Level;

    public bool CanUpgrade() => Status is AbilityStatus.Unlocked or AbilityStatus.Activated;
}
