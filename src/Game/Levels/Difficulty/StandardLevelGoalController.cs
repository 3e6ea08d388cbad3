namespace Game.Levels;

/// <summary>Standard era rules: every run completes the level, and breaking a hexagon in the wall's last layer and getting through completes the era.</summary>
public sealed class StandardLevelGoalController : LevelGoalController
{
    public override bool OffersRevive => false;

    public override RunResult GetResult(SectionType sectionType) =>
        sectionType == SectionType.LevelEnd && HexagonLevelEndController.Current is { IsAnyLastLayerHexagonKilled: true }
            ? RunResult.EraCompleted
            : RunResult.LevelCompleted;
}
