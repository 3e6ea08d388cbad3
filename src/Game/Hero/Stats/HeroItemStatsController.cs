using Engine;
using Game.Player;

namespace Game.Hero;

/// <summary>The two stat sources of the levelled items: active buffs for the hero, passive buffs for everybody.</summary>
public sealed class HeroItemStatsController(HeroesSavedData data)
{
    public GenericStatsController ItemBaseStatsController { get; } = new HeroItemBaseStatsController(data);

    public GenericStatsController ItemCrowdStatsController { get; } = new HeroItemCrowdStatsController(data);

    public float GetBaseStat(StatType statType) => ItemBaseStatsController.GetStat(statType);

    public float GetCrowdStat(StatType statType) => ItemCrowdStatsController.GetStat(statType);

    public void ApplyBuffs(HeroItem item, int level) => Add(ItemBaseStatsController, item.GetItemBuffs(level), 1);

    public void RevertBuffs(HeroItem item, int level) => Add(ItemBaseStatsController, item.GetItemBuffs(level), -1);

    public void ApplyPassiveBuffs(HeroItem item, int level) => Add(ItemCrowdStatsController, item.GetPassiveBuffs(level), 1);

    public void RevertPassiveBuffs(HeroItem item, int level) => Add(ItemCrowdStatsController, item.GetPassiveBuffs(level), -1);

    private static void Add(GenericStatsController source, List<HeroItemBuffData> buffs, int sign) =>
        buffs.ForEach(buff => source.IncreaseStat(sign * buff.Value, buff.HeroItemBuff.StatType));

    /// <summary>Keeps each stat in a field of its own, and ignores stats without one.</summary>
    private abstract class FieldSource : GenericStatsController
    {
        private float _ignored;

        public override float GetStat(StatType statType) => Total(statType);

        protected override void AddToTotal(float value, StatType statType) => Total(statType) += value;

        protected abstract ref float Total(StatType statType);

        protected ref float Ignored()
        {
            _ignored = 0;
            return ref _ignored;
        }
    }

    private sealed class HeroItemBaseStatsController(HeroesSavedData data) : FieldSource
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemBase;

        protected override ref float Total(StatType statType)
        {
            var buffs = data.GetHeroSavedData().HeroBuffMultipliers;
            return ref statType == StatType.FireRate ? ref buffs.FireRate
                : ref statType == StatType.Range ? ref buffs.Range
                : ref statType == StatType.Damage ? ref buffs.Damage
                : ref statType == StatType.Income ? ref buffs.Income
                : ref statType == StatType.CriticalHitChance ? ref buffs.CriticalHitChance
                : ref statType == StatType.CriticalHitDamageMultiplier ? ref buffs.CriticalHitMultiplier
                : ref Ignored();
        }
    }

    private sealed class HeroItemCrowdStatsController(HeroesSavedData data) : FieldSource
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.HeroItemCrowd;

        protected override ref float Total(StatType statType) =>
            ref statType == StatType.FireRate ? ref data.PassiveBuffs.FireRateMultiplier
            : ref statType == StatType.Range ? ref data.PassiveBuffs.RangeMultiplier
            : ref statType == StatType.Damage ? ref data.PassiveBuffs.DamageMultiplier
            : ref statType == StatType.Income ? ref data.PassiveBuffs.incomeBaseMultiplier
            : ref statType == StatType.CriticalHitChance ? ref data.PassiveBuffs.CriticalHitChance
            : ref statType == StatType.CriticalHitDamageMultiplier ? ref data.PassiveBuffs.CriticalHitMultiplier
            : ref Ignored();
    }
}
