using Engine;

namespace Game;

/// <summary>The main game's progress: which level comes next, how it is loaded, and what its end changes.</summary>
public sealed class LevelManager : Singleton<LevelManager>
{
    private EventBus<LevelStartEventContext> _levelStartEventBus = null!;
    private EventBus<LevelCompleteEventContext> _levelCompleteEventBus = null!;
    private Routine _loadRoutine;

    /// <summary>A level stands, and waits for the tap.</summary>
    public static Action? OnLevelConstructed { get; set; }

    public Level? CurrentLevel { get; private set; }

    public bool IsLoading => !_loadRoutine.IsDone;

    private static LevelData LevelData => DataManager.Instance.GetSaveableData<LevelData>();

    private static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

    private static OmbreluxLogger Analytics => OmbreluxIntegrationManager.Instance.OmbreluxLogger;

    private static float Rating => PlayerRatingCalculator.Instance.GetPlayerRating();

    public void Init()
    {
        RuntimeConfig.Refresh();
        _levelStartEventBus = EventBusManager.Instance.GetEventBus<LevelStartEventContext>();
        _levelCompleteEventBus = EventBusManager.Instance.GetEventBus<LevelCompleteEventContext>();
    }

    public void LoadNextLevel()
    {
        if (IsLoading)
        {
            return; // two panels may ask for the same level
        }

        _loadRoutine = RunWhileAlive(LoadingPanel.Instance.Guard(LoadLevel(GetEraLevel())));
    }

    /// <summary>The number of the level file to play.</summary>
    public int GetEraLevel()
    {
        try
        {
            return RuntimeConfig.CurrentEra.LevelSettings.GetLevelIndex(LevelData.currentLevelIndex);
        }
        catch (ArgumentOutOfRangeException)
        {
            Log.Write($"{RuntimeConfig.CurrentEra.EraName}'s level settings doesn't contain any level");
            throw;
        }
    }

    public void LevelStarted()
    {
        Analytics.SendLevelStarted(Rating);
        EventChannels.LevelStarted.Invoke();
        _levelStartEventBus.Raise(new LevelStartEventContext { GameMode = GameMode.MainGame, LevelData = LevelData });
    }

    public void LevelCompletedSuccessful()
    {
        LogLevelCompleteEvents();
        var progress = LevelData;
        progress.globalLevelIndex++;
        progress.CurrentLevelIndex++;
        DataManager.Instance.GetSaveableData<PlayerData>().Rating = Rating;
        DataManager.Instance.Save();
        EventChannels.LevelCompleted.Invoke(true);
        OfferManager.Instance.RefreshOffers();
        RaiseCompleted(CompletionContext.Level);
    }

    /// <summary>Nothing changes: the same level comes again.</summary>
    public void LevelFailed()
    {
        LogLevelCompleteEvents();
        EventChannels.LevelCompleted.Invoke(false);
        OfferManager.Instance.RefreshOffers();
    }

    public void EraCompletedSuccessful()
    {
        LogLevelCompleteEvents();
        LogEraComplete();
        BeginEra(LevelData.timelineIndex, LevelData.eraIndex + 1);
        RaiseCompleted(CompletionContext.Level);
        RaiseCompleted(CompletionContext.Era);
    }

    public void TimelineCompletedSuccessful()
    {
        LogLevelCompleteEvents();
        LogEraComplete();
        Analytics.TimelineCompleted(LevelData.timelineIndex);
        DataManager.Instance.GetSaveableData<ProductRepositoryData>().ResetOnTimelineComplete();
        BeginEra(LevelData.timelineIndex + 1, 0);
        RaiseCompleted(CompletionContext.Level);
        RaiseCompleted(CompletionContext.Era);
        RaiseCompleted(CompletionContext.Timeline);
    }

    /// <summary>The very first level leads straight to the second one.</summary>
    public void FirstLevelTutorialCompleted()
    {
        LevelCompletedSuccessful();
        LoadNextLevel();
    }

    /// <summary>Jump to a point of the game; all three count from 1.</summary>
    public void LoadLevelDebugger(int level, int eraLevel, int timelineLevel)
    {
        var progress = LevelData;
        progress.CurrentLevelIndex = level - 1;
        (progress.eraIndex, progress.globalLevelIndex, progress.timelineIndex) = (eraLevel - 1, level, timelineLevel - 1);
        DataManager.Instance.Save();
        RuntimeConfig.Refresh();
        HeroManager.Instance.CheckHeroUnlock();
        OfferManager.Instance.RefreshOffers();
        LoadNextLevel();
    }

    private void BeginEra(int timeline, int era)
    {
        var progress = LevelData;
        progress.CurrentLevelIndex = 0;
        progress.globalLevelIndex++;
        (progress.timelineIndex, progress.eraIndex) = (timeline, era);
        DataManager.Instance.Save();
        RuntimeConfig.Refresh();
        EventChannels.LevelCompleted.Invoke(true);
        EventChannels.EraCompleted.Invoke();
    }

    private void RaiseCompleted(CompletionContext what) => _levelCompleteEventBus.Raise(
        new LevelCompleteEventContext { GameMode = GameMode.MainGame, CompletionContext = what, LevelData = LevelData });

    private IEnumerator<Wait> LoadLevel(int level)
    {
        LoadingPanel.Instance.ShowLoadingPanel();
        try
        {
            ObjectPoolManager.Instance.CleanPooledObjects();
            if (CurrentLevel.IsAlive())
            {
                CurrentLevel.Exit();
                CurrentLevel.Destroy();
                CurrentLevel = null;
                yield return Wait.EndOfFrame;
                yield return Wait.Frame; // now all that was built for it is gone
            }

            yield return Wait.For(TimelineAddressableManager.Instance.Controller.TryLoadCurrentTimelineAssets());
            Build(level);
            OnLevelConstructed?.Invoke();
        }
        finally
        {
            LoadingPanel.Instance.HideLoadingPanel();
        }
    }

    /// <summary>A broken level file must not stop the player: another one of the era does as well.</summary>
    private void Build(int level)
    {
        var candidates = new[] { level }.Concat(RuntimeConfig.CurrentEra.LevelSettings.sortedLevels.Where(other => other != level));
        InvalidDataException? problem = null;
        foreach (int candidate in candidates)
        {
            LevelSpawnData data;
            try
            {
                data = new LevelSpawnDataProvider(useDifficultyMultiplier: false, difficultyMultiplier: 1)
                    .GetLevelSpawnData(LevelFiles.GetFullLevelPath(RuntimeConfig.CurrentEra.GetEraFolderName(), candidate));
            }
            catch (InvalidDataException broken)
            {
                Log.Write(broken.Message);
                problem ??= broken;
                continue;
            }

            CurrentLevel = new Level();
            Scenes.Add(CurrentLevel);
            CurrentLevel.Init(data);
            return;
        }

        throw problem!;
    }

    private static void LogLevelCompleteEvents()
    {
        Analytics.DiamondEarned("level_complete", (int)CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Diamond));
        Analytics.SendLevelCompleted(Rating);
        CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.SendLevelCompletedEvent(LevelData.globalLevelIndex));
    }

    private static void LogEraComplete()
    {
        int number = RuntimeConfig.GetEraGlobalIndex(LevelData.eraIndex, LevelData.timelineIndex);
        Analytics.EraCompleted(number, Rating);
        CrashReportIntegrationManager.Instance.InvokeCrashReportAction(() => CrashReportLogger.EraCompleted(number, LevelData.globalLevelIndex));
    }
}
