namespace Game;

/// <summary>Remote tuning: the entry at i belongs to the era with the global number i + 1.</summary>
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
