using Game.Data;

namespace Game.Levels;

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

        bool isLastLevel = LevelData.Current.displayLevelIndex >= GameplayRuntimeConfig.CurrentEra.LevelSettings.LevelCount;
        return isLastLevel ? RunResult.EraCompleted : RunResult.LevelCompleted;
    }
}
