namespace Game.Integration;

/// <summary>The outcome of a rewarded ad request.</summary>
public enum RwTriggerResponseType
{
    /// <summary>The request was ignored because another video is playing.</summary>
    Unset,
    ClaimedFree,
    IntegrationNotReady,
    DailyLimitReached,
    ShowAdVideo,
}
