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
    private float _coinGain;

    /// <summary>The current era's wall; null if a wave of enemies ends its roads.</summary>
    public static HexagonLevelEndController? Current => RuntimeConfig.CurrentEra.EraDifficulty.LevelEndController as HexagonLevelEndController;

    /// <summary>The era behind the wall.</summary>
    public static Era NextEra => RuntimeConfig.TryGetEraByOffset(1, out var next) ? next! : RuntimeConfig.GetTimelineByOffset(1).GetEra(0);

    public IReadOnlyList<LevelEndLayer> Layers => _levelEndLayers;

    public bool IsAnyLastLayerHexagonKilled => _levelEndLayers.Count > 0 && _levelEndLayers[^1].IsAnyHexagonsKilled;

    public int BrokenLayers => _levelEndLayers.Count(static layer => layer.IsAnyHexagonsKilled);

    /// <summary>The layers that the era's best run broke; null before the era's first run has ended.</summary>
    public int? BestLayers { get; private set; }

    /// <summary>How many more layers this run has broken than the last one; null if they can't be compared.</summary>
    public int? Gain { get; private set; }

    /// <summary>True even for its results, which are shown when the next level has become the current one.</summary>
    public bool IsTutorial { get; private set; }

    /// <summary>How much of the first unbroken layer is broken, from 0 to 99.</summary>
    public int NextLayerPercentage =>
        Math.Clamp((int)MathF.Round(_levelEndLayers.Find(static layer => !layer.IsAnyHexagonsKilled)?.MostBroken.BrokenShare * 100 ?? 0), 0, 99);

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
                IsReached = run?.Recruits != null,
                Recruits = run?.Recruits ?? 0,
                Arrived = run?.Arrived ?? 0,
                Fallen = run?.FallenOnRoad ?? 0,
                PossibleRecruits = LevelManager.Instance.CurrentLevel?.TimeMachineManager.WarriorsOnRoad ?? 0,
            };
        }
    }

    private static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

    public override void Init(Road road, SceneObject parent)
    {
        Gain = null;
        _coinGain = 0;
        IsTutorial = LevelData.Current.IsTutorialLevel();
        var groups = IsTutorial ? [FirstLevelData.Current.Hexagons] : GetLevelEndSHexSpawnerList();
        _previousLayers = groups.SkipLast(1).Sum(static group => group.length);
        BestLayers = FindBest() is { } best ? Math.Min(best, groups.Sum(static group => group.length)) : null; // the record may be older than the wall's length
        _levelEndLayers.Clear();
        SetupHexField(road.LastSection, parent, groups);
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
        _coinGain = CoinRecord.Update(CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin));
        player.LastBrokenLayers = BrokenLayers;
        player.MostBrokenLayers = Math.Max(BestLayers ?? 0, BrokenLayers);
    }

    public override void Exit() => _levelEndLayers.Clear();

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

    private void SetupHexField(Section section, SceneObject parent, List<LevelEndHexData> groups)
    {
        var position = section.NodeStart.WorldPosition;
        var healths = LevelEndHexData.GetHealths(groups);
        int highScore = PlayerData.Current.highScore;
        bool mayHoldDiamonds = RoadObjectSettings.Current.Unlocks.IsDiamondOreUnlocked();
        bool isReduced = RoadObjectSettings.Current.Diamonds.LevelEndHexLayerDiamondReduced;
        foreach (var group in groups)
        {
            for (int index = 1; index <= group.length; index++)
            {
                position.Z += group.zOffset;
                float health = healths[_levelEndLayers.Count];
                var layer = parent.Add(new LevelEndLayer());
                _levelEndLayers.Add(layer);
                layer.Init(position, group, health, index, groups[^1].GetReward(health), mayHoldDiamonds && !(index % 2 == 1 && isReduced));
                if (highScore == index && group == groups[^1])
                {
                    parent.Add(new HighScoreDisplay()).WorldPosition = position + _highScoreOffset;
                }
            }
        }

        section.NodeEnd.WorldPosition = position + new Vector3(0, 0, 5);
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
