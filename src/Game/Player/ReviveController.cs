namespace Game.Player;

/// <summary>Counts the revives of the current application session.</summary>
public sealed class ReviveController
{
    public int ReviveCount { get; private set; }

    public void IncreaseReviveCount() => ReviveCount++;

    public void Reset() => ReviveCount = 0;
}
