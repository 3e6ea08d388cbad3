using Game.Data;
using Game.Progression;

namespace Game.Tools;

/// <summary>Levels single abilities without charge, for trying them out.</summary>
internal static class AbilityTestManager
{
    public static void PurchaseDoubleShot() => Purchase(StatType.DoubleShotChance);

    public static void PurchaseTripleShot() => Purchase(StatType.TripleShotChance);

    public static void PurchaseCriticalChance() => Purchase(StatType.CriticalHitChance);

    public static void PurchaseAddWarrior() => Purchase(StatType.AddWarrior);

    public static void PurchaseDamage() => Purchase(StatType.Damage);

    private static void Purchase(StatType stat) =>
        AbilityManager.Instance.PurchaseAbility(AbilitySystemConfig.Current.AbilityConfigs.First(ability => ability.StatType == stat));
}
