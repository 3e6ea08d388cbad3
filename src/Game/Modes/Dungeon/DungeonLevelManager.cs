using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Loads, starts and ends the one level that a visit to the dungeon plays.</summary>
public sealed class DungeonLevelManager() : ChallengeLevelManager<DungeonLevelManager>(new(GameMode.Dungeon, CurrencyType.DungeonTicket, "dungeon_completed"))
{
    /// <summary>Stays the same when the saved progress moves on.</summary>
    public Dungeon Dungeon { get; } = DungeonContainer.Current.GetDungeonByIndex(LevelData.Current.DungeonIndex);

    /// <summary>Null while loading.</summary>
    public DungeonLevel? CurrentLevel { get; private set; }

    public int GetDungeonLevel() => Dungeon.LevelSettings.GetLevelIndex(LevelData.Current.DungeonLevelIndex);

    public void StartLevel()
    {
        if (ChallengeRun.TryStart(static () => OmbreluxLogger.Current.DungeonLevelStarted(LevelData.Current.DungeonIndex, LevelData.Current.DungeonLevelIndex)))
        {
            DungeonEffects.Current.Door.Play();
        }
    }

    /// <summary>Only the first call ends the run.</summary>
    /// <param name="status">True if the level was won.</param>
    public void CompleteGame(bool status)
    {
        if (status)
        {
            ChallengeRun.Win(IncreaseDungeonLevel);
        }
        else
        {
            ChallengeRun.Lose(static () => OmbreluxLogger.Current.DungeonLevelFailed(LevelData.Current.DungeonIndex, LevelData.Current.DungeonLevelIndex, Rating));
        }
    }

    protected override IEnumerator<Wait> LoadLevel()
    {
        yield return Wait.For(TimelineAddressableManager.Instance.Controller.TryLoadEraAssets(Dungeon.Era));
        var difficulty = Settings.Get<DungeonRemoteConfig>().Difficulty;
        var data = ReadLevel(Dungeon.GetDungeonFolderName(), GetDungeonLevel(), difficulty, LevelData.Current.DungeonIndex);
        var level = CurrentLevel = Object.Add(new DungeonLevel());
        level.Init(data, Dungeon);
        level.Player.Init(Dungeon.Era, ChallengeRun);
        level.Add(new DungeonCamera()).Init(level.Player, Tables.Get<CameraSettings>("modes/dungeon_cameras"), ChallengeRun);
        level.FinishPlatform.Init(Dungeon.GetKeyRewardValue(LevelData.Current.DungeonLevelIndex));
    }

    private ChallengeResult IncreaseDungeonLevel()
    {
        OmbreluxLogger.Current.DungeonLevelCompleted(LevelData.Current.DungeonLevelIndex, LevelData.Current.DungeonIndex, Rating);
        return Advance(Dungeon, LevelData.Current.DungeonLevelIndex, LevelData.Current.UpdateOnDungeonLevelComplete, CompleteDungeon, CompletionContext.Dungeon);
    }

    private static void CompleteDungeon()
    {
        OmbreluxLogger.Current.DungeonCompleted(LevelData.Current.DungeonIndex);
        LevelData.Current.UpdateOnDungeonComplete();
    }
}
