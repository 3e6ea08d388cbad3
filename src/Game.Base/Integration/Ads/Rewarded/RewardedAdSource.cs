namespace Game.Integration;

/// <summary>Where in the game a rewarded video is offered.</summary>
public enum RewardedAdSource
{
    NormalLevel,
    Shop,
    SpecialLevel,
    Meta,
    IapStore,
    LiveEvent,
    Other,
}
