using Game.Core;
using Game.Data;

namespace Game.Champions;

/// <summary>Static definition of a champion.</summary>
public sealed class Champion
{
    public ChampionType championType;

    /// <summary>The currency that levels this champion up.</summary>
    public CurrencyType shardType;
    public ChampionGroup ChampionGroup;
    public float MaxFireRate = float.MaxValue;
    public List<IncreaseByLevelData> damageIncrease = [];
    public List<IncreaseByLevelData> fireRateIncrease = [];

    /// <summary>The level at which each entry of <see cref="skills"/> unlocks.</summary>
    public List<int> skillsUnlockLevels = [];
    public List<ChampionSkillStrategy> skills = [];

    /// <summary>Cumulative bonus of all levels up to <paramref name="level"/>.</summary>
    public float GetDamageIncrease(int level) =>
        IncreaseByLevelData.GetCumulativeValue(damageIncrease, level, returnLastValueWhenMissing: true);

    /// <inheritdoc cref="GetDamageIncrease"/>
    public float GetFireRateIncrease(int level) =>
        IncreaseByLevelData.GetCumulativeValue(fireRateIncrease, level, returnLastValueWhenMissing: true);

    /// <summary>Finds the latest skill unlocked at the given level.</summary>
    public bool TryGetSkillStrategy(int level, out ChampionSkillStrategy strategy)
    {
        int index = skillsUnlockLevels.FindLastIndex(unlock => unlock <= level);
        strategy = index >= 0 ? skills.GetItemInRange(index) : null!;
        return strategy != null;
    }
}

/// <summary>A skill that a champion casts automatically.</summary>
public class ChampionSkillStrategy
{
    /// <summary>Seconds between two casts.</summary>
    public float Interval = 10;
    public float DamageMultiplier = 1;
}
