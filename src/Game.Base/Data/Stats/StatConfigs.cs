namespace Game.Data;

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

public sealed class RarityStatModifications
{
    public RarityQuality RarityQuality;
    public List<StatModification> StatModifications = [];
}

public sealed class LevelRarityStatModifications
{
    public int Level;
    public List<RarityStatModifications> RarityStatModifications = [];
}
