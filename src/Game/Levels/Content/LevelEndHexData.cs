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
    public float hexStartHealth = 1;

    /// <summary>Of <see cref="hexStartHealth"/>, where the wall begins with this group. All further layers are weaker by the rest, too.</summary>
    public float FirstLayerShare = 1;

    /// <summary>
    /// True if each layer of the whole wall is as many times as strong as the one before, so that an upgrade is worth as many layers
    /// everywhere, and more at the wall's end. Only the first and the last one's health count then.
    /// </summary>
    public bool RisesEvenly;

    /// <summary>The share of the wall where the health grows less.</summary>
    public float DenseShare;

    /// <summary>How much it grows there, as an exponent.</summary>
    public float DenseGrowth = 1;

    /// <summary>True to pay <see cref="hexReward"/> per hexagon; false to pay the hexagon's health.</summary>
    public bool useConstantHexReward;
    public int hexReward;

    /// <summary>Health added per layer.</summary>
    public List<IncreaseByLevelData> hexHealthIncreaseConfig = [];
    public List<float> hexOffsetsX = [];

    /// <summary>A layer with x times the first one's health pays x to this power times as much.</summary>
    public float RewardExponent;

    /// <summary>The weak layers at the front pay at least this share of <see cref="hexReward"/>, so that even a run that went badly buys something.</summary>
    public float LeastRewardShare = 1;

    /// <summary>How fast the pay of the weak layers grows with their health, as an exponent.</summary>
    public float LeastRewardGrowth;

    public Color Color = Color.White;

    /// <summary>Of each layer of a wall.</summary>
    /// <param name="groups">The current era's layers come last.</param>
    public static List<float> GetHealths(List<LevelEndHexData> groups)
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

    /// <param name="health">Of one of the wall's layers.</param>
    public float GetReward(float health)
    {
        if (!useConstantHexReward)
        {
            return health;
        }

        float share = health / MathF.Max(1, hexStartHealth);
        float least = LeastRewardShare * MathF.Pow(share / FirstLayerShare, LeastRewardGrowth);
        return hexReward * MathF.Max(least, MathF.Pow(share, RewardExponent));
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
