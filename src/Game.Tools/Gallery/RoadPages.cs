/*
 * Builds gallery pages that each start a real run and then rearrange its road. Reading Pages only
 * creates descriptions: OnRoad wraps an arranging method in Open, which calls StartGame first,
 * because the arrangers reach the run's player and level through the GameManager and LevelManager
 * singletons. Five arrangers just list spawn data in rows and leave the work to Spawn, which
 * clears the road, stops the player and hands each new object to InitAndHit. The others change the
 * crowd or move the player instead.
 */
using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Road objects side by side, each after three hits.</summary>
internal sealed class RoadPages : IGalleryPages
{
    /// <summary>
    /// Row 0 lies 4 ahead of the player, row 1 lies 13.5 ahead and row 2 lies 23 ahead.
    /// </summary>
    private const float FirstRowDistance = 4, RowDistance = 9.5f;
    private const float Left = -3, Right = 3;

    /// <summary>
    /// A with expression replaces what OnRoad sets for one page: road-changes settles for 0.4
    /// seconds instead of 2, and road-wall-best sets a high score of 4 through Save.
    /// </summary>
    public IEnumerable<GalleryPage> Pages =>
    [
        OnRoad("road-pickups", Pickups),
        OnRoad("road-gates", Gates),
        OnRoad("road-obstacles", Obstacles),
        OnRoad("road-threats", Threats),
        OnRoad("road-recruits", Recruits),
        OnRoad("road-gate", EraGate),
        OnRoad("road-changes", GainAndLose) with { SettleSeconds = 0.4f },
        OnRoad("road-wall", static () => StandAtWall(metres: 6)),
        OnRoad("road-wall-best", static () => StandAtWall(metres: -18)) with { Save = static save => save.Root.PlayerData.highScore = 4 },
    ];

    private static GalleryPage OnRoad(string name, Action arrange) => new(name)
    {
        Progress = (1, 5, 7),
        Open = () =>
        {
            // The run must exist before arrange is called, since the arrangers dereference
            // CurrentLevel and PlayerManager without a null check.
            GameManager.Instance.StartGame();
            arrange();
        },
        SettleSeconds = 2,
    };

    /// <summary>
    /// Spawn writes a position and scale into these data objects, so they are created inside the
    /// method, anew for each opening of the page. The key alone selects the object to create, so it
    /// has to match the type of the data beside it.
    /// </summary>
    private static void Pickups() => Spawn(
        [new DiamondOreSpawnData { key = nameof(DiamondOre) }, new CoinStackSpawnData { key = nameof(CoinStack), Amount = 20 }],
        [new FrozenKeySpawnData { key = nameof(FrozenKey), _keyType = KeyType.Rare }, new FrozenKeySpawnData { key = nameof(FrozenKey), IsLocked = true, LockHealth = 30 }],
        [new CashStackSpawnData { key = nameof(CashStack) }]);

    /// <summary>
    /// The outer arrays are rows from near to far, and the inner ones hold one or two objects from
    /// left to right.
    /// </summary>
    private static void Gates() => Spawn(
        [
            new LockedGateSpawnData { key = nameof(LockedGate), DisplayValue = 12, MaxHealth = 7, lockedGateType = LockedGateType.Brick },
            new LockedGateSpawnData { key = nameof(LockedGate), DisplayValue = 16, MaxHealth = 30, lockedGateType = LockedGateType.Wood },
        ],
        [new GateSpawnData { key = nameof(StandardGate), DisplayValue = -14 }, new GateSpawnData { key = nameof(StandardGate), DisplayValue = -3 }],
        [
            new GateSpawnData { key = nameof(StandardGate), DisplayValue = 20, IsLocked = true, LockHealth = 30 },
            new GateSpawnData { key = nameof(StandardGate), DisplayValue = 1234, UpgradeType = UpgradeType.Range },
        ],
        [new DoubleShotGateSpawnData { key = nameof(DoubleShotGate) }, new GateSpawnData { key = nameof(StandardGate), DisplayValue = 9, UpgradeType = UpgradeType.Income }]);

    /// <summary>All that the count behind the crowd can show.</summary>
    private static void GainAndLose()
    {
        var player = GameManager.Instance.PlayerManager!;
        var crowd = player.GetCrowdController();
        crowd.IncreaseWarriorCount(20);
        // SetShotCount is given a total, not a difference, so the current count is read and
        // doubled here.
        crowd.SetShotCount(2 * crowd.CrowdStatsController.ShotCount);
        player.Upgrade(2, UpgradeType.FireRate);
        player.Upgrade(3, UpgradeType.Range);
        // Comes after the gain of 20, so that the page shows a loss of 12 as well.
        crowd.ChangeCrowdCount(-12);
    }

    /// <summary>
    /// The health values here, 9 and 6, are above the three hits that InitAndHit deals.
    /// </summary>
    private static void Obstacles() => Spawn(
        [new HexOnWaySpawnData { key = nameof(HexOnWay), Health = 9 }, new EnemySpawnData { key = nameof(Enemy), EnemyLevel = 1, EnemyHealth = 6, Range = 0.1f }],
        [
            new ObstacleSpawnData { key = nameof(Obstacle), OverrideRoadWidth = true, Width = 4 },
            new ObstacleSpawnData { key = nameof(Obstacle), OverrideRoadWidth = true, Width = 4, IsLethal = true },
        ],
        [new ConveyorSpawnData { key = nameof(Conveyor) }, new ConveyorSpawnData { key = nameof(Conveyor), ConveyorType = ConveyorType.Backward }],
        [new CollectCrowdGateSpawnData { key = nameof(CollectCrowdGate) }, new WallSpawnData { key = nameof(Wall), Length = 6 }]);

