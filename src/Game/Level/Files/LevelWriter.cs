/*
 * Builds each level in memory and writes it as JSON below the content folder. Build resets the
 * shared fields, runs the recipe of the era and lays two road sections around the result. The
 * steps of a recipe pass their records to Add, which places them at the current row, and then move
 * on by a row. Dice are thrown in the order of the steps, so inserting or moving one changes the
 * later draws of that level. As the fields hold the level in progress, one writer can't build two
 * levels at once.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Writes the level files of all eras: rows of objects every twenty metres, as a recipe for each era says.
/// The same recipe always writes the same files.
/// </summary>
public sealed class LevelWriter(BalanceTable balance)
{
    private const float FirstRow = 30;
    private const float RowDistance = 20;
    private const float GateX = 2.5f;
    private const float LevelEndLength = 40;

    /// <summary>
    /// One entry per level, starting with level 1, before the era's scale is applied.
    /// </summary>
    private static readonly int[] enemyHealths = [4, 8, 12, 18, 24, 32, 42, 55];
    private static readonly int[] firstEraEnemyHealths = [4, 4, 4, 5, 9, 14];

    private readonly List<SpawnData> _spawnDatas = [];
    private Dice _dice = new(0);
    private float _scale;
    /// <summary>
    /// Where the next row goes, not where the last one stands.
    /// </summary>
    private float _z;
    private int _level;
    private int _eraNumber;

    public void WriteAll(TimelineContainer timelines, string contentFolder)
    {
        // Runs on across timelines, so the scale keeps growing from the last era of one to the
        // first of the next.
        int number = 0;
        foreach (var era in timelines.GetActiveTimelineList().SelectMany(timeline => timeline.Eras))
        {
            number++;
            for (int level = 1; level <= era.LevelSettings.LevelCount; level++)
            {
                string path = Path.Combine(contentFolder, LevelFiles.GetFullLevelPath(era.GetEraFolderName(), level) + ".json");
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(path, LevelFiles.Write(Build(number, level)) + "\n");
            }
        }
    }

    public LevelSpawnData Build(int eraNumber, int level)
    {
        // The returned level holds its own copy of the list, so clearing it leaves levels built
        // earlier intact.
        _spawnDatas.Clear();
        (_eraNumber, _level, _z) = (eraNumber, level, FirstRow);
        // With a ScalePerEra of 2, era 1 gets 1, era 2 gets 2 and era 5 gets 16.
        _scale = MathF.Pow(balance.ScalePerEra, eraNumber - 1);
        // Era 2, level 3 gives the seed 203. A level thus doesn't depend on those built before it,
        // and seeds stay distinct for up to 100 levels per era.
        _dice = new Dice(eraNumber * 100 + level);
        if (eraNumber == 1)
        {
            BuildFirstEra();
        }
        else
        {
            BuildStandardEra();
        }

        // Steps back to the last row and adds 30 behind it. Level 1 of the first era has five
        // rows: _z is 130, the last row is at 110, this section ends at 140 and the level end at
        // 180.
        float end = _z - RowDistance + 30;
        return new LevelSpawnData
        {
            RoadData = new RoadData
            {
                SectionDatas =
                [
                    Section(SectionType.Shooter, -20, end),
                    Section(SectionType.LevelEndShooter, end, end + LevelEndLength),
                ],
            },
            SpawnDatas = [.. _spawnDatas],
        };
    }

    /// <summary>
    /// Build passes the same end to both sections, which the exact comparison in LevelContentRules
    /// relies on.
    /// </summary>
    private static SectionData Section(SectionType type, float from, float to) => new()
    {
        SectionType = type,
        StartNodePosition = new(0, 0, from),
        EndNodePosition = new(0, 0, to),
        SectionParentPosition = new(0, 0, from),
    };

    private void BuildFirstEra()
    {
        switch (_level)
        {
            case 1:
                TimeMachine(humanLevel: 1);
                Gates(UpgradeType.FireRate);
                TimeMachine(0);
                Coins(20);
                TimeMachine(0);
                break;
            case 2 or 3:
                Gates(UpgradeType.FireRate);
                Coins(20);
                TimeMachine(0);
                Gates(UpgradeType.Range);
                HexWithCash(5);
                TimeMachine(0);
                Coins(20);
                break;
            // Levels from 4 on, the first ones with enemies. The locked gates of level 6 take a
            // row of their own, so its road is 20 longer.
            default:
                Gates(UpgradeType.FireRate);
                Enemies(1);
                TimeMachine(0);
                Gates(UpgradeType.FireRate);
                Enemies(2);
                Gates(UpgradeType.Income);
                if (_level == 6)
                {
                    LockedGates(6);
                }

                Enemies(2);
                Gates(UpgradeType.Range);
                break;
        }
    }

    private void BuildStandardEra()
    {
        Gates(UpgradeType.FireRate);
        Enemies(2);
        TimeMachine(0);
        // From era 2 on, even levels get a single moving gate here instead of a pair to choose
        // from.
        Gates(UpgradeType.FireRate, isMoving: _eraNumber >= 2 && _level % 2 == 0);
        Ore();
        Enemies(2);
        Gates(UpgradeType.Income);
        NewObject();
        Enemies(2);
        Gates(UpgradeType.Range);
    }

    /// <summary>Each era shows something that the one before didn't have; later they come mixed.</summary>
    private void NewObject()
    {
        // Eras up to 5 use their own number, later ones rotate through 2 to 5: era 6 gives 5, 2,
        // 3, 4 for levels 1 to 4.
        int kind = _eraNumber <= 5 ? _eraNumber : 2 + (_level + _eraNumber) % 4;
        switch (kind)
        {
            case 2:
                Gates(UpgradeType.FireRate, isMoving: true);
                break;
            // Kind 3 is split by level: 3 and 6 get locked gates, 1, 4 and 7 a conveyor, and the
            // plain case below takes 2, 5 and 8.
            case 3 when _level % 3 == 0:
                LockedGates(8);
                break;
            case 3 when _level % 3 == 1:
                Add(new ConveyorSpawnData { ConveyorType = _level % 2 == 0 ? ConveyorType.Forward : ConveyorType.Backward }, _dice.Below(2) * 5 - 2.5f);
                NextRow();
                break;
            case 3:
                Add(new ObstacleSpawnData { Health = 2 }, 0);
                NextRow();
                break;
            case 4:
                // No NextRow here: the wall has to share its row with the gates, standing between
                // the two.
                Add(new WallSpawnData { Length = 20, Thickness = 0.5f }, 0);
                Gates(UpgradeType.Income);
                break;
            default:
                Add(new DoubleShotGateSpawnData(), _dice.Below(2) * 5 - 2.5f);
                NextRow();
                break;
        }
    }

    private void Gates(UpgradeType type, bool isMoving = false)
    {
        // Either -1 or 1: the side of the better gate, or for a moving one the side it starts
        // from.
        int better = _dice.Below(2) * 2 - 1;
        if (isMoving)
        {
            Add(Gate(type, 10), 0, new SpawnableMovementData { IsHorizontalMoving = true, StartFromLeft = better < 0, HorizontalMinDuration = 3, HorizontalMaxDuration = 5 });
        }
        else
        {
            Add(Gate(type, 10), GateX * better);
            // The other side costs something: at scale 4 the pair shows 40 against a loss of 40,
            // 80, 120 or 160.
            Add(Gate(Other(type), -10 * (1 + _dice.Below(4))), -GateX * better);
        }

        NextRow();
    }

    /// <summary>
    /// Only the displayed values grow with the era; the health that opens the gate is written
    /// unscaled.
    /// </summary>
    private void LockedGates(int health)
    {
        int side = _dice.Below(2) * 2 - 1;
        Add(
            new LockedGateSpawnData
            {
                DisplayValue = 30 * _scale, UpgradeType = UpgradeType.FireRate, MaxHealth = health,
                lockedGateType = _level % 2 == 0 ? LockedGateType.Brick : LockedGateType.Wood,
            },
            GateX * side);
        Add(Gate(UpgradeType.Range, -10), -GateX * side);
        NextRow();
    }

    private GateSpawnData Gate(UpgradeType type, float value) => new() { DisplayValue = value * _scale, UpgradeType = type };

    /// <summary>
    /// Whatever isn't FireRate is paired with FireRate, so both gates of a pair never share a type.
    /// </summary>
    private static UpgradeType Other(UpgradeType type) => type == UpgradeType.FireRate ? UpgradeType.Range : UpgradeType.FireRate;

    private void TimeMachine(int humanLevel)
    {
        Add(new TimeMachineSpawnData { HumanLevel = humanLevel }, (_dice.Below(3) - 1) * 2);
        NextRow();
    }

    private void Coins(int amount)
    {
        Add(new CoinStackSpawnData { Amount = amount }, _dice.Below(2) * 6 - 3);
        NextRow();
    }

    private void HexWithCash(int health)
    {
        // Drawn once for both records, so that the cash lies exactly where the hexagon that
        // carries it stands.
        float x = (_dice.Below(3) - 1) * 2.5f;
        Add(new HexOnWaySpawnData { Health = health, ShouldCarryOtherSpawnables = true }, x);
        Add(new CashStackSpawnData(), x);
        NextRow();
    }

    private void Ore()
    {
        Add(new DiamondOreSpawnData { IsLocked = _eraNumber >= 4 && _level % 2 == 0, LockHealth = 8 }, _dice.Below(2) * 5 - 2.5f);
        NextRow();
    }

    private void Enemies(int count)
    {
        int[] healths = _eraNumber == 1 ? firstEraEnemyHealths : enemyHealths;
        for (int i = 0; i < count; i++)
        {
            // A lone enemy stays near the middle. Of several, the first goes left and the others
            // right, which keeps a pair at least 2.4 apart.
            float x = count == 1 ? _dice.Between(-2, 2) : i == 0 ? _dice.Between(-3.4f, -1.2f) : _dice.Between(1.2f, 3.4f);
            // Up to level 4 the die isn't thrown at all, so changing this limit also shifts the
            // draws that follow.
            bool isMoving = _level > 4 && _dice.Below(3) == 0;
            // Level 5 at scale 4 gives enemy level 2, health 24 * 4 = 96 and cash 28. Levels
            // beyond the health table use its last entry.
            Add(
                new EnemySpawnData
                {
                    EnemyLevel = 1 + (_level - 1) / 3,
                    EnemyHealth = (int)(healths.GetClamped(_level - 1) * _scale),
                    FireRate = 0.5f,
                    Range = 0.6f,
                    CashValue = (int)(7 * _scale),
                },
                x,
                new SpawnableMovementData { IsHorizontalMoving = isMoving, IsLocalBounds = true, HorizontalBounds = new Vector2(-1, 1) });
        }

        NextRow();
    }

    private void Add(SpawnData record, float x, SpawnableMovementData? movement = null)
    {
        // The key comes from the run-time class, so EnemySpawnData becomes Enemy, and renaming a
        // class changes the files. LevelContentRules reports keys that SpawnablesData doesn't
        // know.
        record.key = record.GetType().Name.Replace("SpawnData", "");
        if (record.key == "Gate")
        {
            record.key = nameof(StandardGate);
        }

        (record.position, record.scale) = (new Vector3(x, 0, _z), Vector3.One);
        // Without a movement argument the record keeps the one it was created with.
        record.spawnableMovementData = movement ?? record.spawnableMovementData;
        _spawnDatas.Add(record);
    }

    private void NextRow() => _z += RowDistance;
}
