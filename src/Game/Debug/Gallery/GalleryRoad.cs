/*
 * Clears the running level and sets out chosen road objects in rows before the player, each
 * already hit a few times. Gifts and Hindrances only describe rows of spawn data; Show turns each
 * record into an object and places it, and Begin starts it and hits it. Gate places no objects but
 * moves the player to the end of the road. All three need a loaded level and a player manager, so
 * they belong after the start of a run.
 */
using Engine;

namespace Game;

/// <summary>Road objects side by side, whole and half shot.</summary>
internal static class GalleryRoad
{
    /// <summary>
    /// Rows stand 4, 13.5, 23 and 32.5 ahead of the player.
    /// </summary>
    private const float Near = 4, RowDistance = 9.5f;
    private const float Left = -3, Right = 3;

    /// <summary>What gives something to the crowd.</summary>
    public static void Gifts() => Show(
        [new GateSpawnData { key = nameof(StandardGate), DisplayValue = 1234 }, new GateSpawnData { key = nameof(StandardGate), DisplayValue = -20, UpgradeType = UpgradeType.Range }],
        [
            new GateSpawnData { key = nameof(StandardGate), DisplayValue = 20, UpgradeType = UpgradeType.Income, IsLocked = true, LockHealth = 7 },
            new LockedGateSpawnData { key = nameof(LockedGate), DisplayValue = 50, MaxHealth = 7, lockedGateType = LockedGateType.Wood },
        ],
        [new TimeMachineSpawnData { key = nameof(TimeMachine) }, new TimeMachineSpawnData { key = nameof(TimeMachine), IsLocked = true, LockHealth = 9 }],
        [new DiamondOreSpawnData { key = nameof(DiamondOre) }, new FrozenKeySpawnData { key = nameof(FrozenKey), _keyType = KeyType.Rare }]);

    /// <summary>What stands in its way.</summary>
    public static void Hindrances() => Show(
        [new HexOnWaySpawnData { key = nameof(HexOnWay), Health = 9 }, new EnemySpawnData { key = nameof(Enemy), EnemyLevel = 1, EnemyHealth = 6, Range = 0.1f }],
        [new ObstacleSpawnData { key = nameof(Obstacle), OverrideRoadWidth = true, Width = 4 }, new ObstacleSpawnData { key = nameof(Obstacle), OverrideRoadWidth = true, Width = 4, IsLethal = true }],
        [new ConveyorSpawnData { key = nameof(Conveyor) }, new ConveyorSpawnData { key = nameof(Conveyor), ConveyorType = ConveyorType.Backward }],
        [new CollectCrowdGateSpawnData { key = nameof(CollectCrowdGate) }, new WallSpawnData { key = nameof(Wall), Length = 6 }]);

    /// <summary>Behind the wall of hexagons the next era waits.</summary>
    public static void Gate()
    {
        // The player is stopped before being moved, and then set 4 short of the end node of the
        // last section.
        var player = GameManager.Instance.PlayerManager!;
        player.StopPlaying();
        player.WorldPosition = LevelManager.Instance.CurrentLevel!.Road.LastSection.NodeEnd.WorldPosition - new System.Numerics.Vector3(0, 0, 4);
    }

    private static void Show(params SpawnData[][] rows)
    {
        var level = LevelManager.Instance.CurrentLevel!;
        // The copy made by ToList keeps the walk steady while DestroyNow takes things out of the
        // level.
        foreach (var thing in level.Children.OfType<Spawnable>().ToList())
        {
            thing.DestroyNow();
        }

        GameManager.Instance.PlayerManager!.StopPlaying();
        for (int row = 0; row < rows.Length; row++)
        {
            for (int i = 0; i < rows[row].Length; i++)
            {
                var record = rows[row][i];
                // Position and scale are written into the record before Setup reads it, so the
                // records above leave them out. A lone record stands in the middle; otherwise the
                // first goes left and any other right, so a third would land on the second.
                float z = level.Player.WorldPosition.Z + Near + row * RowDistance;
                (record.position, record.scale) = (new(rows[row].Length == 1 ? 0 : i == 0 ? Left : Right, 0, z), System.Numerics.Vector3.One);
                // The key chooses the type to create, which is why each record above names its
                // class there. Setup then has to come before Begin, which calls Init.
                var thing = level.Add(SpawnablesData.CreateSpawnableObject(record.key));
                thing.Setup(record);
                Begin(thing);
            }
        }
    }

    private static void Begin(Spawnable thing)
    {
        // A time machine needs its era, data and level before Init; the other kinds get by with
        // their record.
        if (thing is TimeMachine machine)
        {
            (machine.Era, machine.TimeMachineData) = (GameplayRuntimeConfig.Instance.CurrentEra, GameplayRuntimeConfig.Instance.CurrentEra.GetTimeMachineData());
            machine.SetTimeMachineLevel(2);
        }

        thing.Init();
        // Three hits, with the target looked up afresh for each: the thing's own IHittable, or
        // else an EnemyWarrior below it. Things with neither, found by no search, are left as they
        // are.
        for (int i = 0; i < 3; i++)
        {
            (thing.Find<IHittable>() ?? thing.FindBelow<EnemyWarrior>())?.Hit(new HitInfo(1, null));
        }
    }
}
