namespace Game;

/// <summary>What was completed.</summary>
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
    /// <summary>The living progress, not a copy.</summary>
    public LevelData LevelData;

    public GameMode GameMode { get; set; }
}

public struct LevelCompleteEventContext : IBaseEventContext
{
    public CompletionContext CompletionContext;

    /// <summary>The living progress, not a copy.</summary>
    public LevelData LevelData;

    public GameMode GameMode { get; set; }
}

public struct LevelFailEventContext : IBaseEventContext
{
    /// <summary>The living progress, not a copy.</summary>
    public LevelData LevelData;

    public GameMode GameMode { get; set; }
}
