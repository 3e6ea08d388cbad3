using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Places the rows of one main-game level.</summary>
/// <param name="crowd">Health, locks and gate values follow it.</param>
internal sealed partial class RowBuilder(RoadBuilder road, RoadPlan plan, RoadThreat threat, int eraNumber, int level, ExpectedCrowd crowd)
{
    public const int EarlyLevels = 3; // of an era

    private const float GateX = 2.5f;
    private const float EdgeX = 3.5f; // out of reach of a crowd in the middle of the road
    private const float SawX = 3.5f;
    private const float SawWidth = 2.8f;
    private const float ThreatDistance = 5; // before the row, so that the player has to choose a side early
    private const float CoinsBehindSaw = 2;
    private const float CoinsBehindLastRow = 6;
    private const float SawScale = 1.3f; // to be seen from afar
    private const int FirstDeadlyLevel = 4; // in the first era
    private const float KeepSideChance = 0.3f;
    private const float CalmStart = 34, EarlyCalmStart = 60, GentleCalmStart = 90, WelcomeCalmStart = 110;
    private const int MaxSafeRows = 1; // in a row, for a crowd in the middle
    private const float SafeEdgeRows = 1.8f;
    private const float MaxDelay = 6; // of a row that the one before it hides
    private const float MaxLastIncome = 11;
    private const int TutorialCoins = 34; // the whole level pays for the first few upgrades

    private int _leftThreats, _rightThreats, _middleThreats, _safeRows;
    private bool _hasIncomeLeft, _hasIncomeRight;

    /// <summary>-1 or 1: the side of what is most worth having in the current row. Never the same for three rows, so the player weaves.</summary>
    private int _side = road.Rng.NextInt(2) * 2 - 1;

    /// <summary>How many rows in succession had their reward on the right side; negative for the left.</summary>
    private int _goodSides;

    private bool _keepsSide, _awaitsFerry, _isInSecondHalf, _isThreatened;

    public bool IsTutorial => eraNumber == 1 && level == 1;

    /// <summary>
    /// Whether a crowd that never leaves the middle recruits anyone. New players steer little, and later eras would kill it at once.
    /// </summary>
    private bool IsMiddleFruitful => IsGentle || eraNumber > 2;

    /// <summary>False while a new player learns: saws only push the crowd back, and enemies stand alone.</summary>
    private bool IsDeadly => eraNumber > 1 || level >= FirstDeadlyLevel;

    /// <summary>More enemies may charge at such a crowd.</summary>
    private bool HasStrongCrowd => level > EarlyLevels;

    /// <summary>The first two runs of a new game.</summary>
    private bool IsGentle => eraNumber == 1 && level <= EraLevelSet.GentleLevels;

    /// <summary>Time to look around before anything can hurt the crowd: three seconds, longer for new players and if a ferry brings most of it.</summary>
    private bool IsCalm => _awaitsFerry
        || road.Z < (plan.IsWelcome ? WelcomeCalmStart : IsGentle ? GentleCalmStart : IsDeadly ? CalmStart : EarlyCalmStart);

    public void Add(IReadOnlyCollection<RoadRow> rows)
    {
        _awaitsFerry = rows.Contains(RoadRow.Ferry);
        foreach (var (index, row) in rows.Index())
        {
            int before = road.Objects.Count;
            _isInSecondHalf = index >= rows.Count / 2;
            Add(row);
            Reveal(road.Objects.Skip(before).ToList(), road.Objects.Take(before).ToList());
        }

        if (eraNumber > 1 && !plan.LeadsToWave)
        {
            EndWithCoinsInTheMiddle();
        }

        PutCoinsBehindSaws(road.Objects);
        PutIncomeLast();
        if (!IsTutorial && !plan.LeadsToWave)
        {
            new PairVariety(road.Objects).Apply();
            new GateClarity(road.Objects).Apply();
        }
    }

    /// <summary>
    /// Coins between the road's edge and a saw in its middle are bait: whoever takes them can't get past the saw. Behind it, they wait for
    /// those who have passed it on the other side.
    /// </summary>
    internal static void PutCoinsBehindSaws(IReadOnlyList<SpawnData> road)
    {
        foreach (var saw in road.OfType<ObstacleSpawnData>())
        {
            foreach (var coins in road.OfType<CoinStackSpawnData>().Where(coins => IsBait(coins, saw)))
            {
                coins.position.Z = saw.position.Z + CoinsBehindSaw;
            }
        }
    }

