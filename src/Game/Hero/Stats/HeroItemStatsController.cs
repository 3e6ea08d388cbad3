/*
 * Routes the buffs of levelled items into two separate stat sources, one for active and one for
 * passive buffs. Apply and revert calls both end in Add, which differs only by sign. The nested
 * sources then map each stat type to a field of the saved data, so the totals are kept there and
 * not in this class.
 */
using Game.Data;

namespace Game.Hero;

/// <summary>The two stat sources of the levelled items: active buffs for the hero, passive buffs for everybody.</summary>
public sealed class HeroItemStatsController(HeroesSavedData data)
{
    public GenericStatsController ItemBaseStatsController { get; } = new HeroItemBaseStatsController(data);

    public GenericStatsController ItemCrowdStatsController { get; } = new HeroItemCrowdStatsController(data);

    public void ApplyBuffs(HeroItem item, int level) => Add(ItemBaseStatsController, item.GetItemBuffs(level), 1);

    /// <summary>
    /// Needs the level that was applied: after a level-up from 3 to 4, reverting with 4 would
    /// subtract the buffs of level 4 and leave a wrong total. Revert with the old level before
    /// applying the new one.
    /// </summary>
    public void RevertBuffs(HeroItem item, int level) => Add(ItemBaseStatsController, item.GetItemBuffs(level), -1);

    public void ApplyPassiveBuffs(HeroItem item, int level) => Add(ItemCrowdStatsController, item.GetPassiveBuffs(level), 1);

    public void RevertPassiveBuffs(HeroItem item, int level) => Add(ItemCrowdStatsController, item.GetPassiveBuffs(level), -1);

    /// <summary>
    /// Reverting is an increase by the negated value: a buff of 0.2 with sign -1 arrives as -0.2.
    /// </summary>
    private static void Add(GenericStatsController source, List<HeroItemBuffData> buffs, int sign) =>
        buffs.ForEach(buff => source.IncreaseStat(sign * buff.Value, buff.HeroItemBuff.StatType));

    private sealed class HeroItemBaseStatsController(HeroesSavedData data) : FieldStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemBase;

        protected override ref float FieldOf(StatType statType)
        {
            // Looked up on each call, so the returned reference points into the hero data that is
            // current, and a write through it changes that data directly.
            var buffs = data.GetHeroSavedData().HeroBuffMultipliers;
            switch (statType)
            {
                case StatType.FireRate: return ref buffs.FireRate;
                case StatType.Range: return ref buffs.Range;
                case StatType.Damage: return ref buffs.Damage;
                case StatType.Income: return ref buffs.Income;
                case StatType.CriticalHitChance: return ref buffs.CriticalHitChance;
                case StatType.CriticalHitDamageMultiplier: return ref buffs.CriticalHitMultiplier;
                // A stat type without a field of its own ends here instead of throwing in this
                // switch.
                default: return ref NoField();
            }
        }
    }

    private sealed class HeroItemCrowdStatsController(HeroesSavedData data) : FieldStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemCrowd;

        protected override ref float FieldOf(StatType statType)
        {
            // These fields belong to PassiveBuffs, apart from the hero's own multipliers, so the
            // same stat can have a total in both sources.
            var buffs = data.PassiveBuffs;
            switch (statType)
            {
                case StatType.FireRate: return ref buffs.FireRateMultiplier;
                case StatType.Range: return ref buffs.RangeMultiplier;
                case StatType.Damage: return ref buffs.DamageMultiplier;
                case StatType.Income: return ref buffs.incomeBaseMultiplier;
                case StatType.CriticalHitChance: return ref buffs.CriticalHitChance;
                case StatType.CriticalHitDamageMultiplier: return ref buffs.CriticalHitMultiplier;
                default: return ref NoField();
            }
        }
    }
}
