using Game.Data;

namespace Game.Progression;

/// <summary>The bonuses of all abilities. Their sums are kept in the saved game.</summary>
public sealed class AbilityStatsController(AbilityPersistent data) : FieldStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Ability;

    public override float GetStat(StatType statType) => statType switch
    {
        StatType.AddWarrior => data.BaseCrowdCount - 1,
        StatType.WarriorUpgrade => data.BaseCrowdLevel - 1,
        _ => base.GetStat(statType),
    };

    protected override void AddToTotal(float value, StatType statType)
    {
        switch (statType)
        {
            case StatType.AddWarrior:
                data.BaseCrowdCount += (int)MathF.Round(value);
                break;
            case StatType.WarriorUpgrade:
                data.BaseCrowdLevel += (int)MathF.Round(value);
                break;
            default:
                base.AddToTotal(value, statType);
                break;
        }
    }

    protected override ref float FieldOf(StatType statType)
    {
        switch (statType)
        {
            case StatType.FireRate: return ref data.FireRateMultiplier;
            case StatType.Range: return ref data.RangeMultiplier;
            case StatType.Damage: return ref data.DamageMultiplier;
            case StatType.Income: return ref data.IncomeBaseMultiplier;
            case StatType.CriticalHitChance: return ref data.CriticalHitChance;
            case StatType.CapacityIncrease: return ref data.CapacityIncreasePercentage;
            case StatType.DoubleShotChance: return ref data.DoubleShotChance;
            case StatType.TripleShotChance: return ref data.TripleShotChance;
            case StatType.CriticalHitDamageMultiplier: return ref data.CriticalHitMultiplier;
            case StatType.WarriorCloneChance: return ref data.WarriorCloneChance;
            default: return ref NoField();
        }
    }
}
