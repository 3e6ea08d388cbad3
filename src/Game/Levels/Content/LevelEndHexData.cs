using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Configures one group of layers in the level-end hexagon wall.</summary>
public sealed class LevelEndHexData
{
    /// <summary>Number of layers; 0 for none.</summary>
    public int length;

    /// <summary>Distance between layers, in metres.</summary>
    public float zOffset = 4;

    /// <summary>Counts only in the first group of a wall; the health goes on rising from there.</summary>
    public float hexStartHealth = 1;

    /// <summary>True to pay <see cref="hexReward"/> per hexagon; false to pay the hexagon's health.</summary>
    public bool useConstantHexReward;
    public int hexReward;

    /// <summary>Health added per layer.</summary>
    public List<IncreaseByLevelData> hexHealthIncreaseConfig = [];

    /// <summary>Where a layer's hexagons stand across the road.</summary>
    public List<float> hexOffsetsX = [];
    public Color Color = Color.White;

    /// <summary>Returns a copy whose health rises by a multiple from layer to layer.</summary>
    public LevelEndHexData ScaledBy(float factor)
    {
        var copy = (LevelEndHexData)MemberwiseClone();
        copy.hexHealthIncreaseConfig = hexHealthIncreaseConfig.ConvertAll(row => new IncreaseByLevelData(row.minLevel, row.maxLevel, row.value * factor));
        return copy;
    }
}
