namespace Game.Integration;

/// <summary>The category of an ad reward.</summary>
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
