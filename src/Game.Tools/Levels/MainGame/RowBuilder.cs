using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Places the rows of one main-game level. Health, locks and gate values follow the crowd that a sensible player has at
/// that point, so a row is equally demanding early and late in an era.
/// </summary>
/// <param name="headStart">How many runs' worth of upgrades the player buys from savings when the era begins.</param>
/// <param name="firstDamage">Per second, by the first crowd of an era before it has recruited anyone.</param>
internal sealed partial class RowBuilder(RoadBuilder road, RoadPlan plan, RoadThreat threat, int eraNumber, int level, int headStart, float firstDamage, float scale)
{
    private const float GateX = 2.5f;
    private const float EdgeX = 3.5f; // out of reach of a crowd in the middle of the road
    private const float SawX = 3.5f;
    private const float SawWidth = 2.8f;
    private const float ThreatDistance = 5; // before the row, so that the player has to choose a side early
    private const float SawScale = 1.3f; // to be seen from afar
    private const int LastStage = 8;
    private const int EarlyLevels = 3; // of an era
    private const int FirstDeadlyLevel = 4; // in the first era; until then, saws only push the crowd back
    private const float KeepSideChance = 0.3f;
    private const float CalmStart = 34, EarlyCalmStart = 60, GentleCalmStart = 90;
    private const int MaxSafeRows = 1; // in a row, for a crowd in the middle
    private const float SafeEdgeRows = 1.8f;
    private const int RowsNearWall = 4;
    private const float MaxDelay = 6; // of a row that the one before it hides
    private const int TutorialCoins = 14; // the whole level pays for the first few upgrades

    private int _recruitRows, _leftThreats, _rightThreats, _middleThreats, _safeRows;
    private bool _hasIncomeLeft, _hasIncomeRight;

    /// <summary>-1 or 1: the side of what is most worth having in the current row. Never the same for three rows, so the player weaves.</summary>
    private int _side = road.Rng.NextInt(2) * 2 - 1;

    /// <summary>How many rows in succession had their reward on the right side; negative for the left.</summary>
    private int _goodSides;

    private bool _keepsSide, _awaitsFerry, _isNearWall;

    public bool IsTutorial => eraNumber == 1 && level == 1;

    /// <summary>
    /// Whether a crowd that never leaves the middle recruits anyone. New players steer little, and later eras would kill it at once.
    /// </summary>
    private bool IsMiddleFruitful => IsGentle || eraNumber > 2;

    private bool HasDeadlySaws => eraNumber > 1 || level >= FirstDeadlyLevel;

    /// <summary>One blade takes only a part of the crowd, which a strong one hardly feels.</summary>
    private bool HasStrongCrowd => level > EarlyLevels;

    /// <summary>The first two runs of a new game.</summary>
    private bool IsGentle => eraNumber == 1 && level <= EraLevelSet.GentleLevels;

    /// <summary>Time to look around before anything can hurt the crowd: three seconds, longer for new players and if a ferry brings most of it.</summary>
    private bool IsCalm => road.Z < (IsGentle ? GentleCalmStart : HasDeadlySaws ? CalmStart : EarlyCalmStart) || _awaitsFerry;

    private int Stage => Math.Min(level + headStart, LastStage);

    private float ExpectedWarriors => 1 + 1.5f * (Stage - 1) + _recruitRows * MathF.Min(4.5f, 1.5f + 0.5f * Stage);

    /// <summary>Hero, champions and pets shoot too.</summary>
    private float ExpectedHitsPerSecond => (ExpectedWarriors + Math.Min(eraNumber / 2, 4)) * (1 + 0.1f * Stage);

    /// <summary>Per second, before the era's scale. Each run's upgrades add about half.</summary>
    private float ExpectedDamage => firstDamage * MathF.Pow(1.55f, Stage - 1) * (1 + 0.3f * _recruitRows);

