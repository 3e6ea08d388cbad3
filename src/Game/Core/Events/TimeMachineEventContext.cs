namespace Game;

public enum TimeMachineOperation
{
    Upgrade,
    Collect,
}

/// <summary>The value is the warriors' new level after an upgrade, the crowd's size after collecting.</summary>
public struct TimeMachineEventContext : IBaseEventContext
{
    public TimeMachineOperation TimeMachineOperation;
    public int Value;

    public GameMode GameMode { get; set; }
}
