namespace Game;

/// <summary>How a rewarded video pays.</summary>
public enum RwAdType
{
    Unidentified,
    InLevelUpgrade,
    LevelEndMultiplier,
    Reward,
    Reroll,
    Blessing,
    SkipResearchTime,
}
