using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>Hard era rules: dying offers a revive, and winning the last level completes the era.</summary>
public sealed class HardLevelGoalController : LevelGoalController
{
    /// <summary>The run ends only if the player declines.</summary>
    public override void PlayerKilled(SectionType sectionType)
    {
        GameManager.Instance.StopGame();
        EventChannels.ReviveOffered.Invoke();
    }

    public override EndActions GetEndGameActions(SectionType sectionType) =>
        sectionType == SectionType.LevelEnd ? LevelCompletedActions() : new(LevelManager.Instance.LevelFailed, State.LevelFail);

    public override EndActions LevelCompletedActions() =>
        LevelData.Current.displayLevelIndex >= GameplayRuntimeConfig.CurrentEra.LevelSettings.LevelCount ? EraCompletedActions() : base.LevelCompletedActions();

    protected override void ReportSuccess() => OmbreluxLogger.Current.SendHardLevelSuccessful();
}
