using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>The two steps that end a run: one runs immediately, the other after a delay.</summary>
public readonly record struct EndActions(Action Immediate, Action Delayed)
{
    /// <param name="result">The state that shows the result.</param>
    public EndActions(Action immediate, State result)
        : this(immediate, () => EventChannels.StateEntered.Invoke(result))
    {
    }
}

/// <summary>Decides how a run ends and which progress it grants.</summary>
public abstract class LevelGoalController
{
    protected static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

    public abstract void PlayerKilled(SectionType sectionType);

    public abstract EndActions GetEndGameActions(SectionType sectionType);

    public abstract EndActions LevelFailedActions();

    public virtual EndActions LevelCompletedActions()
    {
        if (LevelData.Current.IsTutorialLevel())
        {
            return new(PlayerData.Current.ResetOnTutorialComplete, LevelManager.Instance.FirstLevelTutorialCompleted);
        }

        return new(LevelManager.Instance.LevelCompletedSuccessful, State.LevelSuccess);
    }

    public virtual EndActions EraCompletedActions()
    {
        if (RuntimeConfig.CurrentTimeline.IsLastEra(RuntimeConfig.CurrentEra))
        {
            return TimelineCompletedActions();
        }

        return new(
            () =>
            {
                PlayerData.Current.ResetOnEraComplete();
                LevelManager.Instance.EraCompletedSuccessful();
            },
            State.EraUnlock);
    }

    public virtual EndActions TimelineCompletedActions() => new(
        () =>
        {
            PlayerData.Current.ResetOnTimelineComplete();
            LevelManager.Instance.TimelineCompletedSuccessful();
        },
        State.TimelineUnlock);
}
