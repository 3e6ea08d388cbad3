using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Builds the wall at the end of the road.</summary>
/// <param name="groups">The current era's layers come last.</param>
/// <param name="best">The layers that the era's best run broke; null before its first run has ended.</param>
internal sealed class WallBuilder(List<LevelEndHexData> groups, int? best)
{
    private static readonly Vector3 _highScoreOffset = new(0, 0, 1.9f); // keeps the marker from hiding the hexagon's health label

    private readonly List<WallLane> _choice = PickLanes(groups[^1].Lanes);
    private readonly List<float> _healths = GetHealths(groups);
    private readonly float _wornHealth = GetWornHealth();
    private readonly int _highScore = PlayerData.Current.highScore;
    private List<WallLane> _lanes = []; // of the last part

    private static BalanceTable Balance => GameContent.Current.Balance;

    /// <summary>The first one in front.</summary>
    public List<LevelEndLayer> Layers { get; } = [];

    public List<WallStage> Stages { get; } = [];

    public WallBuilder Build(Section section, SceneObject parent)
    {
        var starts = FindStages(groups.Sum(static group => group.length));
        var start = section.NodeStart.WorldPosition;
        var position = start;
        foreach (var group in groups)
        {
            for (int index = 1; index <= group.length; index++)
            {
                if (starts.Contains(Layers.Count))
                {
                    position.Z += Layers.Count > 0 ? Balance.HexStageDistance : 0;
                    AddStage(parent);
                }

                position.Z += group.zOffset;
                AddLayer(position, group, index);
            }
        }

        AddSigns(finishLine: start.Z + LevelEndSection.FinishLineZ);
        parent.Add(new WallPace(Stages, parent.Add(new WallLanes(Layers))));
        section.NodeEnd.WorldPosition = position + new Vector3(0, 0, 5);
        return this;
    }

    /// <summary>
    /// They get longer with the strongest crowd so far, so that most runs come through three or four. Without lanes to choose from, the wall is in
    /// one piece.
    /// </summary>
    /// <returns>The index of the layer that each begins with.</returns>
    private List<int> FindStages(int layers)
    {
        var starts = new List<int> { 0 };
        float length = MathF.Max(Balance.MinHexStageLayers, Balance.HexStageShare * Math.Max(best ?? 0, PlayerData.Current.ReachableLayers));
        for (float start = length; _choice.Count > 0 && start <= layers - length / 2; start += length)
        {
            starts.Add((int)start);
        }

        return starts;
    }

    private void AddStage(SceneObject parent)
    {
        var stage = parent.Add(new WallStage(Layers.Count, previous: Stages.LastOrDefault()));
        stage.Previous?.Next = stage;
        Stages.Add(stage);
        _lanes = ArrangeLanes();
    }

    /// <summary>In every part, the outer ones change sides, and the better ones cost more or fewer warriors.</summary>
    private List<WallLane> ArrangeLanes()
    {
        int part = Stages.Count - 1;
        float toll = Balance.HexTolls[(LevelData.Current.globalLevelIndex + 2 * part) % Balance.HexTolls.Count];
        var lanes = _choice.ConvertAll(lane => lane with { Toll = toll * lane.Toll });
        if (part % 2 == 1)
        {
            lanes.Reverse();
        }

        return lanes;
    }

