using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>An inclusive integer range in a level file.</summary>
public struct IntRange
{
    public int x;
    public int y;

    public readonly int GetRandom() => x + Rng.Shared.NextInt(Math.Max(1, y - x + 1));
}

/// <summary>Spawn data of a road object that can be locked.</summary>
public abstract class LockableSpawnData : SpawnData
{
    public bool IsLocked;
    public bool IsRandomLockHealth;
    public int LockHealth;
    public IntRange RandomLockHealthRange;

    /// <summary>The number of hits needed to break the lock.</summary>
    public int RollLockHealth() => IsRandomLockHealth ? RandomLockHealthRange.GetRandom() : LockHealth;
}

public sealed class CashStackSpawnData : SpawnData
{
    public float value;
}

public sealed class CoinStackSpawnData : SpawnData
{
    public long Amount = 10; // billions in late eras
}

public sealed class CollectCrowdGateSpawnData : SpawnData;

public enum ConveyorType
{
    Forward = 0,
    Backward = 1,
}

public sealed class ConveyorSpawnData : SpawnData
{
    public ConveyorType ConveyorType;
}

public sealed class DiamondOreSpawnData : LockableSpawnData;

public sealed class DoubleShotGateSpawnData : SpawnData;

public sealed class EnemySpawnData : SpawnData
{
    public bool IsRandomEnemyLevel;
    public int EnemyLevel;
    public IntRange RandomEnemyLevelRange;
    public int EnemyHealth = 10;
    public bool IsRandomEraOffset;

    /// <summary>The enemy's era, relative to the current one.</summary>
    public int EraOffset;
    public IntRange RandomEraOffsetRange;
    public float FireRate = 1;
    public float Range = 1;
    public int CashValue = 10;

    public override void MultiplyHealth(float multiplier) => EnemyHealth = (int)MathF.Round(multiplier * EnemyHealth);
}

/// <summary>Spawn data of an enemy that attacks on contact.</summary>
public abstract class ContactEnemySpawnData : SpawnData
{
    public int Level = 1;
    public float Health = 10;

    public override void MultiplyHealth(float multiplier) => Health *= multiplier;
}

public sealed class DungeonStandingEnemySpawnData : ContactEnemySpawnData;

public sealed class DungeonSidestepEnemySpawnData : ContactEnemySpawnData;

public enum KamikazeType
{
    Runner = 0,
    Bomber = 1,
}

public sealed class DungeonKamikazeEnemySpawnData : ContactEnemySpawnData
{
    public KamikazeType KamikazeType;
}

public enum KeyType
{
    Common = 0,
    Rare = 1,
}

public sealed class FrozenKeySpawnData : LockableSpawnData
{
    public KeyType _keyType;
}

public enum LockedGateType
{
    Brick = 0,
    Wood = 1,
}

public class GateSpawnData : LockableSpawnData
{
    public bool IsRandomValue;
    public float DisplayValue;

    /// <summary>X is the minimum, Y the maximum.</summary>
    public Vector2 RandomValueRange;
    public UpgradeType UpgradeType;
    public LockedGateType LockedGateType;

    public float RollValue() => IsRandomValue ? Rng.Shared.Range(RandomValueRange.X, RandomValueRange.Y) : DisplayValue;
}

/// <summary>Spawn data of a gate behind a wall, which these two fields describe. The inherited lock is that of a gate without one.</summary>
public sealed class LockedGateSpawnData : GateSpawnData
{
    public LockedGateType lockedGateType;
    public int MaxHealth;
}

public sealed class HexOnWaySpawnData : SpawnData
{
    public int Health;
}

public enum LevelEndEnemyType
{
    Standard = 0,
    Bomber = 1,
    Boss = 2,
}

public sealed class LevelEndEnemySpawnData : SpawnData
{
    public LevelEndEnemyType LevelEndEnemyType;
    public bool IsRandomEnemyLevel;
    public int EnemyLevel;
    public IntRange RandomEnemyLevelRange;
    public int EnemyHealth = 10;
}

public sealed class ObstacleSpawnData : SpawnData
{
    /// <summary>The number of player contacts needed to break the obstacle.</summary>
    public int Health = 1;
    public bool OverrideRoadWidth;
    public float Width = 5;
    public bool IsLethal;
}

public sealed class TimeMachineSpawnData : LockableSpawnData
{
    /// <summary>Zero-based level of the warriors inside.</summary>
    public int HumanLevel;
}

public sealed class WallSpawnData : SpawnData
{
    public float Length = 10;
    public float Thickness = 1;
}

public sealed class XpStationSpawnData : LockableSpawnData;
