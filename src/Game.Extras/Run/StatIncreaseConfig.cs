using Game.Data;

namespace Game.Extras;

/// <summary>A stat's increase per level.</summary>
public sealed class StatIncreaseConfig
{
    public StatType StatType;
    public List<IncreaseByLevelData> IncreaseByLevelDatas = [];
}

public sealed class RarityStatIncreaseConfigs
{
    public RarityQuality RarityQuality;
    public List<StatIncreaseConfig> StatIncreaseConfigs = [];
}

/// <summary>A level table for one quality.</summary>
public sealed class RarityIncreaseConfig
{
    public RarityQuality RarityQuality;
    public List<IncreaseByLevelData> IncreaseConfig = [];
}
