using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Writes the level files of all eras: rows of objects along the road, following a pattern per level.
/// The output is deterministic.
/// </summary>
public sealed class LevelWriter(BalanceTable balance)
{
    private const float FirstRow = 17;
    private const float RowDistance = 13;
    private const float GateSpacing = 3; // extra spacing, because gates hide the row behind them
    private const float BeforeLevelEnd = 28;
    private const float GateX = 2.5f;
    private const float LevelEndLength = 40;
    private const float WaveStartOffset = -6; // relative to the level-end section, which starts after the finish line
    private const float WaveDistance = 2.5f;
    private const int BossHealth = 1000;

    /// <summary>
    /// The first era's levels, one letter per row (see <see cref="AddRow"/>). Object types are introduced one at a time.
    /// </summary>
    private static readonly string[] _firstEra =
    [
        "TGTCTGTC",
        "TGCTTRHTC",
        "TGETCTRHTC",
        "TGETITCERTF",
        "TGFTCTGHTEC",
        "TGFTLTCEGTFC",
    ];

    /// <summary>The later eras' levels; an asterisk stands for the object that the era introduces.</summary>
    private static readonly string[] _laterEras =
    [
        "TXFTO*TCGTF",
        "TGFXT*TORTFC",
        "TMXTO*TIFTHC",
        "TGFTC*TOGTFF",
        "TGOT*FXTRTFF",
        "TMFXO*TGFTHF",
        "TXFT*OTIFTC",
        "TGFTM*TORTFC",
    ];

    /// <summary>Short roads, because a wave of enemies follows.</summary>
    private static readonly string[] _hardEras = ["TGFTGF", "TXFTGF", "TGFTXF", "TMFTXF", "TXFTGF"];

    /// <summary>Enemy count and health of the final wave, per level of a hard era.</summary>
    private static readonly (int Count, int Health)[] _waves = [(6, 40), (8, 70), (10, 110), (10, 150), (10, 190)];

    private static readonly int[] _enemyHealths = [5, 7, 10, 14, 19, 25, 32, 40];

    private readonly List<SpawnData> _spawnDatas = [];
    private Rng _rng = new(0);
    private float _scale;
    private float _z;
    private int _level;
    private int _eraNumber;

    public void WriteAll(TimelineContainer timelines, string contentFolder)
    {
        int number = 0;
        foreach (var era in timelines.GetActiveTimelineList().SelectMany(timeline => timeline.Eras))
        {
            number++;
            for (int level = 1; level <= era.LevelSettings.LevelCount; level++)
            {
                string path = Path.Combine(contentFolder, LevelFiles.GetFullLevelPath(era.GetEraFolderName(), level) + ".json");
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(path, LevelFiles.Write(Build(number, level, era.EraDifficulty.DifficultyType == EraDifficultyType.Hard)) + "\n");
            }
        }
    }

    public LevelSpawnData Build(int eraNumber, int level, bool isHard)
    {
        _spawnDatas.Clear();
        (_eraNumber, _level, _z) = (eraNumber, level, FirstRow);
        _scale = MathF.Pow(balance.ScalePerEra, eraNumber - 1);
        _rng = new Rng(eraNumber * 100 + level);
        foreach (char row in (eraNumber == 1 ? _firstEra : isHard ? _hardEras : _laterEras).GetItemInRange(level - 1))
        {
            AddRow(row);
            _z += RowDistance;
        }

        float end = _z - RowDistance + BeforeLevelEnd;
        return new LevelSpawnData
        {
            RoadData = new RoadData
            {
                SectionDatas =
                [
                    Section(SectionType.Shooter, -20, end),
                    Section(SectionType.LevelEndShooter, end, isHard ? AddWave(end) : end + LevelEndLength),
                ],
            },
            SpawnDatas = [.. _spawnDatas],
        };
    }

    private static SectionData Section(SectionType type, float from, float to) => new()
    {
        SectionType = type,
        StartNodePosition = new(0, 0, from),
        EndNodePosition = new(0, 0, to),
        SectionParentPosition = new(0, 0, from),
    };

