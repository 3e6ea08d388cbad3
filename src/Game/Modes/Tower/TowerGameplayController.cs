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
    /// <summary>Of the boss's way, after which an army strong enough for a tougher boss has beaten him. The rest is for bad luck.</summary>
    private const float FightShare = 0.49f;

    private readonly ThrottledSound _gong = new("tower_gong", volume: 0.9f, cooldown: 0.1f);

    public TowerGameplayController()
    {
        Player = new TowerPlayer(this);
        Weights = new TowerWeights(Player);
        Children = [ChallengeRun];
    }

    public ChallengeRun ChallengeRun { get; } = new(GameMode.Tower, CurrencyType.TowerTicket, "tower_floor_completed");

    public TowerPlayer Player { get; }

    public TowerBoss Boss { get; } = new();

    public TowerWeights Weights { get; }

    private static TowerConfig Config => TowerConfig.Current;

    private static float Rating => PlayerRatingCalculator.Instance.GetPlayerRating();

    public IEnumerator<Wait> Init()
    {
        int floor = TowerManager.FloorIndex;
        var era = GameContent.Current.Timelines.GetEraByGlobalIndex(floor, loopList: true); // floors cycle through the eras
        yield return Wait.For(TimelineAddressableManager.Instance.Controller.TryLoadEraAssets(era));
        Add(new TowerArena(floor));
        Add(Player).Init(era, ChallengeRun, Config.WarriorTypeDataForBaseStats);
        float health = Config.GetBossHealth(floor);
        Add(Boss).Setup(health * Player.GetPlayerShooterController().GetToughness(health, FightShare * Config.BossWalkSeconds), era, Player);
        Add(new DungeonCamera()).Init(Player, Tables.Get<CameraSettings>("modes/tower_cameras"), ChallengeRun);
        Add(Weights).Init(ChallengeRun);
        Boss.OnDied += CompleteLevel;
        ChallengeRun.Started += Boss.StartWalking;
        ChallengeRun.Ended += _ => Boss.Stop();
    }

    public void StartLevel()
    {
        if (ChallengeRun.TryStart(static () => OmbreluxLogger.Current.TowerFloorStarted(TowerManager.FloorIndex)))
        {
            _gong.Play();
        }
    }

    public void CompleteLevel() => ChallengeRun.Win(IncreaseFloor);

    public void FailLevel() => ChallengeRun.Lose(
        static () => OmbreluxLogger.Current.TowerFloorFailed(TowerManager.FloorIndex, Rating),
        $"The boss has reached you. {Player.Losses.Advice ?? "Get stronger with cards and gear, then try again!"}");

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