    /// <param name="index">Within the group, from 1.</param>
    private void AddLayer(Vector3 position, LevelEndHexData group, int index)
    {
        float health = _healths[Layers.Count];
        bool holdsDiamonds = index % 2 == 0 || !RoadObjectSettings.Current.Diamonds.LevelEndHexLayerDiamondReduced;
        var stage = Stages[^1];
        var layer = stage.Add(new LevelEndLayer());
        layer.WorldPosition = position;
        layer.Init(group, health, _lanes, index, groups[^1].GetReward(health), holdsDiamonds);
        if (Layers is [.., var last])
        {
            layer.StandBehind(last, isSameStage: stage.Layers.Count > 0);
        }

        stage.Layers.Add(layer);
        Layers.Add(layer);
        bool isCurrentEra = group == groups[^1];
        if (isCurrentEra && Layers.Count > best)
        {
            layer.Hexagons.ForEach(static hexagon => hexagon.Prize.Enrich(Balance.NewHexCoins));
        }

        layer.Crack(_wornHealth);
        if (_highScore > 0)
        {
            layer.Crack(isCurrentEra ? GetCrackedHealth(index - _highScore - 1, group.length) : Balance.CrackedHexHealth);
        }

        if (_highScore == index && isCurrentEra)
        {
            stage.Add(new HighScoreDisplay()).WorldPosition = position + _highScoreOffset;
        }
    }

    /// <summary>Says in front of each part of the wall what its lanes would bring.</summary>
    private void AddSigns(float finishLine)
    {
        foreach (var stage in Stages)
        {
            float from = stage.Previous?.Layers[^1].WorldPosition.Z + Hexagon.Radius ?? finishLine;
            foreach (var hexagon in stage.Layers[0].Hexagons.Take(_choice.Count))
            {
                var strip = hexagon.Add(new LaneStrip(hexagon.Color, length: hexagon.WorldPosition.Z - from));
                stage.Signs.Add(hexagon.Add(new LaneSign(hexagon.Prize.Lane, hexagon, strip, Layers.Count, stage)));
            }
        }
    }

    /// <param name="distance">In layers behind the last one that was hit.</param>
    private static float GetCrackedHealth(int distance, int layers) =>
        MathF.Pow(Balance.CrackedHexHealth, 1 - Math.Clamp(distance / MathF.Max(1, Balance.CrackReach * layers), 0, 1));

    /// <summary>The share of its health that the whole wall keeps after the era's runs so far.</summary>
    private static float GetWornHealth() =>
        MathF.Pow(Balance.WornHexHealth, Math.Max(0, LevelData.Current.currentLevelIndex - Balance.RunsBeforeWear)) *
        MathF.Pow(Balance.BatteredHexHealth, PlayerData.Current.HeldRuns);

    private static List<float> GetHealths(List<LevelEndHexData> groups)
    {
        float health = MathF.Max(1, groups[^1].hexStartHealth * groups[^1].FirstLayerShare);
        var healths = new List<float>();
        foreach (var group in groups)
        {
            for (int index = 1; index <= group.length; index++)
            {
                healths.Add(health);
                health += IncreaseByLevelData.GetIncreaseValue(group.hexHealthIncreaseConfig, index);
            }
        }

        if (groups[^1].RisesEvenly)
        {
            RaiseEvenly(healths, groups[^1]);
        }

        return healths;
    }

    private static void RaiseEvenly(List<float> healths, LevelEndHexData shape)
    {
        int steps = healths.Count - 1;
        int denseSteps = (int)MathF.Round(steps * shape.DenseShare);
        float step = MathF.Pow(healths[^1] / healths[0], 1 / (steps - denseSteps + denseSteps * shape.DenseGrowth));
        float denseStep = MathF.Pow(step, shape.DenseGrowth);
        for (int i = 1; i < steps; i++)
        {
            healths[i] = healths[i - 1] * (i > steps - denseSteps ? denseStep : step);
        }
    }

    /// <summary>What the lanes hold changes from run to run.</summary>
    private static List<WallLane> PickLanes(List<List<WallLane>> choices)
    {
        bool mayHoldDiamonds = RoadObjectSettings.Current.Unlocks.IsDiamondOreUnlocked();
        return choices.Count == 0
            ? []
            : choices[LevelData.Current.globalLevelIndex % choices.Count].ConvertAll(lane => lane.Diamonds == 0 || mayHoldDiamonds ? lane : Balance.LockedHexLane);
    }
}
