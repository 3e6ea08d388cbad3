using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>Decides how a run ends and which progress it grants.</summary>
public abstract class LevelGoalController
{
    public abstract void PlayerKilled(SectionType sectionType);

    public abstract EndActions GetEndGameActions(SectionType sectionType);

    public abstract EndActions LevelFailedActions();

    public virtual EndActions LevelCompletedActions() => LevelData.Current.IsTutorialLevel()
        ? new(PlayerData.Current.ResetOnTutorialComplete, LevelManager.Instance.FirstLevelTutorialCompleted)
        : Success(State.LevelSuccess, LevelManager.Instance.LevelCompletedSuccessful);

    public EndActions EraCompletedActions() => GameplayRuntimeConfig.CurrentTimeline.IsLastEra(GameplayRuntimeConfig.CurrentEra)
        ? TimelineCompletedActions()
        : Success(State.EraUnlock, PlayerData.Current.ResetOnEraComplete, LevelManager.Instance.EraCompletedSuccessful);

    /// <summary>Called before the progress changes.</summary>
    protected virtual void ReportSuccess() { }

    private EndActions TimelineCompletedActions() =>
        Success(State.TimelineUnlock, PlayerData.Current.ResetOnTimelineComplete, LevelManager.Instance.TimelineCompletedSuccessful);

    private EndActions Success(State result, params Action[] steps) => new(
        () =>
        {
            ReportSuccess();
            Array.ForEach(steps, static step => step());
        },
        result);
}
