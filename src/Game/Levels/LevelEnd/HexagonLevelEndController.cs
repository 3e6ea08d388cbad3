using System.Numerics;
using Game.Data;

namespace Game.Levels;

/// <summary>A level end with a wall of increasingly tough hexagon layers. Breaking a block of the last one unlocks the next era.</summary>
public sealed class HexagonLevelEndController : LevelEndController
{
    private const float RoadBehindWall = 5;

    private readonly List<LevelEndLayer> _levelEndLayers = [];

    /// <summary>The current level's wall; null if a wave of enemies ends its road.</summary>
    public static HexagonLevelEndController? Current => LevelManager.Instance.CurrentLevel?.Road.LevelEndController as HexagonLevelEndController;

    public IReadOnlyList<LevelEndLayer> Layers => _levelEndLayers;

    public bool IsAnyLastLayerHexagonKilled => _levelEndLayers[^1].IsAnyHexagonsKilled;

    /// <summary>The health goes on rising from one era's layers to the next one's.</summary>
    public override void Init(Road road)
    {
        var groups = GetGroups();
        var position = road.LastSection.NodeStart.WorldPosition;
        float health = groups[0].hexStartHealth;
        int highScore = PlayerData.Current.highScore;
        bool mayHoldDiamonds = RoadObjectSettings.Current.Unlocks.IsDiamondOreUnlocked();
        bool isReduced = RoadObjectSettings.Current.Diamonds.LevelEndHexLayerDiamondReduced;
        foreach (var group in groups)
        {
            for (int index = 1; index <= group.length; index++)
            {
                position.Z += group.zOffset;
                var layer = Add(new LevelEndLayer());
                layer.Init(position, group, health, index, mayHoldDiamonds && !(index % 2 == 1 && isReduced));
                _levelEndLayers.Add(layer);
                if (highScore == index && group == groups[^1])
                {
                    Add(new HighScoreDisplay()).WorldPosition = position;
                }

                health += MathF.Truncate(IncreaseByLevelData.GetIncreaseValue(group.hexHealthIncreaseConfig, index));
            }
        }

        road.LastSection.NodeEnd.WorldPosition = position + new Vector3(0, 0, RoadBehindWall);
    }

    /// <summary>The previous era's layers, if any, come before the current era's.</summary>
    private static List<LevelEndHexData> GetGroups()
    {
        if (LevelData.Current.IsTutorialLevel())
        {
            return [FirstLevelData.Current.Hexagons];
        }

        var current = GameplayRuntimeConfig.CurrentEra.GetLevelEndHexData();
        return LevelData.Current.eraIndex > 0 ? [GameplayRuntimeConfig.LastCompletedEra.GetLevelEndHexData(), current] : [current];
    }
}
