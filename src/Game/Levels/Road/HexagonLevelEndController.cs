using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>A level end with a wall of increasingly tough hexagon layers. Breaking into the last layer unlocks the next era.</summary>
public sealed class HexagonLevelEndController : LevelEndController
{
    private static readonly Vector3 _highScoreOffset = new(0, 0, 1.9f); // keeps the marker from hiding the hexagon's health label

    private readonly List<LevelEndLayer> _levelEndLayers = [];
    private int _previousLayers;
    private bool _isTutorial;
    private float _coinGain, _roadGain;

    /// <summary>The current era's wall; null if a wave of enemies ends its roads.</summary>
    public static HexagonLevelEndController? Current => RuntimeConfig.CurrentEra.EraDifficulty.LevelEndController as HexagonLevelEndController;

    public IReadOnlyList<LevelEndLayer> Layers => _levelEndLayers;

    public bool IsAnyLastLayerHexagonKilled => _levelEndLayers.Count > 0 && _levelEndLayers[^1].IsAnyHexagonsKilled;

    public int BrokenLayers => _levelEndLayers.Count(static layer => layer.IsAnyHexagonsKilled);

    /// <summary>The layers that the era's best run broke; null before the era's first run has ended.</summary>
    public int? BestLayers { get; private set; }

    /// <summary>How many more layers this run has broken than the last one; null if they can't be compared.</summary>
    public int? Gain { get; private set; }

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
            var player = GameManager.Instance.PlayerManager;
            return new(BrokenLayers, _levelEndLayers.Count)
            {
                Gain = Gain,
                CoinGain = _coinGain,
                RoadGain = _roadGain,
                RecordBy = BrokenLayers - BestLayers ?? 0,
                CrackedHealth = !_isTutorial && BrokenLayers > _previousLayers ? GameContent.Current.Balance.CrackedHexHealth : 1,
                IsReached = player?.Recruits != null,
                Recruits = player?.Recruits ?? 0,
                Arrived = player?.Arrived ?? 0,
                Fallen = player?.FallenOnRoad ?? 0,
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
        _levelEndLayers.Clear();
        Gain = null;
        _coinGain = _roadGain = 0;
        _isTutorial = LevelData.Current.IsTutorialLevel(); // kept for the results, which are shown when the next level has become the current one
        var walls = _isTutorial ? [FirstLevelData.Current.Hexagons] : GetLevelEndSHexSpawnerList();
        _previousLayers = walls.SkipLast(1).Sum(static wall => wall.length);
        BestLayers = FindBest();
        SetupHexField(road.LastSection, parent, walls);
    }

    /// <summary>Keeps the promise of the crowd's lane first, because the layer that it breaks pays in full.</summary>
    public override void Settle()
    {
        if (LevelManager.Instance.CurrentLevel?.Player is { SectionType: SectionType.LevelEndShooter } runner)
        {
            _levelEndLayers[0].FindNearest(runner.WorldPosition.X)?.FindInTree<LaneSign>()?.KeepPromise();
        }

        NextLayer?.MostBroken.EarnBrokenPart();
    }

