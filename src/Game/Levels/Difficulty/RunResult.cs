namespace Game.Levels;

/// <summary>What a run of the main game has achieved.</summary>
public enum RunResult
{
    LevelFailed,
    LevelCompleted,

    /// <summary>Includes its last level, and the timeline if the era is the last one.</summary>
    EraCompleted,
}
