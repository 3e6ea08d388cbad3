using Game.Data;

namespace Game.Levels;

/// <summary>What a run of the main game has achieved.</summary>
public enum RunResult
{
    LevelFailed,
    LevelCompleted,

    /// <summary>Includes its last level, and the timeline if the era is the last one.</summary>
    EraCompleted,
}

/// <summary>What a crowd must achieve. <see cref="GameManager"/> ends the run accordingly.</summary>
public abstract class LevelGoalController
{
    /// <summary>True if a dead crowd may be revived.</summary>
    public abstract bool OffersRevive { get; }

    /// <param name="sectionType">How far the crowd has come.</param>
    public abstract RunResult GetResult(SectionType sectionType);
}

/// <summary>Standard era rules: every run completes the level, and breaking a hexagon in the wall's last layer and getting through completes the era.</summary>
public sealed class StandardLevelGoalController : LevelGoalController
{
    public override bool OffersRevive => false;

    public override RunResult GetResult(SectionType sectionType) =>
        sectionType == SectionType.LevelEnd && HexagonLevelEndController.Current is { IsAnyLastLayerHexagonKilled: true }
            ? RunResult.EraCompleted
            : RunResult.LevelCompleted;
}

/// <summary>Hard era rules: the crowd must reach the end of the road, and winning the last level completes the era.</summary>
public sealed class HardLevelGoalController : LevelGoalController
{
    public override bool OffersRevive => true;

    public override RunResult GetResult(SectionType sectionType)
    {
        if (sectionType != SectionType.LevelEnd)
        {
            return RunResult.LevelFailed;
        }

        var levels = GameplayRuntimeConfig.CurrentEra.LevelSettings;
        return levels.IsLastLevel(LevelData.Current.currentLevelIndex) ? RunResult.EraCompleted : RunResult.LevelCompleted;
    }
}
