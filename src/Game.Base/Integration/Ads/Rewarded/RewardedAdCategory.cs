namespace Game.Integration;

/// <summary>The purpose of a rewarded ad, for analytics.</summary>
public enum RewardedAdCategory
{
    Upgrade,
    Cosmetic,
    Booster,
    Income,
    Gatcha,
    Level,
    Other,
}