    public void Add(IReadOnlyCollection<RoadRow> rows)
    {
        _awaitsFerry = rows.Contains(RoadRow.Ferry);
        foreach (var (index, row) in rows.Index())
        {
            int before = road.Objects.Count;
            _isNearWall = index >= rows.Count - RowsNearWall;
            Add(row);
            Reveal(road.Objects.Skip(before).ToList(), road.Objects.Take(before).ToList());
        }
    }

    private void Add(RoadRow row)
    {
        ChooseSide(row);
        _safeRows = ThreatensMiddle(row) ? 0 : _safeRows + 1;
        if (!IsTutorial && !IsCalm && !HasThreat(row) && CanFollowThreat(row))
        {
            AddThreat(row);
        }

        BuilderOf(row)();
        road.Z += plan.RowDistance;
    }

    private void ChooseSide(RoadRow row)
    {
        _keepsSide = !_keepsSide && road.Rng.NextFloat() < KeepSideChance;
        bool hasGoodSide = HasGoodSide(row);
        if (hasGoodSide && Math.Abs(_goodSides) == RoadSides.MaxStreak)
        {
            _keepsSide = _goodSides * _side < 0;
        }

        _side = _keepsSide ? _side : -_side;
        if (hasGoodSide)
        {
            CountGoodSide();
        }
    }

    private void AddThreat(RoadRow row)
    {
        bool isMiddleDue = !NeedsFreeMiddle(row) && (_safeRows > MaxSafeRows + road.Rng.NextInt(2) || road.Rng.NextFloat() < plan.ThreatShare);
        if (!_keepsSide || IsEdgeSafe(-_side))
        {
            AddEdgeThreat(HasTwoGates(row) || row == RoadRow.RecruitOrGate, reachesMiddle: isMiddleDue && eraNumber > 1 && !HasTwoGates(row));
        }
        else if (isMiddleDue)
        {
            AddMiddleThreat();
        }
    }

    private bool IsEdgeSafe(int side)
    {
        var last = road.Objects.LastOrDefault(record => RoadSides.Hurts(record, side * RoadWorth.OuterLaneX));
        return road.Z - (last?.position.Z ?? CalmStart) > SafeEdgeRows * plan.RowDistance;
    }

    /// <summary>Puts a row further back until the player sees its dangers in time.</summary>
    private void Reveal(List<SpawnData> row, List<SpawnData> earlier)
    {
        for (int delay = 0; delay < MaxDelay && RoadSight.FindHidden(row, earlier).Any(); delay++)
        {
            row.ForEach(static record => record.position.Z++);
            road.Z++;
        }
    }

    private static bool ThreatensMiddle(RoadRow row) => row is RoadRow.Phalanx or RoadRow.Dancers or RoadRow.Patrol or RoadRow.Ambush or RoadRow.Bumper
        or RoadRow.Slalom or RoadRow.GuardedGate or RoadRow.DoubleShot or RoadRow.LastStand;

    /// <summary>A second one before it would close the road.</summary>
    private static bool HasThreat(RoadRow row) => ThreatensMiddle(row)
        || row is RoadRow.Shooters or RoadRow.Stampede or RoadRow.Bombers or RoadRow.GuardedVeterans or RoadRow.RecruitBesideSaw;

    private bool NeedsFreeMiddle(RoadRow row) => row is RoadRow.Recruit && IsMiddleFruitful;

    /// <summary>The others offer coins at most, or the same on both sides.</summary>
    private static bool HasGoodSide(RoadRow row) => row is not (RoadRow.DriftingRecruit or RoadRow.Gamble or RoadRow.SlidingGate or RoadRow.Shooters
        or RoadRow.Patrol or RoadRow.Ambush or RoadRow.Phalanx or RoadRow.Dancers or RoadRow.Stampede or RoadRow.Bombers or RoadRow.Slalom or RoadRow.Bumper
        or RoadRow.LastStand or RoadRow.Pillars);

