using Engine;
using Game.Data;
using Game.Player;

namespace Game.Champions;

/// <summary>Static definition of a champion.</summary>
public sealed class Champion
{
    public ChampionType ChampionType;
    public ChampionGroup ChampionGroup;

    /// <summary>The currency that levels this champion up.</summary>
    public CurrencyType ShardType;
    public string Name = "";
    public Rarity Rarity = null!;
    public float WarriorScaleMultiplier = 1;
    public WeaponDefinition WeaponDefinition = new();

    /// <summary>The model's name; it is loaded only while needed.</summary>
    public string ModelAsset = "";
    public Sprite Sprite = null!;
    public Effect SkillExecuteParticle = null!;
    public string EntranceAnimation = "entrance";
    public List<Effect> EntranceParticles = [];

    /// <summary>Circles the champion during its entrance; empty for none.</summary>
    public string EntranceDrone = "";

    /// <summary>True to cast without interrupting the attack.</summary>
    public bool IgnoreSkillExecuteAnimation;

    /// <summary>Entry i is used from the i-th skill unlock level on.</summary>
    public List<ChampionSkillStrategy> SkillStrategies = [];
    public float MaxFireRate = 2.2f, MaxRange = 2;
    public List<IncreaseByLevelData> FireRateByLevel = [];
    public List<IncreaseByLevelData> RangeByLevel = [];
    public List<IncreaseByLevelData> DamageMultiplierByLevel = [];

    /// <summary>Cumulative bonus of all levels up to <paramref name="level"/>.</summary>
    public float GetDamageIncrease(int level) => Cumulate(DamageMultiplierByLevel, level);

    /// <inheritdoc cref="GetDamageIncrease"/>
    public float GetFireRateIncrease(int level) => Cumulate(FireRateByLevel, level);

    /// <inheritdoc cref="GetDamageIncrease"/>
    public float GetRangeIncrease(int level) => Cumulate(RangeByLevel, level);

    public float GetStatIncrease(StatType statType, int level) => statType switch
    {
        StatType.FireRate => GetFireRateIncrease(level),
        StatType.Range => GetRangeIncrease(level),
        StatType.Damage => GetDamageIncrease(level),
        _ => 0,
    };

    /// <summary>Finds the latest skill unlocked at the given level.</summary>
    public bool TryGetSkillStrategy(int level, ChampionsConfig config, out ChampionSkillStrategy strategy)
    {
        config.TryGetActiveSkillIndex(level, out int index);
        return TryGetSkillStrategy(index, out strategy);
    }

    public bool TryGetSkillStrategy(int index, out ChampionSkillStrategy strategy) => (strategy = SkillStrategies.ElementAtOrDefault(index)!) != null;

    /// <summary>Shards first, then upgrade tokens.</summary>
    /// <param name="level">The level to be reached.</param>
    public List<(CurrencyType Currency, float Amount)> GetLevelUpPrice(int level)
    {
        var (shards, tokens) = ChampionsManager.Instance.RemoteConfig.GetChampionLevelUpPrice(level);
        return [(ShardType, shards), (CurrencyType.ChampionUpgradeToken, tokens)];
    }

    private static float Cumulate(List<IncreaseByLevelData> table, int level) =>
        IncreaseByLevelData.GetCumulativeValue(table, level, returnLastValueWhenMissing: true);
}
