using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;

namespace Game.Modes;

/// <summary>Loads, starts and ends one battle level. The boss's death wins it, or, without a boss, the last enemy's.</summary>
public sealed class BattleLevelManager : Singleton<BattleLevelManager>
{
    public const string DiamondEarnedSource = "battle_completed";

    private LevelSpawnDataProvider _provider = null!;

    public ChallengeRun Challenge { get; private set; } = null!;

    /// <summary>Parent of the road objects.</summary>
    public SceneObject CurrentLevel { get; } = new() { Name = "Battle level" };

    public BattlePlayer BattlePlayer { get; } = new();

    public BattleSounds Sounds { get; } = new();

    /// <summary>Null in a horde level.</summary>
    public BattleBoss? BattleBoss { get; private set; }

    public int AliveEnemyCount { get; private set; }

    private static Battle Battle => GameplayRuntimeConfig.Instance.CurrentBattle;

    private static LevelData Progress => DataManager.Instance.GetSaveableData<LevelData>();

    private static OmbreluxLogger Analytics => OmbreluxIntegrationManager.Instance.OmbreluxLogger;

    private static float Rating => PlayerRatingCalculator.Instance.GetPlayerRating();

    public void Init()
    {
        Challenge = Object.Add(new ChallengeRun(GameMode.Battle, CurrencyType.BattleTicket, DiamondEarnedSource));
        ForwardRunner.Init(Object, startPaused: true);
        var difficulty = ConfigurationManager.Instance.ConfigurationSO.BattleRemoteConfig.Difficulty.data;
        _provider = new LevelSpawnDataProvider(difficulty.UseDifficultyMultiplier, difficulty.GetDifficultyMultiplier(Progress.BattleIndex + 1));
    }

    public void LoadNextLevel() => RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(LoadLevel(GetBattleLevel())));

    /// <summary>The number of the level file to play.</summary>
    public int GetBattleLevel()
    {
        try
        {
            return Battle.LevelSettings.GetLevelIndex(Progress.BattleLevelIndex);
        }
        catch (ArgumentOutOfRangeException)
        {
            Log.Write($"{Battle.BattleId}'s level settings doesn't contain any random level");
            throw;
        }
    }

    public void StartLevel() => Challenge.TryStart(static () => Analytics.BattleLevelStarted(Progress.BattleIndex, Progress.BattleLevelIndex));

    public void CompleteLevel() => Challenge.Win(Advance);

    public void FailLevel() => Challenge.Lose(static () => Analytics.BattleLevelFailed(Progress.BattleIndex, Progress.BattleLevelIndex, Rating));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventChannels.EnemyKilled.OnValueChanged -= OnEnemyKilled;
        ForwardRunner.Exit();
    }

    private static ChallengeResult Advance()
    {
        var progress = Progress;
        Analytics.BattleLevelCompleted(progress.BattleLevelIndex, progress.BattleIndex, Rating);
        var rewards = Battle.GetRewards(progress.BattleLevelIndex);
        if (!Battle.IsLastLevel(progress.BattleLevelIndex))
        {
            progress.UpdateOnBattleLevelComplete();
            return new ChallengeResult(rewards);
        }

        Analytics.BattleCompleted(progress.BattleIndex);
        progress.UpdateOnBattleComplete();
        return new ChallengeResult(rewards, CompletionContext.Battle);
    }

    private IEnumerator<Wait> LoadLevel(int level)
    {
        yield return Wait.For(TimelineAddressableManager.Instance.Controller.TryLoadBattleTimelineAssets());
        var records = _provider.GetLevelSpawnData(LevelFiles.GetFullLevelPath(Battle.GetBattleFolderName(), level)).SpawnDatas;
        Object.Add(CurrentLevel).Add(new BattleRoad(Battle.BattleVisualsSettings, seed: (Progress.BattleIndex + Progress.BattleLevelIndex) * 2));
        SpawnablesData.Spawn(CurrentLevel, records);
        Object.Add(BattlePlayer).Init(Battle.Era, Challenge);
        Object.Add(new BattleCamera()).Init(BattlePlayer, Challenge);
        Object.Add(Sounds).Init(Challenge);
        BattleBoss = CurrentLevel.FindInTree<BattleBoss>();
        AliveEnemyCount = CurrentLevel.Children.Count(static child => child is BattleEnemy);
        EventChannels.EnemyKilled.OnValueChanged += OnEnemyKilled;
        EventChannels.GameInitialized.Invoke();
        yield return Wait.Frame;
        Challenge.SetReady();
    }

    private void OnEnemyKilled()
    {
        if (--AliveEnemyCount <= 0 && BattleBoss == null)
        {
            CompleteLevel();
        }
    }
}