    public override void RecordRun()
    {
        var player = PlayerData.Current;
        if (_isTutorial)
        {
            player.ForgetWall(); // the next level's is another one
            return;
        }

        Gain = BestLayers == null ? null : BrokenLayers - player.LastBrokenLayers;
        if (Gain <= 0 && _levelEndLayers.Exists(static layer => layer.Hexagons.Exists(static hexagon => hexagon is { IsKilled: true, PaysMore: true })))
        {
            Gain = null; // fewer layers were the price of what the lane paid
        }

        _coinGain = CoinRecord.Update(CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin));
        player.LastBrokenLayers = BrokenLayers;
        int recordBy = Math.Max(0, BrokenLayers - _previousLayers - player.highScore);
        _roadGain = RoadCoins.GetGain(recordBy);
        player.highScore += recordBy;
    }

    public override void Exit() => _levelEndLayers.Clear();

    /// <summary>A few of the previous era's layers, if any, come before the current era's.</summary>
    public List<LevelEndHexData> GetLevelEndSHexSpawnerList()
    {
        var current = RuntimeConfig.CurrentEra.GetLevelEndHexData();
        var walls = new List<LevelEndHexData>();
        if (LevelData.Current.eraIndex > 0)
        {
            var previous = RuntimeConfig.GetEraByOffset(-1).GetLevelEndHexData();
            previous.length = Math.Min(previous.length, GameContent.Current.Balance.PreviousHexLayers);
            if (previous.length > 0)
            {
                walls.Add(previous);
            }
        }

        walls.Add(current);
        return walls;
    }

    /// <summary>The saved record begins after the previous era's layers. Until then, the last run has to do.</summary>
    private int? FindBest()
    {
        var player = PlayerData.Current;
        var progress = LevelData.Current;
        int firstLevel = progress is { timelineIndex: 0, eraIndex: 0 } ? 1 : 0; // the very first level has a wall of its own
        bool isFirstRun = player.LastBrokenLayers == 0 && progress.currentLevelIndex <= firstLevel;
        return player.highScore > 0 ? _previousLayers + player.highScore : isFirstRun ? null : player.LastBrokenLayers;
    }

    private static float GetWornHealth(BalanceTable balance) =>
        MathF.Pow(balance.WornHexHealth, Math.Max(0, LevelData.Current.currentLevelIndex - balance.RunsBeforeWear));

    private void SetupHexField(Section section, SceneObject parent, List<LevelEndHexData> walls)
    {
        bool mayHoldDiamonds = RoadObjectSettings.Instance.Unlocks.IsDiamondOreUnlocked();
        var lanes = PickLanes(walls[^1].Lanes, LevelData.Current.globalLevelIndex, mayHoldDiamonds);
        var position = section.NodeStart.WorldPosition;
        var healths = GetHealths(walls);
        int highScore = PlayerData.Current.highScore;
        bool isReduced = RoadObjectSettings.Instance.Diamonds.LevelEndHexLayerDiamondReduced;
        var balance = GameContent.Current.Balance;
        float wornHealth = GetWornHealth(balance);

        foreach (var wall in walls)
        {
            bool isCurrentEra = wall == walls[^1];
            for (int index = 1; index <= wall.length; index++)
            {
                position.Z += wall.zOffset;
                float health = healths[_levelEndLayers.Count];
                var layer = parent.Add(new LevelEndLayer());
                layer.Init(position, wall, health, lanes, index, walls[^1].GetReward(health), holdsDiamonds: !(index % 2 == 1 && isReduced));
                if (_levelEndLayers is [.., var last])
                {
                    layer.StandBehind(last);
                }

                _levelEndLayers.Add(layer);
                layer.Crack(wornHealth);
                if (highScore > 0 && (index <= highScore + 1 || !isCurrentEra))
                {
                    layer.Crack(balance.CrackedHexHealth);
                }

                if (highScore == index && isCurrentEra)
                {
                    parent.Add(new HighScoreDisplay()).WorldPosition = position + _highScoreOffset;
                }
            }
        }

        int cracked = _isTutorial ? _levelEndLayers.Count : _previousLayers + PlayerData.Current.highScore;
        _levelEndLayers[0].AddSigns(lanes, _levelEndLayers.Count, cracked, section.NodeStart.WorldPosition.Z + LevelEndSection.FinishLineZ);
        parent.Add(new WallLanes(_levelEndLayers));
        section.NodeEnd.WorldPosition = position + new Vector3(0, 0, 5);
    }

    private List<float> GetHealths(List<LevelEndHexData> walls)
    {
        float health = MathF.Max(1, walls[^1].hexStartHealth * walls[^1].FirstLayerShare);
        var healths = new List<float>();
        foreach (var wall in walls)
        {
            for (int index = 1; index <= wall.length; index++)
            {
                healths.Add(health);
                health += IncreaseByLevelData.GetIncreaseValue(wall.hexHealthIncreaseConfig, index);
            }
        }

        if (walls[^1].RisesEvenly)
        {
            float step = MathF.Pow(healths[^1] / healths[0], 1f / (healths.Count - 1));
            for (int i = 1; i < healths.Count - 1; i++)
            {
                healths[i] = healths[i - 1] * step;
            }
        }

        return healths;
    }

    private static List<WallLane> PickLanes(List<List<WallLane>> lanes, int run, bool mayHoldDiamonds) => lanes.Count == 0
        ? []
        : lanes[run % lanes.Count].ConvertAll(lane => lane switch
        {
            { Diamonds: 0 } => lane,
            _ when mayHoldDiamonds => lane with { Coins = 1 },
            _ => lane with { Diamonds = 0 },
        });
}
