using System.Numerics;
using System.Text.Json.Serialization;
using Game.Modes;

namespace Game.Levels;

/// <summary>One object in a level file. <see cref="key"/> is the name of the class to spawn.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "$type")]
[JsonDerivedType(typeof(SpawnData), nameof(SpawnData))]
[JsonDerivedType(typeof(BattleBossSpawnData), nameof(BattleBossSpawnData))]
[JsonDerivedType(typeof(BattleCrowdCountGateSpawnData), nameof(BattleCrowdCountGateSpawnData))]
[JsonDerivedType(typeof(BattleEnemySpawnData), nameof(BattleEnemySpawnData))]
[JsonDerivedType(typeof(BattleWarriorGateSpawnData), nameof(BattleWarriorGateSpawnData))]
[JsonDerivedType(typeof(BattleWeaponGateSpawnData), nameof(BattleWeaponGateSpawnData))]
[JsonDerivedType(typeof(CashStackSpawnData), nameof(CashStackSpawnData))]
[JsonDerivedType(typeof(CoinStackSpawnData), nameof(CoinStackSpawnData))]
[JsonDerivedType(typeof(CollectCrowdGateSpawnData), nameof(CollectCrowdGateSpawnData))]
[JsonDerivedType(typeof(ConveyorSpawnData), nameof(ConveyorSpawnData))]
[JsonDerivedType(typeof(DiamondOreSpawnData), nameof(DiamondOreSpawnData))]
[JsonDerivedType(typeof(DoubleShotGateSpawnData), nameof(DoubleShotGateSpawnData))]
[JsonDerivedType(typeof(DungeonKamikazeEnemySpawnData), nameof(DungeonKamikazeEnemySpawnData))]
[JsonDerivedType(typeof(DungeonSidestepEnemySpawnData), nameof(DungeonSidestepEnemySpawnData))]
[JsonDerivedType(typeof(DungeonStandingEnemySpawnData), nameof(DungeonStandingEnemySpawnData))]
[JsonDerivedType(typeof(EnemySpawnData), nameof(EnemySpawnData))]
[JsonDerivedType(typeof(FrozenKeySpawnData), nameof(FrozenKeySpawnData))]
[JsonDerivedType(typeof(GateSpawnData), nameof(GateSpawnData))]
[JsonDerivedType(typeof(LockedGateSpawnData), nameof(LockedGateSpawnData))]
[JsonDerivedType(typeof(HexOnWaySpawnData), nameof(HexOnWaySpawnData))]
[JsonDerivedType(typeof(LevelEndEnemySpawnData), nameof(LevelEndEnemySpawnData))]
[JsonDerivedType(typeof(ObstacleSpawnData), nameof(ObstacleSpawnData))]
[JsonDerivedType(typeof(TimeMachineSpawnData), nameof(TimeMachineSpawnData))]
[JsonDerivedType(typeof(WallSpawnData), nameof(WallSpawnData))]
[JsonDerivedType(typeof(XpStationSpawnData), nameof(XpStationSpawnData))]
[JsonDerivedType(typeof(ExplosiveBarrelSpawnData), nameof(ExplosiveBarrelSpawnData))]
[JsonDerivedType(typeof(HammerObstacleSpawnData), nameof(HammerObstacleSpawnData))]
[JsonDerivedType(typeof(MinefieldSpawnData), nameof(MinefieldSpawnData))]
[JsonDerivedType(typeof(RollerObstacleSpawnData), nameof(RollerObstacleSpawnData))]
[JsonDerivedType(typeof(SpikeObstacleSpawnData), nameof(SpikeObstacleSpawnData))]
[JsonDerivedType(typeof(TimeMachineGateSpawnData), nameof(TimeMachineGateSpawnData))]
public class SpawnData
{
    public string key = "";
    public Vector3 position;
    public Vector3 rotation;
    public Vector3 scale;
    public SpawnableMovementData spawnableMovementData = new();

    /// <summary>Applies a side mode's difficulty multiplier.</summary>
    public virtual void MultiplyHealth(float multiplier) { }

    /// <summary>Multiplies health, coins and gate values. Locks, which count hits, stay.</summary>
    public virtual void Rescale(float factor) => MultiplyHealth(factor);
}

/// <summary>Movement settings of a road object.</summary>
public sealed class SpawnableMovementData
{
    public bool IsHorizontalMoving;
    public bool StartFromLeft;
    public float HorizontalMinDuration = 4;
    public float HorizontalMaxDuration = 7;

    /// <summary>True if the bounds are relative to the object's position; false to use the road's edges.</summary>
    public bool IsLocalBounds;
    public Vector2 HorizontalBounds;
    public bool MoveOnHit;

    /// <summary>Offset of the move on first hit: X is sideways, Y is forward.</summary>
    public Vector2 MoveOnHitPosition;
    public float VerticalMovementSpeed;
    public bool IsEmergeFromGround;
    public float DistanceToEmerge;
}