    private void AddRow(char row)
    {
        switch (row)
        {
            case 'T':
                Add(new TimeMachineSpawnData { HumanLevel = _eraNumber == 1 && _spawnDatas.Count == 0 ? 1 : 0 }, (_rng.NextInt(3) - 1) * 2);
                break;
            case 'G':
                Gates(UpgradeType.FireRate);
                break;
            case 'R':
                Gates(UpgradeType.Range);
                break;
            case 'I':
                Gates(UpgradeType.Income);
                break;
            case 'M':
                MovingGate();
                break;
            case 'L':
                LockedGates(6);
                break;
            case 'C':
                Add(new CoinStackSpawnData { Amount = 10 + 5 * Math.Min(_level, 4) }, RandomSide() * 3);
                break;
            case 'H':
                HexWithCash(5 + _level);
                break;
            case 'O':
                Add(new DiamondOreSpawnData { IsLocked = _eraNumber >= 4 && _level % 2 == 0, LockHealth = 8 }, RandomSide() * GateX);
                break;
            case 'X':
                Add(new XpStationSpawnData(), RandomSide() * 2.2f, scale: 0.55f);
                break;
            case 'E':
                Enemies(1);
                break;
            case 'F':
                Enemies(2 + _level / 4);
                break;
            case '*':
                AddEraFeature();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(row), row, null);
        }
    }

    /// <summary>Eras 2 to 5 each introduce new objects; later eras mix them.</summary>
    private void AddEraFeature()
    {
        int kind = _eraNumber <= 5 ? _eraNumber : 2 + (_level / 2 + _eraNumber) % 4;
        switch (kind)
        {
            case 2:
                MovingGate();
                break;
            case 3 when _level % 3 == 0:
                LockedGates(8);
                break;
            case 3 when _level % 3 == 1:
                Add(new ConveyorSpawnData { ConveyorType = _level % 2 == 0 ? ConveyorType.Forward : ConveyorType.Backward }, RandomSide() * GateX);
                break;
            case 3:
                Add(new ObstacleSpawnData { Health = 2 }, 0);
                break;
            case 4:
                Add(new WallSpawnData { Length = 16, Thickness = 0.5f }, 0);
                _z += 5;
                Gates(UpgradeType.Income);
                break;
            case 5 when _level % 3 == 0:
                Add(new CollectCrowdGateSpawnData(), 0);
                break;
            case 5 when _level % 3 == 1:
                Add(new ObstacleSpawnData { IsLethal = true, OverrideRoadWidth = true, Width = 4.6f }, RandomSide() * GateX);
                break;
            default:
                Add(new DoubleShotGateSpawnData(), RandomSide() * GateX);
                break;
        }
    }

    /// <returns>The z coordinate of the road's end.</returns>
    private float AddWave(float levelEnd)
    {
        var (count, health) = _waves.GetItemInRange(_level - 1);
        bool hasBoss = _level >= _waves.Length;
        _z = levelEnd + WaveStartOffset;
        for (int i = 0; i < count; i++)
        {
            bool isBoss = hasBoss && i == count / 2;
            Add(
                new LevelEndEnemySpawnData
                {
                    LevelEndEnemyType = isBoss ? LevelEndEnemyType.Boss : i % 4 == 3 ? LevelEndEnemyType.Bomber : LevelEndEnemyType.Standard,
                    EnemyLevel = 1 + _level / 2,
                    EnemyHealth = (int)((isBoss ? BossHealth : health) * _scale),
                },
                0);
            _z += WaveDistance;
        }

        return _z - WaveDistance + (hasBoss ? 22 : 12) + 1;
    }

    private int RandomSide() => _rng.NextInt(2) * 2 - 1;

    private void Gates(UpgradeType type)
    {
        int goodSide = RandomSide();
        Add(Gate(type, 5 + 5 * _rng.NextInt(2)), GateX * goodSide);
        Add(Gate(OtherUpgrade(type), -5 * (1 + _rng.NextInt(3))), -GateX * goodSide);
        _z += GateSpacing;
    }

    private void MovingGate()
    {
        var movement = new SpawnableMovementData { IsHorizontalMoving = true, StartFromLeft = RandomSide() < 0, HorizontalMinDuration = 3, HorizontalMaxDuration = 5 };
        Add(Gate(UpgradeType.FireRate, 10), 0, movement);
        _z += GateSpacing;
    }

    private void LockedGates(int health)
    {
        int side = RandomSide();
        Add(
            new LockedGateSpawnData
            {
                DisplayValue = 25 * _scale, UpgradeType = UpgradeType.FireRate, MaxHealth = health,
                lockedGateType = _level % 2 == 0 ? LockedGateType.Brick : LockedGateType.Wood,
            },
            GateX * side);
        Add(Gate(UpgradeType.Range, -10), -GateX * side);
        _z += GateSpacing;
    }

    private GateSpawnData Gate(UpgradeType type, float value) => new() { DisplayValue = value * _scale, UpgradeType = type };

    private static UpgradeType OtherUpgrade(UpgradeType type) => type == UpgradeType.FireRate ? UpgradeType.Range : UpgradeType.FireRate;

    private void HexWithCash(int health)
    {
        float x = (_rng.NextInt(3) - 1) * 2.5f;
        Add(new HexOnWaySpawnData { Health = health, ShouldCarryOtherSpawnables = true }, x);
        Add(new CashStackSpawnData(), x);
    }

    private void Enemies(int count)
    {
        float lane = 6.8f / count;
        for (int i = 0; i < count; i++)
        {
            bool isMoving = _level > 4 && count < 3 && _rng.NextInt(3) == 0;
            Add(
                new EnemySpawnData
                {
                    EnemyLevel = 1 + (_level - 1) / 3,
                    EnemyHealth = (int)(_enemyHealths.GetItemInRange(_level - 1) * _scale),
                    FireRate = 0.5f,
                    Range = 0.6f,
                    CashValue = (int)(6 * _scale),
                },
                (i - (count - 1) / 2f) * lane + _rng.Range(-0.5f, 0.5f),
                new SpawnableMovementData { IsHorizontalMoving = isMoving, IsLocalBounds = true, HorizontalBounds = new Vector2(-1, 1) });
        }
    }

    private void Add(SpawnData data, float x, SpawnableMovementData? movement = null, float scale = 1)
    {
        data.key = data.GetType().Name.Replace("SpawnData", "");
        if (data.key == "Gate")
        {
            data.key = nameof(StandardGate);
        }

        (data.position, data.scale) = (new Vector3(x, 0, _z), new Vector3(scale));
        data.spawnableMovementData = movement ?? data.spawnableMovementData;
        _spawnDatas.Add(data);
    }
}
