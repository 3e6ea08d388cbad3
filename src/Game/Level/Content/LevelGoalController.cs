namespace Game;

/// <summary>What happens when a run ends: one thing now, another after a pause.</summary>
public readonly record struct EndActions(Action Now, Action Later);

/// <summary>The rules by which runs of an era end.</summary>
public abstract class LevelGoalController
{
    private LevelData? _levelData;
    private PlayerData? _playerData;

    protected LevelData LevelData => _levelData ?? throw new InvalidOperationException("The goal rules are not initialised.");

    protected PlayerData PlayerData => _playerData ?? throw new InvalidOperationException("The goal rules are not initialised.");

    protected static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

    public virtual void Init(LevelData levelData, PlayerData playerData) => (_levelData, _playerData) = (levelData, playerData);

    public abstract void PlayerKilled(SectionType sectionType);

    public abstract EndActions GetEndGameActions(SectionType sectionType);

    public abstract EndActions LevelFailedActions();

    public virtual EndActions LevelCompletedActions()
    {
        // The very first level leads straight to the next one.
        if (LevelData.IsTutorialLevel())
        {
            // Its coins go while the next level loads: not while the player looks on as the last ones reach their counter.
            return new(
                static () => { },
                () =>
                {
                    PlayerData.ResetOnTutorialComplete();
                    LevelManager.Instance.FirstLevelTutorialCompleted();
                });
        }

        return new(LevelManager.Instance.LevelCompletedSuccessful, UIManager.Instance.EnterLevelSuccessState);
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
                PlayerData.ResetOnEraComplete();
                LevelManager.Instance.EraCompletedSuccessful();
            },
            UIManager.Instance.EnterEraUnlockState);
    }

    public virtual EndActions TimelineCompletedActions() => new(
        () =>
        {
            PlayerData.ResetOnTimelineComplete();
            LevelManager.Instance.TimelineCompletedSuccessful();
        },
        UIManager.Instance.EnterTimelineUnlockState);
}
