namespace Game;

/// <summary>What a rewarded video is for.</summary>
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
