using Game.Core;

namespace Game.Levels;

public enum TimeMachineOperation
{
    Upgrade,
    Collect,
}

/// <summary><see cref="Value"/> is the new warrior level after an upgrade, or the crowd size after collecting.</summary>
public struct TimeMachineEventContext : IBaseEventContext
{
    public TimeMachineOperation TimeMachineOperation;
    public int Value;

    public GameMode GameMode { get; set; }
}
