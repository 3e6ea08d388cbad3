namespace Game.Extras;

/// <summary>Where the player failed in a hard era.</summary>
public enum PlayerFailedStatus
{
    NotFailed,
    InLevel,
    EndLevel,
    Boss,
}
