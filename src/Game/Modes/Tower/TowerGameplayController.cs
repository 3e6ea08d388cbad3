using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>One floor's fight. Lives as long as the tower scene.</summary>
public sealed class TowerGameplayController : SceneObject
{
    public TowerGameplayController()
    {
        Player = new TowerPlayer(this);
        Children = [ChallengeRun];
    }

    public ChallengeRun ChallengeRun { get; } = new(GameMode.Tower, CurrencyType.TowerTicket, "tower_floor_completed");

    public TowerPlayer Player { get; }

    public TowerBoss Boss { get; } = new();

    private static TowerConfig Config => TowerConfig.Current;

    private static float Rating => PlayerRatingCalculator.Instance.GetPlayerRating();

    public IEnumerator<Wait> Init()
    {
        int floor = TowerManager.FloorIndex;
        var era = GameContent.Current.Timelines.GetEraByGlobalIndex(floor, loopList: true); // floors cycle through the eras
        yield return Wait.For(TimelineAddressableManager.Instance.Controller.TryLoadEraAssets(era));
        Add(new TowerArena(floor));
        Add(Player).Init(era, ChallengeRun);
        Add(Boss).Setup(Config.GetBossHealth(floor), era, Player);
        Add(new DungeonCamera()).Init(Player, Tables.Get<CameraSettings>("modes/tower_cameras"), ChallengeRun);
        Boss.OnDied += CompleteLevel;
        ChallengeRun.Started += Boss.StartWalking;
        ChallengeRun.Ended += _ => Boss.Stop();
    }

    public void StartLevel() => ChallengeRun.TryStart(static () => OmbreluxLogger.Current.TowerFloorStarted(TowerManager.FloorIndex));

    public void CompleteLevel() => ChallengeRun.Win(IncreaseFloor);

    public void FailLevel() => ChallengeRun.Lose(static () => OmbreluxLogger.Current.TowerFloorFailed(TowerManager.FloorIndex, Rating));

    private static ChallengeResult IncreaseFloor()
    {
        OmbreluxLogger.Current.TowerFloorCompleted(TowerManager.FloorIndex, Rating);
        if (Config.IsLastLevel(TowerManager.FloorIndex))
        {
            OmbreluxLogger.Current.TowerCompleted();
        }

        LevelData.Current.IncreaseTowerFloorLevel();
        return new ChallengeResult(TowerManager.Instance.GetTowerFloorCompleteRewards());
    }
}
