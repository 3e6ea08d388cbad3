using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// A main-game road while its rows are laid out. Healths, locks and gate values follow the <see cref="ExpectedCrowd"/>, so that a row is as
/// demanding early in an era as late.
/// </summary>
internal sealed class EraRoad(Era era, int level) : RoadBuilder
{
    public const float GateX = 2.5f;
    public const float EdgeX = 3.9f; // out of reach of a crowd in the middle of the road

    private const float RowDistance = 16;
    private const float SawX = 4.1f, SawWidth = 2.4f; // leaves a way past for the largest crowd
    private const float NearX = 1.7f; // within reach from the middle, for players of the first era who don't steer yet
    private const int NearMachines = 2;
    private const int MaxPedestalHits = 40; // a second
    private const int FirstGateValue = 100;

    private readonly Rng _rng = new(era.Number * 1000 + level);
    private readonly UpgradeType[] _gateTypes =
        level % 2 == 0 ? [UpgradeType.FireRate, UpgradeType.Range, UpgradeType.Income] : [UpgradeType.Range, UpgradeType.FireRate, UpgradeType.Income];

    private int _gatePairs;

    /// <summary>In the rows before this one, without those with veterans, which are an extra.</summary>
    private int _machines;

    /// <summary>-1 or 1: the side of the row's best offer. It changes from row to row, so that the player weaves.</summary>
    public int Side { get; private set; } = level % 2 == 0 ? 1 : -1;

    /// <summary>The same for the other offer.</summary>
    public int OtherSide => -Side;

    /// <summary>Its players don't steer yet.</summary>
    private bool IsFirstEra => era.Number == 1;

    private static BalanceTable Balance => GameContent.Current.Balance;

    private ExpectedCrowd Crowd => new(era, level, _machines);

    /// <summary>From level 5 on, one shot kills a fresh warrior; the first era stays below that.</summary>
    private int EnemyLevel => IsFirstEra ? 1 + level / 3 : 4 + level / 2;

    /// <summary>Rows of several lines move <see cref="RoadBuilder.Z"/> themselves. The next row keeps its distance from where they leave it.</summary>
    public void AddRow(Action<EraRoad> row)
    {
        row(this);
        Z += RowDistance;
        Side = -Side;
        _machines = Objects.OfType<TimeMachineSpawnData>().Count(static machine => machine.HumanLevel == 0);
    }

    public T Pick<T>(params T[] choices) => choices[_rng.NextInt(choices.Length)];

    public TimeMachineSpawnData Machine(int side, int humanLevel = 0) =>
        Add(new TimeMachineSpawnData { HumanLevel = humanLevel }, side * (IsFirstEra && _machines < NearMachines ? NearX : EdgeX));

    /// <param name="size">1 pays as much as an early layer of the wall.</param>
    public CoinStackSpawnData Coins(int side, int size = 1) =>
        Add(
            new CoinStackSpawnData { Amount = (long)(size * (Balance.HexStartHealth + 0.2f * Crowd.DamagePerSecond) * era.Strength) },
            side * (IsFirstEra ? NearX : EdgeX),
            scale: 0.75f * MathF.Cbrt(size));

    /// <summary>Diamond ore, which may turn into a frozen key.</summary>
    public void Loot(int side) => Add(new DiamondOreSpawnData(), side * EdgeX);

    /// <summary>A round value that the crowd's shots raise by less than half.</summary>
    /// <param name="size">1 gives a third of a shot a second to a lone warrior, and more to a larger crowd.</param>
    public float GetValue(float size)
    {
        float good = (FirstGateValue + 1.5f * Crowd.DamagePerSecond) * era.Strength;
        return MathF.CopySign(Round(good * MathF.Abs(size)), size);
    }

    public GateSpawnData Gate(UpgradeType type, float size, int side, float x = GateX, float scale = 1) =>
        Add(new GateSpawnData { key = nameof(StandardGate), UpgradeType = type, DisplayValue = GetValue(size) }, side * x, scale);

