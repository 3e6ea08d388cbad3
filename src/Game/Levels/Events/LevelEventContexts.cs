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
