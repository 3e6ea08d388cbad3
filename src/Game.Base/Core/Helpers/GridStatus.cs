namespace Game.Core;

public enum GridStatus
{
    Available,
    Taken,
    Locked,
}
