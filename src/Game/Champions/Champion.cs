namespace Game;

/// <summary>A champion as the tables describe him.</summary>
public sealed class Champion
{
    public ChampionType championType;

    /// <summary>What his levels are bought with.</summary>
    public CurrencyType shardType;
    public ChampionGroup ChampionGroup;
    public float MaxFireRate = float.MaxValue;
    public List<IncreaseByLevelData> damageIncrease = [];
    public List<IncreaseByLevelData> fireRateIncrease = [];

    /// <summary>The level from which each skill is used.</summary>
    public List<int> skillsUnlockLevels = [];
    public List<ChampionSkillStrategy> skills = [];

    /// <summary>Of all levels up to this one.</summary>
    public float GetDamageIncrease(int level) =>
        IncreaseByLevelData.GetCumulativeValue(damageIncrease, level, returnLastValueWhenMissing: true);

    /// <inheritdoc cref="GetDamageIncrease"/>
    public float GetFireRateIncrease(int level) =>
        IncreaseByLevelData.GetCumulativeValue(fireRateIncrease, level, returnLastValueWhenMissing: true);

    /// <summary>The newest skill that the level has opened.</summary>
    public bool TryGetSkillStrategy(int level, out ChampionSkillStrategy strategy)
    {
        int index = skillsUnlockLevels.FindLastIndex(unlock => unlock <= level);
        strategy = index >= 0 ? skills.GetItemInRange(index) : null!;
        return strategy != null;
    }
}

/// <summary>What a champion casts by himself.</summary>
public class ChampionSkillStrategy
{
    /// <summary>Seconds between two casts.</summary>
    public float Interval = 10;
    public float DamageMultiplier = 1;
}
