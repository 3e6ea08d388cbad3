namespace Game.Integration;

/// <summary>The point in the game at which an interstitial is shown.</summary>
public enum InterstitialAdSource
{
    InLevel,
    LevelComplete,
    LevelFail,
    Restart,
    InMeta,
    InSideLoop,
    Other,
}
