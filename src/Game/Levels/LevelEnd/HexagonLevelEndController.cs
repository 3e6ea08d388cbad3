using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>A level end with a wall of increasingly tough hexagon layers. Breaking a block of the last one unlocks the next era.</summary>
public sealed class HexagonLevelEndController : LevelEndController
{
    private const float RoadBehindWall = 5;

    private readonly List<LevelEndLayer> _levelEndLayers = [];

    /// <summary>The current era's wall; null if a wave of enemies ends its roads.</summary>
    public static HexagonLevelEndController? Current => GameplayRuntimeConfig.CurrentEra.EraDifficulty.LevelEndController as HexagonLevelEndController;

    public IReadOnlyList<LevelEndLayer> Layers => _levelEndLayers;

    public bool IsAnyLastLayerHexagonKilled => _levelEndLayers.Count > 0 && _levelEndLayers[^1].IsAnyHexagonsKilled;

    public override void Init(Road road, SceneObject parent)
    {
        _levelEndLayers.Clear();
        SetupHexField(road.LastSection, parent, LevelData.Current.IsTutorialLevel() ? [FirstLevelData.Current.Hexagons] : GetBlocks());
    }

    public override void Exit() => _levelEndLayers.Clear();

    /// <summary>The previous era's layers, if any, come before the current era's.</summary>
    private static List<LevelEndHexData> GetBlocks()
    {
        var blocks = new List<LevelEndHexData>();
        if (LevelData.Current.eraIndex > 0)
        {
            blocks.Add(GameplayRuntimeConfig.GetEraByOffset(-1).GetLevelEndHexData());
        }

        blocks.Add(GameplayRuntimeConfig.CurrentEra.GetLevelEndHexData());
        return blocks;
    }

    /// <summary>The health goes on rising from one era's layers to the next one's.</summary>
    private void SetupHexField(Section section, SceneObject parent, List<LevelEndHexData> blocks)
    {
        var position = section.NodeStart.WorldPosition;
        float health = blocks[0].hexStartHealth;
        int highScore = PlayerData.Current.highScore;
        bool mayHoldDiamonds = RoadObjectSettings.Current.Unlocks.IsDiamondOreUnlocked();
        bool isReduced = RoadObjectSettings.Current.Diamonds.LevelEndHexLayerDiamondReduced;
        foreach (var block in blocks)
        {
            for (int index = 1; index <= block.length; index++)
            {
                position.Z += block.zOffset;
                var layer = parent.Add(new LevelEndLayer());
                layer.Init(position, block, health, index, mayHoldDiamonds && !(index % 2 == 1 && isReduced));
                _levelEndLayers.Add(layer);
                if (highScore == index && block == blocks[^1])
                {
                    parent.Add(new HighScoreDisplay()).WorldPosition = position;
                }

                health += MathF.Truncate(IncreaseByLevelData.GetIncreaseValue(block.hexHealthIncreaseConfig, index));
            }
        }

        section.NodeEnd.WorldPosition = position + new Vector3(0, 0, RoadBehindWall);
    }
}
