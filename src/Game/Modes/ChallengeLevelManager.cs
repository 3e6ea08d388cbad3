using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;

namespace Game.Modes;

/// <summary>Base class of the side modes that play level files: it loads one level and owns the attempt at it.</summary>
public abstract class ChallengeLevelManager<T>(ChallengeRun challengeRun) : Singleton<T>
    where T : ChallengeLevelManager<T>, new()
{
    public ChallengeRun ChallengeRun => challengeRun;

    protected static LevelData Progress => DataManager.Instance.GetSaveableData<LevelData>();

    protected static OmbreluxLogger Analytics => OmbreluxIntegrationManager.Instance.OmbreluxLogger;

    protected static float Rating => PlayerRatingCalculator.Instance.GetPlayerRating();

    public void Init()
    {
        Object.Add(ChallengeRun);
        ForwardRunner.Init(Object, startPaused: true);
    }

    public void LoadNextLevel() => RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(LoadAndAnnounce()));

    /// <summary>The number of the level file to play.</summary>
    /// <param name="id">The battle's or dungeon's, for the log.</param>
    protected static int GetLevelNumber(LevelSettings settings, int levelIndex, int id)
    {
        try
        {
            return settings.GetLevelIndex(levelIndex);
        }
        catch (ArgumentOutOfRangeException)
        {
            Log.Write($"{id}'s level settings doesn't contain any random level");
            throw;
        }
    }

    /// <param name="index">The battle's or dungeon's index, which selects the difficulty multiplier.</param>
    protected static LevelSpawnData ReadLevel(string folder, int level, DifficultyMultiplierRemoteConfig difficulty, int index) =>
        new LevelSpawnDataProvider(difficulty.data.UseDifficultyMultiplier, difficulty.data.GetDifficultyMultiplier(index + 1))
            .GetLevelSpawnData(LevelFiles.GetFullLevelPath(folder, level));

    /// <summary>Loads the assets and builds the level.</summary>
    protected abstract IEnumerator<Wait> LoadLevel();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ForwardRunner.Exit();
    }

    private IEnumerator<Wait> LoadAndAnnounce()
    {
        yield return Wait.For(LoadLevel());
        EventChannels.GameInitialized.Invoke();
        yield return Wait.Frame;
        ChallengeRun.SetReady();
    }
}
