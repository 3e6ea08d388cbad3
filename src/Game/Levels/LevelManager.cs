using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Player;

namespace Game.Levels;

/// <summary>Loads main-game levels and advances the saved progress when one ends.</summary>
public sealed class LevelManager : Singleton<LevelManager>
{
    private static readonly HostEvent<Action> _timelineCompleted = new();
    private static readonly HostEvent<Action> _levelConstructed = new();

    private Coroutine _loadRoutine;

    /// <summary>Raised when a level is built and waiting for the player to start.</summary>
    public static event Action OnLevelConstructed { add => _levelConstructed.Add(value); remove => _levelConstructed.Remove(value); }

    /// <summary>Raised before the new timeline is saved, so that what starts over with it is saved together.</summary>
    public static event Action OnTimelineCompleted { add => _timelineCompleted.Add(value); remove => _timelineCompleted.Remove(value); }

    public Level? CurrentLevel { get; private set; }

    public bool IsLoading => !_loadRoutine.IsDone;

    private static Era Era => GameplayRuntimeConfig.CurrentEra;

    private static float Rating => PlayerRatingCalculator.Instance.GetPlayerRating();

    public void LoadNextLevel()
    {
        if (IsLoading)
        {
            return; // two panels may request the same level
        }

        UnclaimedRewards.GrantAll();
        int level = Era.LevelSettings.GetLevelIndex(LevelData.Current.currentLevelIndex);
        _loadRoutine = RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(LoadLevel(level)));
    }

    public void LevelStarted()
    {
        OmbreluxLogger.Current.SendLevelStarted(Rating);
        EventChannels.LevelStarted.Invoke();
        EventBusManager.Raise(new LevelStartEventContext { GameMode = GameMode.MainGame, LevelData = LevelData.Current });
    }

    /// <summary>Advances the progress by what a run has achieved.</summary>
    /// <returns>The state that shows the result. The very first level has none; its progress follows in <see cref="FirstLevelTutorialCompleted"/>.</returns>
    public State? Book(RunResult result)
    {
        if (Era.EraDifficulty.DifficultyType == EraDifficultyType.Hard && result != RunResult.LevelFailed)
        {
            OmbreluxLogger.Current.SendHardLevelSuccessful(); // first, because it reports the level that was won
        }

        switch (result)
        {
            case RunResult.LevelFailed:
                LevelFailed();
                return State.LevelFail;

            case RunResult.LevelCompleted when LevelData.Current.IsTutorialLevel():
                PlayerData.Current.ResetOnTutorialComplete();
                return null;

            case RunResult.LevelCompleted:
                LevelCompletedSuccessful();
                return State.LevelSuccess;

            case RunResult.EraCompleted when GameplayRuntimeConfig.CurrentTimeline.IsLastEra(Era):
                TimelineCompletedSuccessful();
                return State.TimelineUnlock;

            case RunResult.EraCompleted:
                EraCompletedSuccessful();
                return State.EraUnlock;

            default:
                throw new ArgumentOutOfRangeException(nameof(result), result, null);
        }
    }

    public void LevelCompletedSuccessful() => AdvanceAndSave(static () =>
    {
        var progress = LevelData.Current;
        progress.globalLevelIndex++;
        progress.CurrentLevelIndex++;
        PlayerData.Current.Rating = Rating;
        UnclaimedRewards.OweBonuses();
        EventChannels.LevelCompleted.Invoke(true);
        RaiseCompleted(CompletionContext.Level);
    });

    /// <summary>Leaves progress unchanged, so the level is replayed.</summary>
    public void LevelFailed() => AdvanceAndSave(static () =>
    {
        UnclaimedRewards.OweBonuses();
        EventChannels.LevelCompleted.Invoke(false);
    });

    public void EraCompletedSuccessful()
    {
        PlayerData.Current.ResetOnEraComplete();
        AdvanceAndSave(static () =>
        {
            LogEraComplete();
            BeginEra(LevelData.Current.timelineIndex, LevelData.Current.eraIndex + 1);
        });
    }

    public void TimelineCompletedSuccessful()
    {
        PlayerData.Current.ResetOnTimelineComplete();
        AdvanceAndSave(static () =>
        {
            LogEraComplete();
            OmbreluxLogger.Current.TimelineCompleted(LevelData.Current.timelineIndex);
            _timelineCompleted.Listeners?.Invoke();
            BeginEra(LevelData.Current.timelineIndex + 1, 0);
            RaiseCompleted(CompletionContext.Timeline);
        });
    }

    /// <summary>Completes the very first level, which has no result screen.</summary>
    public void FirstLevelTutorialCompleted()
    {
        LevelCompletedSuccessful();
        LoadNextLevel();
    }

    /// <summary>Debug jump to any level. All arguments are 1-based.</summary>
    public void LoadLevelDebugger(int level, int eraLevel, int timelineLevel)
    {
        var progress = LevelData.Current;
        progress.CurrentLevelIndex = level - 1;
        progress.eraIndex = eraLevel - 1;
        progress.globalLevelIndex = level;
        progress.timelineIndex = timelineLevel - 1;
        DataManager.Instance.Save();
        LoadNextLevel();
    }

    /// <summary>Saves the progress together with what quests, blessings and others make of it, so that a kill can't come between them.</summary>
    private static void AdvanceAndSave(Action advance)
    {
        OmbreluxLogger.Current.DiamondEarned("level_complete", (int)CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Diamond));
        OmbreluxLogger.Current.SendLevelCompleted(Rating);
        CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.SendLevelCompletedEvent(LevelData.Current.globalLevelIndex));
        RewardGranter.Grant(advance);
    }

    private static void BeginEra(int timeline, int era)
    {
        var progress = LevelData.Current;
        progress.CurrentLevelIndex = 0;
        progress.globalLevelIndex++;
        (progress.timelineIndex, progress.eraIndex) = (timeline, era);
        progress.UnclaimedStage = era == 0 ? CompletedStage.Timeline : CompletedStage.Era;
        EventChannels.LevelCompleted.Invoke(true);
        EventChannels.EraCompleted.Invoke();
        RaiseCompleted(CompletionContext.Level);
        RaiseCompleted(CompletionContext.Era);
    }

    private static void RaiseCompleted(CompletionContext context) =>
        EventBusManager.Raise(new LevelCompleteEventContext { GameMode = GameMode.MainGame, CompletionContext = context, LevelData = LevelData.Current });

    private IEnumerator<Wait> LoadLevel(int level)
    {
        LoadingPanel.Instance.ShowLoadingPanel();
        try
        {
            ObjectPoolManager.Instance.CleanPooledObjects();
            if (CurrentLevel.IsAlive())
            {
                CurrentLevel.StopCoroutines(); // its result must not open over the next level
                CurrentLevel.Destroy();
                CurrentLevel = null;
                yield return Wait.EndOfFrame;
                yield return Wait.Frame; // wait until the old level's objects are destroyed
                ObjectPoolManager.Instance.CleanPooledObjects(); // its enemies could still shoot in their last frame
            }

            yield return Wait.For(TimelineAddressableManager.Instance.Controller.TryLoadCurrentTimelineAssets());
            CurrentLevel = new Level();
            Scenes.Add(CurrentLevel);
            CurrentLevel.Init(Read(level));
            GameManager.Instance.Init();
            CurrencyManager.Instance.ResetIncomeMultipliers();
            _levelConstructed.Listeners?.Invoke();
        }
        finally
        {
            LoadingPanel.Instance.HideLoadingPanel();
        }
    }

    /// <summary>Falls back to the era's other levels if the file is invalid, so the player is never blocked.</summary>
    private static LevelSpawnData Read(int level)
    {
        var candidates = new[] { level }.Concat(Era.LevelSettings.sortedLevels.Where(other => other != level));
        InvalidDataException? firstError = null;
        foreach (int candidate in candidates)
        {
            try
            {
                return LevelFiles.Read(Era.GetLevelPath(candidate));
            }
            catch (InvalidDataException exception)
            {
                Log.Write(exception.Message);
                firstError ??= exception;
            }
        }

        throw firstError!;
    }

    private static void LogEraComplete()
    {
        int number = GameplayRuntimeConfig.GetCurrentEraGlobalIndex();
        OmbreluxLogger.Current.EraCompleted(number, Rating);
        CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.EraCompleted(number, LevelData.Current.globalLevelIndex));
    }
}
