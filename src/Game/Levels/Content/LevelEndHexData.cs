using Game.Data;

namespace Game.Levels;

/// <summary>Configures one group of layers in the level-end hexagon wall.</summary>
public sealed class LevelEndHexData
{
    /// <summary>Number of layers; 0 for none.</summary>
    public int length;

    /// <summary>Distance between layers, in metres.</summary>
    public float zOffset = 4;
    public int hexStartHealth = 1;

    /// <summary>True to pay <see cref="hexReward"/> per hexagon; false to pay the hexagon's health.</summary>
    public bool useConstantHexReward;
    public int hexReward;

    /// <summary>Health added per layer.</summary>
    public List<IncreaseByLevelData> hexHealthIncreaseConfig = [];
    public List<float> hexOffsetsX = [];

    /// <summary>How much more each layer pays than the one before, as a share of the first one's coins.</summary>
    public float RewardGrowth;

    /// <summary>The lanes from left to right, for each run in turn; empty for even layers.</summary>
    public List<List<WallLane>> Lanes = [];
    public Engine.Color Color = Engine.Color.White;

    public LevelEndHexData Copy()
    {
        var copy = (LevelEndHexData)MemberwiseClone();
        copy.hexHealthIncreaseConfig = hexHealthIncreaseConfig.ScaledBy(1);
        return copy;
    }

    public LevelEndHexData MultiplyHealths(float hexMultiplier)
    {
        foreach (var row in hexHealthIncreaseConfig)
        {
            row.value *= hexMultiplier;
        }

        return this;
    }
}
