using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Places the rows of one main-game level. Health, locks and gate values follow the crowd that a sensible player has at
/// that point, so a row is equally demanding early and late in an era.
/// </summary>
/// <param name="headStart">How many runs' worth of upgrades the player buys from savings when the era begins.</param>
internal sealed partial class RowBuilder(RoadBuilder road, int eraNumber, int level, int headStart, float scale)
{
    private const float RowDistance = 13;
    private const float GateX = 2.5f;
    private const float EdgeX = 3.3f; // out of reach of a small crowd in the middle of the road
    private const float SawX = 4.2f;
    private const float SawWidth = 2.4f; // leaves room for a crowd of 40 on the other side
    private const float SawScale = 1.1f; // to be seen from afar
    private const int LastStage = 8;
    private const int FirstDeadlyEra = 2; // until then, saws only push the crowd back
    private const float KeepSideChance = 0.25f;

    private int _recruitRows;

    /// <summary>-1 or 1: the side of the current row's main reward. Mostly alternates, so the player weaves.</summary>
    private int _side = road.Rng.NextInt(2) * 2 - 1;

    public bool IsTutorial => eraNumber == 1 && level == 1;

    private int Stage => Math.Min(level + headStart, LastStage);

    private float ExpectedWarriors => 1 + 1.5f * (Stage - 1) + _recruitRows * MathF.Min(4.5f, 1.5f + 0.5f * Stage);

    private float ExpectedHitsPerSecond => ExpectedWarriors * (1 + 0.1f * Stage);

    /// <summary>Per second, before the era's scale.</summary>
    private float ExpectedDamage => ExpectedHitsPerSecond * (1 + 0.15f * Stage);

    public void Add(RoadRow row)
    {
        _side = road.Rng.NextFloat() < KeepSideChance ? _side : -_side;
        BuilderOf(row)();
        road.Z += RowDistance;
    }


    private Action BuilderOf(RoadRow row) => row switch
    {
        RoadRow.Recruit => Recruit,
        RoadRow.RecruitOrCoins => RecruitOrCoins,
        RoadRow.RecruitOrLoot => RecruitOrLoot,
        RoadRow.RecruitOrGate => RecruitOrGate,
        RoadRow.GuardedVeterans => GuardedVeterans,
        RoadRow.ChainedVeterans => ChainedVeterans,
        RoadRow.RecruitBesideSaw => RecruitBesideSaw,
        RoadRow.DriftingRecruit => DriftingRecruit,
        RoadRow.DodgingRecruit => DodgingRecruit,
        RoadRow.RisingRecruit => RisingRecruit,
        RoadRow.RecruitOnPedestal => RecruitOnPedestal,
        RoadRow.Fork => Fork,
        RoadRow.Ferry => Ferry,
        RoadRow.TwoGoods => TwoGoods,
        RoadRow.Bargain => Bargain,
        RoadRow.Trap => Trap,
        RoadRow.Barricade => Barricade,
        RoadRow.Gamble => Gamble,
        RoadRow.SlidingGate => SlidingGate,
        RoadRow.RetreatingGates => RetreatingGates,
        RoadRow.RisingGates => RisingGates,
        RoadRow.Belts => Belts,
        RoadRow.DoubleShot => DoubleShot,
        RoadRow.Shooters => Shooters,
        RoadRow.Patrol => Patrol,
        RoadRow.Ambush => Ambush,
        RoadRow.Phalanx => Phalanx,
        RoadRow.Dancers => Dancers,
        RoadRow.Stampede => Stampede,
        RoadRow.Bombers => Bombers,
        RoadRow.Slalom => Slalom,
        RoadRow.Bumper => Bumper,
        RoadRow.XpOrLoot => XpOrLoot,
        RoadRow.Vault => Vault,
        RoadRow.Pillars => Pillars,
        _ => throw new ArgumentOutOfRangeException(nameof(row), row, null),
    };

    /// <summary>The hits that the crowd lands in this time.</summary>
    private int Hits(float seconds) => Math.Max(3, (int)(ExpectedHitsPerSecond * seconds));

    /// <summary>The damage that the crowd deals in this time.</summary>
    private int Damage(float seconds) => (int)(MathF.Max(2, MathF.Round(ExpectedDamage * seconds)) * scale);

    private T Locked<T>(T data, float seconds)
        where T : LockableSpawnData
    {
        data.IsLocked = true;
        data.IsRandomLockHealth = true;
        data.RandomLockHealthRange = new IntRange { x = Hits(seconds * 0.8f), y = Hits(seconds * 1.2f) };
        return data;
    }


    private void Coins(float x) => road.Add(new CoinStackSpawnData { Amount = (int)((8 + 2 * Math.Min(level, 4)) * scale) }, x, scale: 0.8f);

    /// <summary>Diamond ore, which may turn into a frozen key; coins in the first era, which has no diamonds.</summary>
    private void Loot(float x)
    {
        if (eraNumber == 1)
        {
            Coins(x);
        }
        else
        {
            road.Add(new DiamondOreSpawnData(), x);
        }
    }


    private void Saw(int side) =>
        road.Add(new ObstacleSpawnData { IsLethal = eraNumber >= FirstDeadlyEra, OverrideRoadWidth = true, Width = SawWidth }, side * SawX, SawScale);

    private UpgradeType MinorUpgrade() => road.Pick([UpgradeType.Range, UpgradeType.Income]);

    /// <summary>More warriors in every later time machine, or loot now.</summary>
    private void XpOrLoot()
    {
        road.Add(new XpStationSpawnData(), _side * (IsTutorial ? 0.8f : 2.8f), scale: 0.55f);
        Loot(-_side * EdgeX);
    }

    /// <summary>A chained key costs all the crowd's fire; the coins are free.</summary>
    private void Vault()
    {
        road.Add(Locked(new FrozenKeySpawnData { _keyType = level % 4 == 0 ? KeyType.Rare : KeyType.Common }, 0.3f), _side * GateX);
        Coins(-_side * EdgeX);
    }

    /// <summary>The taller pillar carries the loot.</summary>
    private void Pillars()
    {
        road.Add(new HexOnWaySpawnData { Health = Math.Min(20, Hits(0.6f)), ShouldCarryOtherSpawnables = true }, _side * GateX);
        Coins(_side * GateX);
        road.Add(new HexOnWaySpawnData { Health = Math.Min(8, Hits(0.2f)), ShouldCarryOtherSpawnables = true }, -_side * GateX);
        road.Add(new CashStackSpawnData(), -_side * GateX);
    }
}
