using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// A main-game road while its rows are laid out. Healths, locks and gate values follow the crowd that a sensible player has at that point, so
/// that a row is as demanding early in an era as late.
/// </summary>
internal sealed class EraRoad(RoadBuilder builder, Era era, int level)
{
    public const float GateX = 2.5f;
    public const float EdgeX = 3.5f; // out of reach of a crowd in the middle of the road

    private const float RowDistance = 16;
    private const float SawX = 4.1f, SawWidth = 2.4f; // leaves a way past for the largest crowd
    private const float NearX = 1.7f; // within reach from the middle, for players of the first era who don't steer yet
    private const int NearMachines = 3;
    private const int LastStage = 8;
    private const float WarriorsPerStage = 1.5f, FireRatePerStage = 0.1f, DamagePerStage = 0.15f; // what the upgrades of one run add

    private UpgradeType _gateType;

    /// <summary>-1 or 1: the side of the row's best offer. It changes from row to row, so that the player weaves.</summary>
    public int Side { get; private set; } = level % 2 == 0 ? 1 : -1;

    /// <summary>The same for the other offer.</summary>
    public int OtherSide => -Side;

    public Engine.Rng Rng => builder.Rng;

    private bool OpensTimeline => GameContent.Current.Timelines.GetActiveTimelineList().Exists(timeline => timeline.Eras[0] == era);

    /// <summary>How many runs' upgrades the savings from the era before buy.</summary>
    private int HeadStart => era.EraDifficulty.DifficultyType == EraDifficultyType.Hard ? 3 : OpensTimeline ? 0 : 1;

    /// <summary>How many runs' upgrades the player has.</summary>
    private int Stage => Math.Min(level + HeadStart, LastStage);

    /// <summary>Of the time machines so far, without those with veterans, which are an extra.</summary>
    private int MachineCount => builder.Objects.OfType<TimeMachineSpawnData>().Count(static machine => machine.HumanLevel == 0);

    /// <summary>Grows with the time machines' own upgrade.</summary>
    private float WarriorsPerMachine => MathF.Min(4.5f, 1.5f + 0.5f * Stage);

    private float Warriors => 1 + WarriorsPerStage * (Stage - 1) + MachineCount * WarriorsPerMachine;

    private float HitsPerSecond => Warriors * (1 + FireRatePerStage * Stage);

    /// <summary>Before the era's strength.</summary>
    private float DamagePerSecond => HitsPerSecond * (1 + DamagePerStage * Stage);

    /// <summary>From level 5 on, one shot kills a fresh warrior; the first era stays below that.</summary>
    private int EnemyLevel => era.Number == 1 ? 1 + level / 3 : 4 + level / 2;

    public void Add(Action<EraRoad> row)
    {
        row(this);
        Side = -Side;
        Skip(RowDistance);
    }

    public void Skip(float metres) => builder.Z += metres;

    public T Add<T>(T data, float x, float scale = 1)
        where T : SpawnData => builder.Add(data, x, scale);

    public T Pick<T>(params T[] choices) => builder.Pick(choices);

    /// <param name="level">Of the warriors inside, counted from 0.</param>
    public TimeMachineSpawnData Machine(int side, int level = 0)
    {
        float x = era.Number == 1 && MachineCount < NearMachines ? NearX : EdgeX;
        return Add(new TimeMachineSpawnData { HumanLevel = level }, side * x);
    }

    /// <summary>Pays as much as an early layer of the wall.</summary>
    public CoinStackSpawnData Coins(int side) =>
        Add(
            new CoinStackSpawnData { Amount = (int)((GameContent.Current.Balance.HexStartHealth + 0.2f * DamagePerSecond) * era.Strength) },
            side * (era.Number == 1 ? NearX : EdgeX),
            scale: 0.8f);

