namespace Game;

/// <summary>Where the player fell in a hard era.</summary>
public enum PlayerFailedStatus
{
    NotFailed,
    InLevel,
    EndLevel,
    Boss,
}
