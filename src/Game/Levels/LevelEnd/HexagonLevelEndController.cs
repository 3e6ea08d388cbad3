using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>A level end with a wall of increasingly tough hexagon layers. Breaking into the last layer unlocks the next era.</summary>
public sealed class HexagonLevelEndController : LevelEndController
{
    private List<LevelEndLayer> _levelEndLayers = [];
    private List<WallStage> _stages = [];
    private int _previousLayers;
    private float _coinGain;
    private int _reachableLayers, _mostReachableBefore;

    /// <summary>The current era's wall; null if a wave of enemies ends its roads.</summary>
    public static HexagonLevelEndController? Current => RuntimeConfig.CurrentEra.EraDifficulty.LevelEndController as HexagonLevelEndController;

    /// <summary>The era behind the wall.</summary>
    public static Era NextEra => RuntimeConfig.TryGetEraByOffset(1, out var next) ? next! : RuntimeConfig.GetTimelineByOffset(1).GetEra(0);

    public IReadOnlyList<LevelEndLayer> Layers => _levelEndLayers;

    /// <summary>The part of the wall for which the crowd can still choose its lane; null if there is none.</summary>
    public WallStage? StageAhead => _stages.Find(static stage => stage.Taken == null);

    /// <summary>That of the lane which the crowd is in, or heads for.</summary>
    public LaneSign? SignAhead
    {
        get
        {
            foreach (var stage in _stages)
            {
                if (!stage.IsBroken || stage.Next == null)
                {
                    return LevelManager.Instance.CurrentLevel?.Player is { } player ? stage.FindSign(player.WorldPosition.X) : null;
                }
            }

            return null;
        }
    }

    public bool IsAnyLastLayerHexagonKilled => _levelEndLayers.Count > 0 && _levelEndLayers[^1].IsAnyHexagonsKilled;

    public int BrokenLayers => _levelEndLayers.Count(static layer => layer.IsAnyHexagonsKilled);

    /// <summary>The layers that the era's best run broke; null before the era's first run has ended.</summary>
    public int? BestLayers { get; private set; }

    /// <summary>True if the crowd's lane doesn't lead to a new best, but another one does.</summary>
    public bool HasForgoneRecord => SignAhead is { } sign && sign.MostLayers <= BestLayers && sign.ReachableLayers > BestLayers;

    /// <summary>How many more layers this run has broken than the last one; null if they can't be compared.</summary>
    public int? Gain { get; private set; }

    /// <summary>The <see cref="RunStatistics.RoadGrowth"/> of the run before; 0 if they can't be compared.</summary>
    public float LastRoadGrowth { get; private set; }

    /// <summary>What the upgrades since the run before have made of the power on the home screen: 2 if it has doubled; 1 if they can't be compared.</summary>
    public float PowerGrowth { get; private set; }

    /// <summary>True even for its results, which are shown when the next level has become the current one.</summary>
    public bool IsTutorial { get; private set; }

    /// <summary>How much of the first unbroken layer is broken, from 0 to 99.</summary>
    public int NextLayerPercentage
    {
        get
        {
            float share = NextLayer?.MostBroken.BrokenShare ?? 0;
            return Math.Clamp((int)MathF.Round(share * 100), 0, 99);
        }
    }

    public WallProgress Progress
    {
        get
        {
            var run = GameManager.Instance.PlayerManager?.Statistics;
            return new(BrokenLayers, _levelEndLayers.Count)
            {
                Gain = Gain,
                CoinGain = _coinGain,
                RecordBy = BrokenLayers - BestLayers ?? 0,
                Reachable = Math.Max(BrokenLayers, _reachableLayers),
                MostReachableBefore = _mostReachableBefore,
                HasWeakenedWall = !IsTutorial && BrokenLayers > _previousLayers,
                IsReached = run?.Recruits != null,
                Recruits = run?.Recruits ?? 0,
                Arrived = run?.Arrived ?? 0,
                Fallen = run?.FallenOnRoad ?? 0,
                PossibleRecruits = LevelManager.Instance.CurrentLevel?.TimeMachineManager.WarriorsOnRoad ?? 0,
            };
        }
    }

    private LevelEndLayer? NextLayer
    {
        get
        {
            foreach (var layer in _levelEndLayers)
            {
                if (!layer.IsAnyHexagonsKilled)
                {
                    return layer;
                }
            }

            return null;
        }
    }

    private static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

