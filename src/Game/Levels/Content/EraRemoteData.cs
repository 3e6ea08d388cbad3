namespace Game.Levels;

/// <summary>Remote per-era values. Entry i applies to the era with global index i + 1.</summary>
public sealed class EraRemoteData
{
    public List<EraRemoteValues> EraRemoteDatas = [];
}

public sealed class EraRemoteValues
{
    public int Index;
    public float HexMultiplier = 1;
    public float SpawnableMultiplier = 1;
    public float ThresholdMultiplier = 1;
    public float EnemyHealthMultiplier = 1;
    public float CommonKeyReward = 1;
    public float DiamondReward = 1;
    public int EnergyReward = 5;
}