    /// <summary>
    /// Whoever only runs after coins comes to the wall in the middle, where its weakest lane never is. Coins at an edge would lead to that lane
    /// by luck.
    /// </summary>
    private void EndWithCoinsInTheMiddle()
    {
        var last = road.Objects.MaxBy(static record => record.position.Z)!;
        if (last is CoinStackSpawnData)
        {
            last.position.X = 0;
            return;
        }

        float end = road.Z;
        road.Z = last.position.Z + CoinsBehindLastRow;
        Coins(0);
        road.Z = end;
    }

    private static bool IsBait(CoinStackSpawnData coins, ObstacleSpawnData saw) =>
        coins.position.X * saw.position.X > saw.position.X * saw.position.X && saw.position.Z - coins.position.Z is >= 0 and < ThreatDistance;

    private void Add(RoadRow row)
    {
        var (build, traits) = Describe(row);
        ChooseSide(hasGoodSide: !traits.HasFlag(RowTraits.NoBetterSide));
        _safeRows = traits.HasFlag(RowTraits.HurtsMiddle) ? 0 : _safeRows + 1;
        _isThreatened = !IsTutorial && !IsCalm && !traits.HasFlag(RowTraits.NeedsClearApproach) && !(plan.IsWelcome && _isThreatened);
        if (_isThreatened)
        {
            AddThreat(row, hasTwoGates: traits.HasFlag(RowTraits.TwoGates));
        }

        build();
        road.Z += plan.RowDistance;
    }

