using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>Decides how a run ends and which progress it grants. <see cref="GameManager"/> runs the actions.</summary>
public abstract class LevelGoalController
{
    /// <summary>Ends the run, or stops it until the player has answered an offer.</summary>
    public abstract void PlayerKilled(SectionType sectionType);

    /// <param name="sectionType">How far the crowd has come.</param>
    public abstract EndActions GetEndGameActions(SectionType sectionType);

    public virtual EndActions LevelCompletedActions() => LevelData.Current.IsTutorialLevel()
        ? new(PlayerData.Current.ResetOnTutorialComplete, LevelManager.Instance.FirstLevelTutorialCompleted) // has no result screen
        : Success(State.LevelSuccess, LevelManager.Instance.LevelCompletedSuccessful);

    public EndActions EraCompletedActions() => GameplayRuntimeConfig.CurrentTimeline.IsLastEra(GameplayRuntimeConfig.CurrentEra)
        ? Success(State.TimelineUnlock, PlayerData.Current.ResetOnTimelineComplete, LevelManager.Instance.TimelineCompletedSuccessful)
        : Success(State.EraUnlock, PlayerData.Current.ResetOnEraComplete, LevelManager.Instance.EraCompletedSuccessful);

    /// <summary>Called before the progress changes.</summary>
    protected virtual void ReportSuccess() { }

    private EndActions Success(State result, params Action[] steps) => new(
        () =>
        {
            ReportSuccess();
            Array.ForEach(steps, static step => step());
        },
        result);
}
