namespace Game;

/// <summary>A block of layers of the hexagon wall at the end of a road.</summary>
public sealed class LevelEndHexData
{
    /// <summary>Number of layers; 0 for none.</summary>
    public int length;

    /// <summary>From one layer to the next.</summary>
    public float zOffset = 4;
    public int hexStartHealth = 1;

    /// <summary>Pay the same for each hexagon instead of its health.</summary>
    public bool useConstantHexReward;
    public int hexReward;

    /// <summary>The health that each further layer has more.</summary>
    public List<IncreaseByLevelData> hexHealthIncreaseConfig = [];
    public List<float> hexOffsetsX = [];
    public Engine.Color Color = Engine.Color.White;

    public LevelEndHexData Copy()
    {
        var copy = (LevelEndHexData)MemberwiseClone();
        copy.hexHealthIncreaseConfig = hexHealthIncreaseConfig.Times(1);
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