    /// <summary>Diamond ore, which may turn into a frozen key; coins in the first era, which has no diamonds.</summary>
    public void Loot(int side)
    {
        if (era.Number == 1)
        {
            Coins(side);
        }
        else
        {
            Add(new DiamondOreSpawnData(), side * EdgeX);
        }
    }

    /// <summary>A round value that the crowd's shots raise by less than half.</summary>
    /// <param name="size">1 for a good gate.</param>
    public float GetValue(float size) => MathF.CopySign(Round((100 + 1.5f * DamagePerSecond) * MathF.Abs(size) * era.Strength), size);

    public GateSpawnData Gate(UpgradeType type, float size, int side) =>
        Add(new GateSpawnData { UpgradeType = type, DisplayValue = GetValue(size) }, side * GateX);

    /// <summary>
    /// Each type is the better one in turn, in another order on the next road. The better gate is the narrower one: the other reaches across
    /// the middle, where a crowd runs that nobody steers.
    /// </summary>
    public (GateSpawnData Better, GateSpawnData Other) Gates(float size, float otherSize, GateSpawnData? better = null)
    {
        better ??= new();
        (better.UpgradeType, better.DisplayValue) = (_gateType, GetValue(size));
        _gateType = (UpgradeType)(((int)_gateType + 1 + level % 2) % 3);
        var other = new GateSpawnData { UpgradeType = otherSize < 0 ? UpgradeType.FireRate : _gateType, DisplayValue = GetValue(otherSize) };
        return (Add(better, Side * 2.7f, 0.95f), Add(other, OtherSide * 2.3f, 1.12f));
    }

    /// <summary>Nobody can pass on its side. The next row comes later, so that whoever looks up late still gets there.</summary>
    public void Saw(int side)
    {
        Add(new ObstacleSpawnData { IsLethal = era.Number > 1, OverrideRoadWidth = true, Width = SawWidth }, side * SawX);
        Skip(RowDistance / 2);
    }

    /// <param name="seconds">Of the crowd's fire.</param>
    public T Locked<T>(T data, float seconds)
        where T : LockableSpawnData
    {
        (data.IsLocked, data.LockHealth) = (true, CountHits(seconds));
        return data;
    }

    /// <summary>The shots that the crowd lands in this time.</summary>
    public int CountHits(float seconds) => Math.Max(3, (int)(HitsPerSecond * seconds));

    public EnemySpawnData Shooter(float x) => Add(
        new EnemySpawnData
        {
            IsRandomEnemyLevel = true,
            RandomEnemyLevelRange = new IntRange { x = EnemyLevel, y = EnemyLevel + 1 },
            EnemyHealth = GetHealth(0.3f),
            FireRate = 0.9f,
            Range = 0.7f,
            CashValue = (int)(GameContent.Current.Balance.HexStartHealth * era.Strength / 2),
        },
        x);

    public void Guard(float x) => Add(new DungeonStandingEnemySpawnData { Level = EnemyLevel, Health = GetHealth(0.8f) }, x);

    public DungeonSidestepEnemySpawnData Dancer(float x) => Add(new DungeonSidestepEnemySpawnData { Level = EnemyLevel, Health = GetHealth(0.6f) }, x);

    public void Charger(KamikazeType type, float x) =>
        Add(new DungeonKamikazeEnemySpawnData { KamikazeType = type, Level = EnemyLevel, Health = GetHealth(0.05f) }, x);

    /// <summary>The damage that the crowd deals in this time. Only the warriors in an enemy's lane hit it, so it is a fraction of a second.</summary>
    private int GetHealth(float seconds) => (int)(MathF.Max(2, DamagePerSecond * seconds) * era.Strength);

    /// <summary>To 1, 1.5, 2, 2.5, 3, 4, 5 ... 9 times a power of ten.</summary>
    private static float Round(float value)
    {
        float unit = MathF.Pow(10, MathF.Floor(MathF.Log10(value)));
        return value < 3 * unit ? MathF.Round(2 * value / unit) / 2 * unit : MathF.Round(value / unit) * unit;
    }
}