    /// <summary>
    /// Each type is the better one in turn, in another order on the next road. The better gate is the narrower one: the other reaches across
    /// the middle, where a crowd runs that nobody steers.
    /// </summary>
    /// <param name="better">A special gate, which gets its type and value here.</param>
    public (GateSpawnData Better, GateSpawnData Other) Gates(float size = 1.3f, float otherSize = 0.3f, GateSpawnData? better = null)
    {
        better ??= new GateSpawnData { key = nameof(StandardGate) };
        (better.UpgradeType, better.DisplayValue) = (_gateTypes[_gatePairs % 3], GetValue(size));
        _gatePairs++;
        var otherType = otherSize < 0 ? UpgradeType.FireRate : _gateTypes[_gatePairs % 3]; // a red gate slows the crowd's fire
        return (Add(better, Side * 2.7f, 0.95f), Gate(otherType, otherSize, OtherSide, 2.3f, 1.12f));
    }

    /// <summary>Nobody can pass on its side. Leave 8 m more behind it, so that whoever looks up late still gets to the next row.</summary>
    public void Saw(int side) => Add(new ObstacleSpawnData { IsLethal = true, OverrideRoadWidth = true, Width = SawWidth }, side * SawX);

    /// <param name="seconds">Of the crowd's fire.</param>
    public void Lock(LockableSpawnData data, float seconds) => (data.IsLocked, data.LockHealth) = (true, CountHits(seconds));

    /// <summary>Puts an object out of reach until its pedestal is shot away.</summary>
    /// <param name="seconds">Of the crowd's fire.</param>
    public void PutOnPedestal(SpawnData data, float seconds)
    {
        int health = Math.Min((int)(MaxPedestalHits * seconds), CountHits(seconds));
        Add(new HexOnWaySpawnData { Health = health }, x: 0).position = data.position;
    }

    /// <summary>The shots that the crowd lands in this time.</summary>
    public int CountHits(float seconds) => Math.Max(3, (int)(Crowd.HitsPerSecond * seconds));

    public EnemySpawnData Shooter(float x) => Add(
        new EnemySpawnData
        {
            IsRandomEnemyLevel = true,
            RandomEnemyLevelRange = new IntRange { x = EnemyLevel, y = EnemyLevel + 1 },
            EnemyHealth = GetHealth(0.3f),
            FireRate = 0.9f,
            Range = 0.6f,
            CashValue = (int)(Balance.HexStartHealth * era.Strength / 2),
        },
        x);

    public void Guard(float x) => AddEnemy(nameof(StandingEnemy), new DungeonStandingEnemySpawnData(), x, seconds: 0.8f);

    public SpawnData Dancer(float x) => AddEnemy(nameof(SidestepEnemy), new DungeonSidestepEnemySpawnData(), x, seconds: 0.6f);

    public void Charger(KamikazeType type, float x) =>
        AddEnemy(nameof(KamikazeEnemy), new DungeonKamikazeEnemySpawnData { KamikazeType = type }, x, seconds: 0.05f);

    /// <param name="key">The record alone would place the dungeon's enemy, which shares it.</param>
    /// <param name="seconds">Of the crowd's fire.</param>
    private SpawnData AddEnemy(string key, ContactEnemySpawnData enemy, float x, float seconds)
    {
        (enemy.key, enemy.Level, enemy.Health) = (key, EnemyLevel, GetHealth(seconds));
        return Add(enemy, x);
    }

    /// <summary>The damage that the crowd deals in this time. Only the warriors in an enemy's lane hit it, so it is a fraction of a second.</summary>
    private int GetHealth(float seconds) => (int)(MathF.Max(2, Crowd.DamagePerSecond * seconds) * era.Strength);

    /// <summary>To 1, 1.5, 2, 2.5, 3, 4, 5 ... 9 times a power of ten.</summary>
    private static float Round(float value)
    {
        float unit = MathF.Pow(10, MathF.Floor(MathF.Log10(value)));
        return value < 3 * unit ? MathF.Round(2 * value / unit) / 2 * unit : MathF.Round(value / unit) * unit;
    }
}
