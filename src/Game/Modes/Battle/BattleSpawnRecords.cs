using Game.Levels;

namespace Game.Modes;

public sealed class BattleEnemySpawnData : SpawnData
{
    public int Level = 1;
    public float HealthMultiplier = 1;

    public override void MultiplyHealth(float multiplier) => HealthMultiplier *= multiplier;
}

public sealed class BattleBossSpawnData : SpawnData
{
    public float Health = 1;
    public BossType BossType;

    public override void MultiplyHealth(float multiplier) => Health *= multiplier;
}

public sealed class BattleCrowdCountGateSpawnData : SpawnData
{
    public int Value = 1;
    public float Width = 1;
}

public abstract class BattleBarrelSpawnData : SpawnData
{
    /// <summary>Of the warriors or the weapon on the barrel.</summary>
    public int Level = 1;
    public float BarrelHealth = 1;

    public override void MultiplyHealth(float multiplier) => BarrelHealth *= multiplier;
}

public sealed class BattleWarriorGateSpawnData : BattleBarrelSpawnData
{
    public int Count;
}

public sealed class BattleWeaponGateSpawnData : BattleBarrelSpawnData;
