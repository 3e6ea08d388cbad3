using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>Decides how a run ends and which progress it grants.</summary>
public abstract class LevelGoalController
{
    protected static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

    public abstract void PlayerKilled(SectionType sectionType);

    public abstract EndActions GetEndGameActions(SectionType sectionType);

    public abstract EndActions LevelFailedActions();

    public virtual EndActions LevelCompletedActions() => LevelData.Current.IsTutorialLevel()
        ? new(PlayerData.Current.ResetOnTutorialComplete, LevelManager.Instance.FirstLevelTutorialCompleted)
        : Success(LevelManager.Instance.LevelCompletedSuccessful, State.LevelSuccess);

    public EndActions EraCompletedActions() => RuntimeConfig.CurrentTimeline.IsLastEra(RuntimeConfig.CurrentEra)
        ? TimelineCompletedActions()
        : Success(
            static () =>
            {
                PlayerData.Current.ResetOnEraComplete();
                LevelManager.Instance.EraCompletedSuccessful();
            },
            State.EraUnlock);

    /// <summary>Called before the progress changes.</summary>
    protected virtual void ReportSuccess() { }

    private EndActions TimelineCompletedActions() => Success(
        static () =>
        {
            PlayerData.Current.ResetOnTimelineComplete();
            LevelManager.Instance.TimelineCompletedSuccessful();
        },
        State.TimelineUnlock);

    private EndActions Success(Action advance, State result) => new(
        () =>
        {
            ReportSuccess();
            advance();
        },
        result);
}
