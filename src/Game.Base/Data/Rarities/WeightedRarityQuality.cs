namespace Game.Data;

public sealed class WeightedRarityQuality
{
    public RarityQuality RarityQuality;
    public float Weight;
}

/// <summary>The odds of a summon. Each quality appears at most once.</summary>
public sealed class RarityChanceConfig
{
    public List<WeightedRarityQuality> WeightedRarityQualities = [];
}
