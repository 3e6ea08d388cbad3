using Engine;
using Game.Core;
using Game.Data;

namespace Game.Levels;

public enum CompletionContext
{
    Level,
    Era,
    Timeline,
    Battle,
    Dungeon,
    Tower,
}

public struct LevelStartEventContext : IBaseEventContext
{
    /// <summary>The live save section, not a copy.</summary>
    public LevelData LevelData;

    public GameMode GameMode { get; set; }
}

public struct LevelCompleteEventContext : IBaseEventContext
{
    public CompletionContext CompletionContext;

    /// <summary>The live save section, not a copy.</summary>
    public LevelData LevelData;

    public GameMode GameMode { get; set; }
}

/// <summary>Only of side modes. A failed run of the main game is told by <see cref="EventChannels.LevelCompleted"/>.</summary>
public struct LevelFailEventContext : IBaseEventContext
{
    /// <summary>The live save section, not a copy.</summary>
    public LevelData LevelData;

    public GameMode GameMode { get; set; }
}

public struct KillEventContext(GameMode gameMode, SceneObject? killer, SceneObject? victim) : IBaseEventContext
{
    public SceneObject? Killer = killer;
    public SceneObject? Victim = victim;

    public GameMode GameMode { get; set; } = gameMode;

    public override readonly string ToString() => $"GameMode: {GameMode}, Killer: {Killer?.Name}, Victim: {Victim?.Name}";
}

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
