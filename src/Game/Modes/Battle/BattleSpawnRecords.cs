using Game.Levels;

namespace Game.Modes;

/// <summary>A record whose health follows the battle's difficulty multiplier.</summary>
public abstract class BattleHealthSpawnData : SpawnData
{
    public abstract void MultiplyHealth(float multiplier);
}

public sealed class BattleEnemySpawnData : BattleHealthSpawnData
{
    public int Level = 1;
    public float HealthMultiplier = 1;

    public override void MultiplyHealth(float multiplier) => HealthMultiplier *= multiplier;
}

public sealed class BattleBossSpawnData : BattleHealthSpawnData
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

public abstract class BattleBarrelSpawnData : BattleHealthSpawnData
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
