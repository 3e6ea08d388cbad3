namespace Game;

/// <summary>What came of asking for a rewarded video.</summary>
public enum RwTriggerResponseType
{
    /// <summary>Nothing: another video still runs.</summary>
    Unset,
    ClaimedFree,
    IntegrationNotReady,
    DailyLimitReached,
    ShowAdVideo,
}