    /// <summary>
    /// The emerging gate stands in row 2, which is 23 ahead of the player and so well beyond its
    /// DistanceToEmerge of 5.
    /// </summary>
    private static void Threats() => Spawn(
        [new FrozenKeySpawnData { key = nameof(FrozenKey) }, new EnemySpawnData { key = nameof(Enemy), EnemyLevel = 4, EnemyHealth = 60, Range = 0.1f }],
        [new ObstacleSpawnData { key = nameof(Obstacle), IsLethal = true }],
        [new GateSpawnData { key = nameof(StandardGate), spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 5 } }],
        [
            new DungeonKamikazeEnemySpawnData { key = nameof(KamikazeEnemy), Level = 1, Health = 9 },
            new DungeonKamikazeEnemySpawnData { key = nameof(KamikazeEnemy), Level = 1, Health = 9, KamikazeType = KamikazeType.Bomber },
        ]);

    /// <summary>
    /// The empty middle row creates nothing but still counts as a row, so the station stands 23
    /// ahead instead of 13.5.
    /// </summary>
    private static void Recruits() => Spawn(
        [new TimeMachineSpawnData { key = nameof(TimeMachine) }, new TimeMachineSpawnData { key = nameof(TimeMachine), IsLocked = true, LockHealth = 30 }],
        [],
        [new XpStationSpawnData { key = nameof(XpStation) }]);

    /// <summary>Moves the player past the hexagon wall, to the next era's gate.</summary>
    private static void EraGate()
    {
        var player = GameManager.Instance.PlayerManager!;
        player.StopPlaying();
        // Forward is +Z, so subtracting 4 leaves the player just short of the end of the last
        // section.
        player.WorldPosition = LevelManager.Instance.CurrentLevel!.Road.LastSection.NodeEnd.WorldPosition - new Vector3(0, 0, 4);
    }

    /// <param name="metres">Before the finish line. Beyond it, the layers on the way are broken.</param>
    private static void StandAtWall(float metres)
    {
        var player = GameManager.Instance.PlayerManager!;
        player.GetCrowdController().IncreaseWarriorCount(20);
        player.GetCrowdController().CrowdAnimationController.StopAttackAnimation();
        player.TeleportToFinishLine();
        // The offset is relative to the finish line, so the teleport must come first. With 6 the
        // player stands 6 before the line; with -18 the subtraction moves the player 18 past it.
        player.WorldPosition -= new Vector3(0, 0, metres);
        player.StopPlaying();
        // Compares with the position set above, so this has to follow both moves. The extra 4 also
        // includes layers slightly ahead of the player.
        foreach (var layer in HexagonLevelEndController.Current!.Layers.Where(layer => layer.WorldPosition.Z < player.WorldPosition.Z + 4))
        {
            // Only the first two hexagons of a layer are hit, so each layer reached here must have
            // at least two.
            layer.Hexagons[0].Hit(HitInfo.Lethal(null));
            layer.Hexagons[1].Hit(HitInfo.Lethal(null));
        }
    }

    private static void Spawn(params SpawnData[][] rows)
    {
        var level = LevelManager.Instance.CurrentLevel!;
        // ToList takes a snapshot, so that destroying an object can't disturb the enumeration of
        // the level's children.
        foreach (var spawnable in level.Children.OfType<Spawnable>().ToList())
        {
            spawnable.DestroyNow();
        }

        GameManager.Instance.PlayerManager!.StopPlaying();
        for (int row = 0; row < rows.Length; row++)
        {
            for (int i = 0; i < rows[row].Length; i++)
            {
                var data = rows[row][i];
                float z = level.Player.WorldPosition.Z + FirstRowDistance + row * RowDistance;
                // A lone object goes to the middle. Otherwise the first goes left and any later
                // one goes right, so a third object in a row would overlap the second.
                data.position = new(rows[row].Length == 1 ? 0 : i == 0 ? Left : Right, 0, z);
                data.scale = Vector3.One;
                var spawnable = level.Add(SpawnablesData.CreateSpawnableObject(data.key));
                // Setup needs the finished position and scale, and Init in InitAndHit relies on
                // Setup having run.
                spawnable.Setup(data);
                InitAndHit(spawnable);
            }
        }
    }

    private static void InitAndHit(Spawnable spawnable)
    {
        if (spawnable is TimeMachine machine)
        {
            // The level is set before Init, unlike the hits, which follow it.
            machine.SetTimeMachineLevel(2);
        }

        spawnable.Init();
        spawnable.Movement.Init();
        // The target is looked up again for each hit: first an IHittable, then an EnemyWarrior in
        // the tree below. An object with neither is left unhit.
        for (int i = 0; i < 3; i++)
        {
            (spawnable.Find<IHittable>() ?? spawnable.FindInTree<EnemyWarrior>())?.Hit(new HitInfo(1, null));
        }
    }
}
