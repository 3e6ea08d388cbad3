using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Modes;

/// <summary>Loads, starts and ends one battle level. The boss's death wins it, or, without a boss, the last enemy's.</summary>
public sealed class BattleLevelManager() : ChallengeLevelManager<BattleLevelManager>(new(GameMode.Battle, CurrencyType.BattleTicket, "battle_completed"))
{
    /// <summary>Stays the same when the saved progress moves on.</summary>
    public Battle Battle { get; } = BattleContainer.Current.GetBattleByIndex(LevelData.Current.BattleIndex);

    /// <summary>Parent of the road objects.</summary>
    public SceneObject CurrentLevel { get; } = new() { Name = "Battle level" };

    public BattlePlayer BattlePlayer { get; } = new();

    /// <summary>Null in a horde level.</summary>
    public BattleBoss? BattleBoss { get; private set; }

    public int AliveEnemyCount { get; private set; }

    public int GetBattleLevel() => Battle.LevelSettings.GetLevelIndex(LevelData.Current.BattleLevelIndex);

    public void StartLevel() => ChallengeRun.TryStart(static () => OmbreluxLogger.Current.BattleLevelStarted(LevelData.Current.BattleIndex, LevelData.Current.BattleLevelIndex));

    public void CompleteLevel() => ChallengeRun.Win(Advance);

    public void FailLevel() =>
        ChallengeRun.Lose(static () => OmbreluxLogger.Current.BattleLevelFailed(LevelData.Current.BattleIndex, LevelData.Current.BattleLevelIndex, Rating));

    protected override IEnumerator<Wait> LoadLevel()
    {
        yield return Wait.For(TimelineAddressableManager.Instance.Controller.TryLoadEraAssets(Battle.Era));
        var difficulty = Settings.Get<BattleRemoteConfig>().Difficulty;
        var data = ReadLevel(Battle.GetBattleFolderName(), GetBattleLevel(), difficulty, LevelData.Current.BattleIndex);
        Object.Add(CurrentLevel).Add(new BattleRoad(Battle.BattleVisualsSettings, seed: (LevelData.Current.BattleIndex + LevelData.Current.BattleLevelIndex) * 2));
        SpawnablesData.Spawn(CurrentLevel, data.SpawnDatas);
        Object.Add(BattlePlayer).Init(Battle.Era, ChallengeRun);
        Object.Add(new BattleCamera()).Init(BattlePlayer, ChallengeRun);
        BattleBoss = CurrentLevel.FindInTree<BattleBoss>();
        AliveEnemyCount = CurrentLevel.Children.Count(static child => child is BattleEnemy);
        EventChannels.EnemyKilled.OnValueChanged += OnEnemyKilled;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventChannels.EnemyKilled.OnValueChanged -= OnEnemyKilled;
    }

    private ChallengeResult Advance()
    {
        OmbreluxLogger.Current.BattleLevelCompleted(LevelData.Current.BattleLevelIndex, LevelData.Current.BattleIndex, Rating);
        return Advance(Battle, LevelData.Current.BattleLevelIndex, LevelData.Current.UpdateOnBattleLevelComplete, CompleteBattle, CompletionContext.Battle);
    }

    private static void CompleteBattle()
    {
        OmbreluxLogger.Current.BattleCompleted(LevelData.Current.BattleIndex);
        LevelData.Current.UpdateOnBattleComplete();
    }

    private void OnEnemyKilled()
    {
        if (--AliveEnemyCount <= 0 && BattleBoss == null)
        {
            CompleteLevel();
        }
    }
}
