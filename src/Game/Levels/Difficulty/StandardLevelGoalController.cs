namespace Game.Levels;

/// <summary>Standard era rules: dying completes the level, and breaking a hexagon in the wall's last layer completes the era.</summary>
public sealed class StandardLevelGoalController : LevelGoalController
{
    private const float DeathDelay = 1;

    public override void PlayerKilled(SectionType sectionType) => GameManager.Instance.EndGame(sectionType, DeathDelay);

    public override EndActions GetEndGameActions(SectionType sectionType)
    {
        bool isWallBroken = sectionType == SectionType.LevelEnd && HexagonLevelEndController.Current is { IsAnyLastLayerHexagonKilled: true };
        return isWallBroken ? EraCompletedActions() : LevelCompletedActions();
    }
}
