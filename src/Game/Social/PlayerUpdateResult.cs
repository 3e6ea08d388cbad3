namespace Game.Social;

public enum PlayerUpdateResult
{
    Stored,
    Refused,
    Unreachable,
}