    private void CountGoodSide() => _goodSides = _goodSides * _side > 0 ? _goodSides + _side : _side;

    private static bool HasTwoGates(RoadRow row) => row is RoadRow.TwoGoods or RoadRow.PlankedGain or RoadRow.Barricade or RoadRow.Shed or RoadRow.Gamble
        or RoadRow.RetreatingGates or RoadRow.RisingGates;

    private static bool CanFollowThreat(RoadRow row) =>
        row is not (RoadRow.DriftingRecruit or RoadRow.Fork or RoadRow.SlidingGate or RoadRow.Ferry or RoadRow.Belts);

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
        RoadRow.PlankedGain => PlankedGain,
        RoadRow.Barricade => Barricade,
        RoadRow.Shed => Shed,
        RoadRow.GuardedGate => GuardedGate,
        RoadRow.Ransom => Ransom,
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
        RoadRow.LastStand => LastStand,
        RoadRow.XpOrLoot => XpOrLoot,
        RoadRow.Vault => Vault,
        RoadRow.Pillars => Pillars,
        _ => throw new ArgumentOutOfRangeException(nameof(row), row, null),
    };

    /// <summary>The hits that the crowd lands in this time.</summary>
    private int Hits(float seconds) => Math.Max(3, (int)(ExpectedHitsPerSecond * seconds));

    /// <summary>The damage that the crowd deals in this time.</summary>
    private int Damage(float seconds) => Math.Max(1, (int)(ExpectedDamage * seconds * scale));

    private T Locked<T>(T data, float seconds)
        where T : LockableSpawnData
    {
        data.IsLocked = true;
        data.IsRandomLockHealth = true;
        data.RandomLockHealthRange = new IntRange { x = Hits(seconds * 0.8f), y = Hits(seconds * 1.2f) };
        return data;
    }

    private void Coins(float x, float share = 1) =>
        road.Add(new CoinStackSpawnData { Amount = IsTutorial ? TutorialCoins : (int)((4 + Math.Min(level, 4)) * scale * share) }, x, scale: 0.8f);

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

    private void Saw(int side, float x = SawX, float width = SawWidth, float scale = SawScale) =>
        road.Add(new ObstacleSpawnData { IsLethal = HasDeadlySaws, OverrideRoadWidth = true, Width = width }, side * x, scale);

    /// <summary>Income at most once on each side of the road, or a crowd that never changes sides would get rich by accident.</summary>
    private UpgradeType MinorUpgrade(int side)
    {
        ref bool hasIncome = ref side < 0 ? ref _hasIncomeLeft : ref _hasIncomeRight;
        if (hasIncome || road.Rng.NextFloat() < 0.4f)
        {
            return UpgradeType.Range;
        }

        hasIncome = true;
        return UpgradeType.Income;
    }

    /// <summary>More warriors in every later time machine, or loot now.</summary>
    private void XpOrLoot()
    {
        road.Add(new XpStationSpawnData(), _side * (IsTutorial ? 0.8f : EdgeX), scale: 0.55f);
        Loot(-_side * EdgeX);
    }

    /// <summary>A chained key costs all the crowd's fire; the coins are free.</summary>
    private void Vault()
    {
        road.Add(Locked(new FrozenKeySpawnData { _keyType = level % 4 == 0 ? KeyType.Rare : KeyType.Common }, 0.3f), _side * EdgeX);
        Coins(-_side * EdgeX);
    }

    /// <summary>The taller pillar carries the loot.</summary>
    private void Pillars()
    {
        road.Add(new HexOnWaySpawnData { Health = Math.Min(20, Hits(0.6f)), ShouldCarryOtherSpawnables = true }, _side * GateX);
        Coins(_side * GateX);
        road.Add(new HexOnWaySpawnData { Health = Math.Min(8, Hits(0.2f)), ShouldCarryOtherSpawnables = true }, -_side * GateX);
        Coins(-_side * GateX, share: 0.5f);
    }
}
