/*
 * Describes one pet: its identity, rarity, eggs, model and growth by level. The level methods all
 * read cumulative values from the tables in PetStatData; the pet's own fire rate, range and damage
 * pass true as the last argument, the equipped effect passes false and is then summed by stat.
 */
using Engine;
using Game.Data;

namespace Game.Pets;

public sealed class PetConfig
{
    public string Name = "";
    public PetType PetType;
    public RarityQuality RarityQuality;

    /// <summary>The pet's own eggs: summons add to them, the unlock and level-ups spend them.</summary>
    public CurrencyType PetEggType;

    /// <summary>Names the model and the portrait, which are loaded only when needed.</summary>
    public string ModelAsset = "";
    public bool IsFlying;
    public PetStatData PetStatData = new();

    public Sprite Sprite => Assets.Get<Sprite>(ModelAsset);

    /// <summary>
    /// An unconfigured quality falls back to the first rarity, so the rarity list must not be
    /// empty.
    /// </summary>
    public Rarity Rarity => RarityVisualsConfig.Current.TryGetRarity(RarityQuality, out var rarity) ? rarity : RarityVisualsConfig.Current.Rarities[0];

    public float BaseFireRate => PetStatData.BaseFireRate;

    public float MaxFireRate => PetStatData.MaxFireRate;

    public float MaxRange => PetStatData.MaxRange;

    /// <summary>
    /// With true, a level beyond the table keeps the last value.
    /// </summary>
    public float GetFireRateIncrease(int level) => IncreaseByLevelData.GetCumulativeValue(PetStatData.FireRateByLevel, level, true);

    public float GetRangeIncrease(int level) => IncreaseByLevelData.GetCumulativeValue(PetStatData.RangeByLevel, level, true);

    public float GetDamageMultiplier(int level) => IncreaseByLevelData.GetCumulativeValue(PetStatData.DamageMultiplierByLevel, level, true);

    /// <summary>
    /// Damage yields a multiplier, and stats a pet's own attack lacks yield 0.
    /// </summary>
    public float GetBaseStatIncrease(StatType statType, int level) => statType switch
    {
        StatType.FireRate => GetFireRateIncrease(level),
        StatType.Range => GetRangeIncrease(level),
        StatType.Damage => GetDamageMultiplier(level),
        _ => 0,
    };

    /// <summary>The effect while the pet is equipped.</summary>
    public List<StatModification> GetActiveStatIncrease(int level) => PetsUtils.SumByStat(PetStatData.ActiveStatIncreaseByLevel.Select(
        row => StatModification.CreateStatModification(row.StatType, IncreaseByLevelData.GetCumulativeValue(row.StatIncreaseByLevel, level, false))));
}
