using Game.Levels;

namespace Game.Modes;

public enum HammerObstacleType
{
    Left = 0,
    Right = 1,
}

public sealed class HammerObstacleSpawnData : SpawnData
{
    public HammerObstacleType HammerObstacleType;
}

public sealed class RollerObstacleSpawnData : SpawnData;

public sealed class SpikeObstacleSpawnData : SpawnData
{
    /// <summary>Seconds from the start of the run to the first warning.</summary>
    public float StartDelay;

    /// <summary>Seconds that the spikes stay up.</summary>
    public float IntervalDelay;
}

public sealed class MinefieldSpawnData : SpawnData
{
    public float ExplosiveRadius;
    public float TriggerDistance;
    public float ExplosionDelay;
    public bool AlignWithPlayerX;
}

public sealed class ExplosiveBarrelSpawnData : SpawnData
{
    public float Health;
    public float Radius;

    public override void MultiplyHealth(float multiplier) => Health *= multiplier;
}

public sealed class TimeMachineGateSpawnData : SpawnData
{
    public int WarriorLevel = 1;
    public int WarriorCount;
    public float HealthMultiplier = 1;

    public override void MultiplyHealth(float multiplier) => HealthMultiplier *= multiplier;
}