    public override void Init(Road road, SceneObject parent)
    {
        Gain = null;
        LastRoadGrowth = _coinGain = 0;
        PowerGrowth = 1;
        _reachableLayers = 0;
        IsTutorial = LevelData.Current.IsTutorialLevel();
        var groups = IsTutorial ? [FirstLevelData.Current.Hexagons] : GetLevelEndSHexSpawnerList();
        _previousLayers = groups.SkipLast(1).Sum(static group => group.length);
        BestLayers = FindBest() is { } best ? Math.Min(best, groups.Sum(static group => group.length)) : null; // the record may be older than the wall's length
        _mostReachableBefore = Math.Max(BestLayers ?? 0, PlayerData.Current.ReachableLayers);
        var wall = new WallBuilder(groups, BestLayers).Build(road.LastSection, parent);
        (_levelEndLayers, _stages) = (wall.Layers, wall.Stages);
    }

    /// <summary>Keeps the promise of the crowd's lane first, because the layer that it breaks pays in full.</summary>
    public override void Settle()
    {
        var section = LevelManager.Instance.CurrentLevel?.Player?.SectionType;
        var sign = section is SectionType.LevelEndShooter or SectionType.LevelEnd ? SignAhead : null;
        if (sign != null)
        {
            sign.KeepPromise();
            _reachableLayers = IsTutorial ? 0 : _stages.Max(static stage => stage.Taken?.ForgoneLayers ?? 0);
            ShowWhatHeld(sign.FindHeld(out _));
        }

        if (NextLayer?.MostBroken is { } block)
        {
            block.Prize.EarnPart(block.BrokenShare);
        }

        sign?.PayMissingCoins();
    }

    public override void RecordRun()
    {
        var player = PlayerData.Current;
        if (IsTutorial)
        {
            player.ForgetWall(); // the next level's is another one
            return;
        }

        Gain = BestLayers == null ? null : BrokenLayers - player.LastBrokenLayers;
        if (Gain <= 0 && _reachableLayers > BrokenLayers)
        {
            Gain = null; // fewer layers were the price of what the lane paid
        }

        _coinGain = CoinRecord.Update(CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin));
        player.LastBrokenLayers = BrokenLayers;
        player.MostBrokenLayers = Math.Max(BestLayers ?? 0, BrokenLayers);
        var run = GameManager.Instance.PlayerManager?.Statistics;
        float power = run?.InitialPower ?? 0;
        PowerGrowth = player.LastPower > 0 ? power / player.LastPower : 1;
        LastRoadGrowth = player.LastRoadGrowth;
        (player.LastPower, player.LastRoadGrowth) = (power, run?.RoadGrowth ?? 0);
        player.highScore = Math.Max(player.highScore, BrokenLayers - _previousLayers);
        player.HeldRuns += Progress is { IsReached: true, HasForgoneEra: false } && Progress.Reachable <= _mostReachableBefore ? 1 : 0;
        player.ReachableLayers = Math.Max(_mostReachableBefore, Progress.Reachable);
    }

    public override void Exit()
    {
        _levelEndLayers.Clear();
        _stages.Clear();
    }

    /// <summary>A few of the previous era's layers, if any, come before the current era's.</summary>
    public List<LevelEndHexData> GetLevelEndSHexSpawnerList()
    {
        var current = RuntimeConfig.CurrentEra.GetLevelEndHexData();
        var groups = new List<LevelEndHexData>();
        if (LevelData.Current.eraIndex > 0)
        {
            var previous = RuntimeConfig.GetEraByOffset(-1).GetLevelEndHexData();
            previous.length = Math.Min(previous.length, GameContent.Current.Balance.PreviousHexLayers);
            if (previous.length > 0)
            {
                groups.Add(previous);
            }
        }

        groups.Add(current);
        return groups;
    }

    /// <summary>Leaves only the number of the block that the crowd fell at.</summary>
    private void ShowWhatHeld(Hexagon held)
    {
        foreach (var layer in _levelEndLayers)
        {
            foreach (var block in layer.Hexagons)
            {
                block.IsAhead = block == held;
            }
        }
    }

    /// <summary>Null before the era's first run.</summary>
    private int? FindBest()
    {
        var player = PlayerData.Current;
        var progress = LevelData.Current;
        int firstLevel = progress is { timelineIndex: 0, eraIndex: 0 } ? 1 : 0; // the very first level has a wall of its own
        int best = Math.Max(player.MostBrokenLayers, player.highScore > 0 ? _previousLayers + player.highScore : player.LastBrokenLayers);
        return best == 0 && progress.currentLevelIndex <= firstLevel ? null : best;
    }
}
