using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Base class of the side modes that play level files: it loads one level and owns the attempt at it.</summary>
public abstract class ChallengeLevelManager<T>(ChallengeRun challengeRun) : Singleton<T>
    where T : ChallengeLevelManager<T>, new()
{
    public ChallengeRun ChallengeRun => challengeRun;

    protected static float Rating => PlayerRatingCalculator.Instance.GetPlayerRating();

    public void Init()
    {
        Object.Add(ChallengeRun);
        ForwardRunner.Init(Object);
    }

    /// <summary>Call once: a scene holds one level and one attempt at it.</summary>
    public void LoadNextLevel() => RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(LoadAndAnnounce()));

    /// <param name="index">The battle's or dungeon's index, which selects the difficulty multiplier.</param>
    protected static LevelSpawnData ReadLevel(string folder, int level, DifficultyMultiplierRemoteConfig difficulty, int index) =>
        LevelFiles.Read(LevelFiles.GetFullLevelPath(folder, level), difficulty.data.UseDifficultyMultiplier ? difficulty.data.GetDifficultyMultiplier(index + 1) : 1);

    /// <summary>Moves the progress on after a win.</summary>
    /// <param name="nextLevel">Runs unless the level was the last.</param>
    /// <param name="complete">Runs after the last level: reports the battle or dungeon and moves to the next.</param>
    /// <param name="context">What is complete after the last level.</param>
    protected static ChallengeResult Advance(LevelSeries series, int levelIndex, Action nextLevel, Action complete, CompletionContext context)
    {
        var rewards = series.GetRewards(levelIndex);
        bool isLast = series.IsLastLevel(levelIndex);
        (isLast ? complete : nextLevel)();
        return new(rewards, isLast ? context : null);
    }

    /// <summary>Loads the assets and builds the level.</summary>
    protected abstract IEnumerator<Wait> LoadLevel();

    private IEnumerator<Wait> LoadAndAnnounce()
    {
        yield return Wait.For(LoadLevel());
        SpawnablesData.Init(Object);
        yield return Wait.Frame;
        ChallengeRun.SetReady();
    }
}