    private void ChooseSide(bool hasGoodSide)
    {
        _keepsSide = !_keepsSide && road.Rng.NextFloat() < KeepSideChance;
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

    private void AddThreat(RoadRow row, bool hasTwoGates)
    {
        bool isMiddleDue = !NeedsFreeMiddle(row) && (_safeRows > MaxSafeRows + road.Rng.NextInt(2) || road.Rng.NextFloat() < plan.ThreatShare);
        if (!_keepsSide || IsEdgeSafe(-_side))
        {
            AddEdgeThreat(
                leavesChoice: hasTwoGates || row is RoadRow.RecruitOrGate or RoadRow.ChainedVeterans,
                reachesMiddle: isMiddleDue && eraNumber > 1 && !hasTwoGates,
                hasRedGate: row == RoadRow.Ransom);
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

    private bool NeedsFreeMiddle(RoadRow row) => row is RoadRow.Recruit && IsMiddleFruitful;

    private void CountGoodSide() => _goodSides = _goodSides * _side > 0 ? _goodSides + _side : _side;

    private (Action Build, RowTraits Traits) Describe(RoadRow row) => row switch
    {
        RoadRow.Recruit => (Recruit, RowTraits.None),
        RoadRow.RecruitOrCoins => (RecruitOrCoins, RowTraits.None),
        RoadRow.RecruitOrLoot => (RecruitOrLoot, RowTraits.None),
        RoadRow.RecruitOrGate => (RecruitOrGate, RowTraits.None),
        RoadRow.GuardedVeterans => (GuardedVeterans, RowTraits.NeedsClearApproach),
        RoadRow.ChainedVeterans => (ChainedVeterans, RowTraits.None),
        RoadRow.RecruitBesideSaw => (RecruitBesideSaw, RowTraits.NeedsClearApproach),
        RoadRow.DriftingRecruit => (DriftingRecruit, RowTraits.NeedsClearApproach | RowTraits.NoBetterSide),
        RoadRow.DodgingRecruit => (DodgingRecruit, RowTraits.None),
        RoadRow.RisingRecruit => (RisingRecruit, RowTraits.None),
        RoadRow.RecruitOnPedestal => (RecruitOnPedestal, RowTraits.None),
        RoadRow.Fork => (Fork, RowTraits.NeedsClearApproach),
        RoadRow.Ferry => (Ferry, RowTraits.NeedsClearApproach),
        RoadRow.TwoGoods => (TwoGoods, RowTraits.TwoGates),
        RoadRow.Bargain => (Bargain, RowTraits.None),
        RoadRow.PlankedGain => (PlankedGain, RowTraits.TwoGates),
        RoadRow.Barricade => (Barricade, RowTraits.TwoGates),
        RoadRow.Shed => (Shed, RowTraits.TwoGates),
        RoadRow.GuardedGate => (GuardedGate, RowTraits.HurtsMiddle),
        RoadRow.Ransom => (Ransom, RowTraits.None),
        RoadRow.Gamble => (Gamble, RowTraits.TwoGates | RowTraits.NoBetterSide),
        RoadRow.SlidingGate => (SlidingGate, RowTraits.NeedsClearApproach | RowTraits.NoBetterSide),
        RoadRow.RetreatingGates => (RetreatingGates, RowTraits.TwoGates),
        RoadRow.RisingGates => (RisingGates, RowTraits.TwoGates),
        RoadRow.Belts => (Belts, RowTraits.NeedsClearApproach),
        RoadRow.DoubleShot => (DoubleShot, RowTraits.HurtsMiddle),
        RoadRow.Shooters => (Shooters, RowTraits.NeedsClearApproach | RowTraits.NoBetterSide),
        RoadRow.Patrol => (Patrol, RowTraits.HurtsMiddle | RowTraits.NoBetterSide),
        RoadRow.Ambush => (Ambush, RowTraits.HurtsMiddle | RowTraits.NoBetterSide),
        RoadRow.Phalanx => (Phalanx, RowTraits.HurtsMiddle | RowTraits.NoBetterSide),
        RoadRow.Dancers => (Dancers, RowTraits.HurtsMiddle | RowTraits.NoBetterSide),
        RoadRow.Stampede => (Stampede, RowTraits.NeedsClearApproach | RowTraits.NoBetterSide),
        RoadRow.Bombers => (Bombers, RowTraits.NeedsClearApproach | RowTraits.NoBetterSide),
        RoadRow.Slalom => (Slalom, RowTraits.HurtsMiddle | RowTraits.NoBetterSide),
        RoadRow.Bumper => (Bumper, RowTraits.HurtsMiddle | RowTraits.NoBetterSide),
        RoadRow.LastStand => (LastStand, RowTraits.HurtsMiddle | RowTraits.NoBetterSide),
        RoadRow.XpOrLoot => (XpOrLoot, RowTraits.None),
        RoadRow.Vault => (Vault, RowTraits.None),
        RoadRow.Pillars => (Pillars, RowTraits.NoBetterSide),
        _ => throw new ArgumentOutOfRangeException(nameof(row), row, null),
    };

    private T Locked<T>(T data, float seconds)
        where T : LockableSpawnData
    {
        data.IsLocked = true;
        data.IsRandomLockHealth = true;
        data.RandomLockHealthRange = new IntRange { x = crowd.Hits(seconds * 0.8f), y = crowd.Hits(seconds * 1.2f) };
        return data;
    }

    private void Coins(float x, float share = 1) =>
        road.Add(new CoinStackSpawnData { Amount = IsTutorial ? TutorialCoins : (int)((4 + Math.Min(level, 4)) * crowd.Scale * share) }, x, scale: 0.8f);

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
        road.Add(new ObstacleSpawnData { IsLethal = IsDeadly, OverrideRoadWidth = true, Width = width }, side * x, scale);

    /// <summary>
    /// What rivals a faster crowd: range while there are time machines to come, which grow under fire, and income once more strength comes too
    /// late for them, if the road leads to a wall. Income at most once on each side, or a crowd that never changes sides would get rich by accident.
    /// </summary>
    private UpgradeType Rival(int side)
    {
        ref bool hasIncome = ref side < 0 ? ref _hasIncomeLeft : ref _hasIncomeRight;
        if (hasIncome || !_isInSecondHalf || plan.LeadsToWave)
        {
            return UpgradeType.Range;
        }

        hasIncome = true;
        return UpgradeType.Income;
    }

    /// <summary>
    /// Behind the last time machine, more range changes little. There the choice is to get further or to earn more; a little more is enough,
    /// because strength that comes so late isn't worth much either.
    /// </summary>
    private void PutIncomeLast()
    {
        float lastMachine = road.Objects.OfType<TimeMachineSpawnData>().Max(static machine => machine.position.Z);
        var gates = road.Objects.OfType<GateSpawnData>().Where(static gate => gate.DisplayValue > 0).ToList();
        foreach (var gate in gates.Where(gate => gate.UpgradeType == UpgradeType.Range && gate.position.Z > lastMachine && !plan.LeadsToWave))
        {
            var rivals = gates.FindAll(other => other.UpgradeType == UpgradeType.Income && other.position.X * gate.position.X > 0);
            if (rivals.TrueForAll(other => other.position.Z < lastMachine))
            {
                rivals.ForEach(static other => other.UpgradeType = UpgradeType.Range);
                gate.UpgradeType = UpgradeType.Income;
            }
        }

        foreach (var gate in gates.Where(gate => gate.UpgradeType == UpgradeType.Income && gate.position.Z > lastMachine))
        {
            gate.DisplayValue = MathF.Min(MaxLastIncome, gate.DisplayValue);
        }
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
        road.Add(new HexOnWaySpawnData { Health = Math.Min(20, crowd.Hits(0.6f)), ShouldCarryOtherSpawnables = true }, _side * GateX);
        Coins(_side * GateX);
        road.Add(new HexOnWaySpawnData { Health = Math.Min(8, crowd.Hits(0.2f)), ShouldCarryOtherSpawnables = true }, -_side * GateX);
        Coins(-_side * GateX, share: 0.5f);
    }
}
