/*
 * Checks how the things on the road answer hits, contact and time: gates, locks, time machines,
 * pick-ups, enemies, obstacles, towers and keys. A typical test starts a RunGame with a cleared
 * road, places objects with Place, and calls Hit or Interact directly instead of waiting for
 * bullets or collisions. It steps the game only where movement, animation or a real contact
 * matters. Expected numbers follow from the spawn data given in the test, or are worked out from
 * the current era's configuration.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class RoadObjectTests
{
    /// <summary>
    /// Deals 5 damage. Where hits are counted instead of damage, that is more than the lock health
    /// of 3 used below, so the two ways of counting give different results.
    /// </summary>
    private static readonly HitInfo _hit = new(5, null);

    /// <summary>
    /// The result is the value plus the damage: -3 hit for 5 becomes 2, and -3 hit for 1 is still
    /// negative at -2.
    /// </summary>
    [Theory]
    [InlineData(-3, 5, 2)]
    [InlineData(-3, 1, -2)]
    [InlineData(0, 0, 0)]
    [InlineData(10, 5, 15)]
    public void AGateGrowsWithEachHitAndGivesItsNumber(float value, float damage, float result)
    {
        using var game = new RunGame();
        var gate = game.Place<StandardGate>(new GateSpawnData { DisplayValue = value, UpgradeType = UpgradeType.FireRate });
        gate.Hit(new HitInfo(damage, null));
        Assert.Equal(result, gate.Value);

        float rate = game.Player.GetPlayerShooterController().FireRate;
        gate.Interact(game.Player);
        // A gate's number is not added to the stat as it stands. It is divided by the era's
        // divider for that upgrade type, so a gate at 2 adds 2 / divider to the fire rate.
        float divider = GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers[UpgradeType.FireRate];
        Assert.Equal(rate + result / divider, game.Player.GetPlayerShooterController().FireRate, 1e-4f);
        gate.Hit(_hit);
        Assert.Equal(result, gate.Value); // it is closed
    }

    [Fact]
    public void OnlyOneGateOfAPairCanBeTaken()
    {
        using var game = new RunGame();
        // The first two share Z 20 and form a pair; the third stands on the same side at Z 35.
        // Taking the right one must close its neighbour but not the gate in the next row.
        var (left, right) = (Gate(-2.5f, 20), Gate(2.5f, 20));
        var next = Gate(-2.5f, 35);
        right.Interact(game.Player);
        Assert.Equal((false, false, true), (left.IsHittable(), right.IsHittable(), next.IsHittable()));

        StandardGate Gate(float x, float z) => game.Place<StandardGate>(new GateSpawnData { DisplayValue = 10 }, x, z);
    }

    [Fact]
    public void LocksCountHitsAndThrowTheCrowdBackOnce()
    {
        using var game = new RunGame();
        var frozen = game.Place<StandardGate>(new GateSpawnData { DisplayValue = 1, IsLocked = true, LockHealth = 3 });
        var walled = game.Place<LockedGate>(new LockedGateSpawnData { DisplayValue = 1, MaxHealth = 3 }, z: 40);
        var machine = game.Place<TimeMachine>(new TimeMachineSpawnData { IsLocked = true, LockHealth = 3 }, z: 60);
        Assert.True(machine.IsLocked());
        // Three hits use up each lock whatever their damage, and only the fourth reaches the gate:
        // 1 + 5 = 6. If damage wore the lock down, the first hit would open it and the value would
        // end at 16.
        for (int i = 0; i < 4; i++)
        {
            frozen.Hit(_hit);
            walled.Hit(_hit);
            machine.Hit(_hit);
        }

        Assert.Equal((6, 6, false), (frozen.Value, walled.Value, machine.IsLocked()));

        var closed = game.Place<LockedGate>(new LockedGateSpawnData { DisplayValue = 1, MaxHealth = 3 }, z: 80);
        // The first contact with a wall that still stands throws the crowd back, to Z -5 within
        // 0.4 seconds, and leaves the gate open to hits. The second contact closes it.
        closed.Interact(game.Player);
        Assert.True(closed.IsHittable());
        game.Run(0.4f);
        Assert.Equal(-5, game.Player.WorldPosition.Z, 0.01f);
        closed.Interact(game.Player);
        Assert.False(closed.IsHittable());
    }

    /// <summary>
    /// Experience is spent threshold by threshold, starting from one warrior. With 35, the first 10
    /// and the next 20 buy two more, which leaves 5 towards the threshold of 30. With 9 nothing is
    /// bought, and all of it counts towards 10.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 10)]
    [InlineData(9, 1, 9, 10)]
    [InlineData(35, 3, 5, 30)]
    public void SavedExperienceBecomesWarriorsInEveryTimeMachine(int experience, int warriors, int rest, int threshold)
    {
        using var game = new RunGame();
        var machine = game.Place<TimeMachine>(new TimeMachineSpawnData());
        // Set before Init, which turns the saved experience into warriors with these thresholds.
        GameplayRuntimeConfig.Instance.CurrentEra.TimeMachineData.TimeMachineThresholdsForWarriorCount = [10, 20, 30];
        game.Saved.TimeMachineXp = experience;
        // The machine is a child of the manager's object, and its crowd has to follow the
        // manager's warrior count.
        var manager = game.Level.Add(new SceneObject { Components = [new TimeMachineManager()], Children = [machine] }).Get<TimeMachineManager>();
        manager.Init();
        Assert.Equal((warriors, threshold, warriors), (manager.WarriorCount, manager.Threshold, machine.Crowd.Count));
        Assert.Equal(rest / (float)threshold, manager.Progress, 1e-4f);

        // All three cases reach their threshold: 25 of 10, 34 of 10 and 30 of 30. Each gains
        // exactly one warrior and starts again at zero progress, even where 34 would have paid for
        // more.
        manager.Hit(25); // what is too much is lost
        Assert.Equal(rest + 25 >= threshold ? (warriors + 1, 0) : (warriors, (rest + 25) / (float)threshold), (manager.WarriorCount, manager.Progress));
    }

    [Fact]
    public void ATimeMachineLevelsItsWarriorsUpAndHandsThemOver()
    {
        using var game = new RunGame();
        var machine = Machine(20);
        int threshold = machine.TimeMachineData.GetTimeMachineThresholdForWarriorIndex(0);
        // Stops half a point short, so the warrior must still be at level 1. The next 3 points
        // carry him over.
        machine.Hit(new HitInfo(threshold - 0.5f, null));
        Assert.Equal(1, machine.Crowd[0].Level);
        machine.Hit(new HitInfo(3, null));
        // Kept in a local, because he is checked again after he has left the machine for the
        // player's crowd.
        var warrior = machine.Crowd[0];
        Assert.Equal(2, warrior.Level);

        machine.Interact(game.Player);
        // The player's own warrior at level 1 comes first, and the newcomer keeps the level he
        // gained in the machine.
        Assert.Equal([1, 2], game.Crowd.Warriors.Select(member => member.Level));
        game.Run(1);
        Assert.Equal((false, Vector3.Zero), (machine.Active, warrior.LocalAngles));

        TimeMachine Machine(float z)
        {
            var thing = game.Place<TimeMachine>(new TimeMachineSpawnData(), z: z);
            thing.SetTimeMachineLevel(0);
            return thing;
        }
    }

    [Fact]
    public void PicksUpPayAtOnceAndEnemiesWhenTheyFall()
    {
        using var game = new RunGame();
        game.Saved.incomeMultiplier = 1.5f;
        // The saved multiplier was changed behind the manager's back, so the manager is reset
        // before anything pays. The stack then gives 10 * 1.5 = 15.
        CurrencyManager.Instance.ResetIncomeMultipliers();
        game.Place<CoinStack>(new CoinStackSpawnData { Amount = 10 }).Interact(game.Player);
        Assert.Equal(15, game.Saved.money);

        int kills = 0;
        EventBusManager.Instance.GetEventBus<KillEventContext>().Register(new EventBinding<KillEventContext>(_ => kills++));
        var enemy = game.Place<Enemy>(new EnemySpawnData { EnemyLevel = 1, EnemyHealth = 4, CashValue = 6 }).FindBelow<EnemyWarrior>()!;
        // The enemy has 4 health, so 3 damage pays nothing yet. The next point fells him and pays
        // 6 * 1.5 = 9, which makes 24. One more hit on the fallen enemy must neither pay nor count
        // again.
        enemy.Hit(new HitInfo(3, null));
        Assert.Equal((15, 0), (game.Saved.money, kills));
        enemy.Hit(new HitInfo(1, null));
        enemy.Hit(new HitInfo(1, null));
        Assert.Equal((24, 1), (game.Saved.money, kills));

        game.Place<Enemy>(new EnemySpawnData { EnemyLevel = 1, CashValue = 6 }, z: 30).FindBelow<EnemyWarrior>()!.Interact(game.Player);
        Assert.Equal((24, 1), (game.Saved.money, kills)); // run over, not killed
    }

    [Fact]
    public void AnEnemyWhoFightsByTouchTakesTheNearestWithHim()
    {
        using var game = new RunGame();
        // Two are added to the one at the start. One falls with the enemy, so two remain, and the
        // repeated contact must not take another.
        game.Crowd.IncreaseWarriorCount(2);
        var enemy = game.Place<StandingEnemy>(new DungeonStandingEnemySpawnData(), z: 30).FindBelow<StandingWarrior>()!;
        // Found before the contact, while all of them are still alive and in place.
        var nearest = game.Crowd.Warriors.MinBy(warrior => Vector3.Distance(warrior.WorldPosition, enemy.WorldPosition))!;
        enemy.Interact(game.Player);
        enemy.Interact(game.Player);
        Assert.Equal((true, true, 2), (enemy.IsKilled, nearest.IsKilled, game.Crowd.GetAliveWarriorCount()));
    }

    [Fact]
    public void ABlockOnTheWayTakesHitsAndFreesWhatStandsOnIt()
    {
        using var game = new RunGame();
        // Both are placed at the same spot, so the block has to lift the stack and switch its
        // collider off until the block is gone.
        var stack = game.Place<CashStack>(new CashStackSpawnData());
        var block = game.Place<HexOnWay>(new HexOnWaySpawnData { Health = 2 });
        game.Run(0.1f);
        Assert.True(stack.WorldPosition.Y > 0.5f && !stack.Get<Collider>().Active);
        // 100 damage against a health of 2 still takes two hits, because the block counts hits and
        // not damage.
        block.Hit(new HitInfo(100, null));
        Assert.True(block.IsHittable());
        block.Hit(new HitInfo(100, null));
        Assert.Equal((false, true), (block.Active, stack.Get<Collider>().Active));
    }

    [Fact]
    public void AnObstacleBreaksAfterItsContactsAndALethalOneKills()
    {
        using var game = new RunGame();
        var bar = game.Place<Obstacle>(new ObstacleSpawnData { Health = 2 }, x: 3);
        // The bar was placed at X 3 but stands in the middle of the road.
        Assert.Equal(0, bar.WorldPosition.X);
        bar.Interact(game.Player);
        Assert.NotNull(bar.FindBelow<ObstacleSawBlade>());
        // A health of 2 means two contacts: the blade is still there after the first and gone
        // after the second.
        bar.Interact(game.Player);
        Assert.Null(bar.FindBelow<ObstacleSawBlade>());

        game.Crowd.IncreaseWarriorCount(1);
        var blade = game.Place<Obstacle>(new ObstacleSpawnData { IsLethal = true }, z: 30).FindBelow<ObstacleSawBlade>()!;
        var victim = game.Crowd.Warriors[0];
        // The blade is moved onto a warrior and the game is stepped, so here the kill comes from
        // the game's own contact check and not from a call to Interact.
        blade.WorldPosition = victim.WorldPosition;
        game.Run(0.05f);
        Assert.True(victim.IsKilled);
    }

    /// <summary>
    /// Local bounds are added to the object's own X of 1: -2 and 3 become -1 and 4. Without local
    /// bounds the given ones are not used, and the sweep runs from -5 to 5.
    /// </summary>
    [Theory]
    [InlineData(true, true, -1)]
    [InlineData(false, true, 4)]
    [InlineData(true, false, -5)]
    public void SweepsBetweenItsBounds(bool fromLeft, bool isLocal, float start)
    {
        using var game = new RunGame();
        var thing = game.Level.Add(new SceneObject { LocalPosition = new(1, 0, 30) });
        thing.Add(new SpawnableMovementController()).Init(new SpawnableMovementData
        {
            IsHorizontalMoving = true, StartFromLeft = fromLeft, IsLocalBounds = isLocal, HorizontalBounds = new(-2, 3), HorizontalMinDuration = 1, HorizontalMaxDuration = 1,
        });
        Assert.Equal(start, thing.WorldPosition.X, 1e-3f);
        game.Run(1);
        // Both durations are 1, so after a second the object is at the other end. The local ends
        // add up to 3, which makes the far one 3 - start; the others mirror each other around
        // zero.
        Assert.Equal(isLocal ? 3 - start : -start, thing.WorldPosition.X, 0.2f);
    }

    [Fact]
    public void AHitSendsItAheadWhileItSweeps()
    {
        using var game = new RunGame();
        var gate = game.Place<StandardGate>(new GateSpawnData
        {
            DisplayValue = 1,
            spawnableMovementData = new()
            {
                IsHorizontalMoving = true, IsLocalBounds = true, StartFromLeft = true, HorizontalBounds = new(-2, 2), HorizontalMinDuration = 1, HorizontalMaxDuration = 1,
                MoveOnHit = true, MoveOnHitPosition = new(0, 6), VerticalMovementSpeed = 8,
            },
        });
        // The way ahead is 6 at a speed of 8, so it takes 0.75 seconds. The second hit must not
        // add another 6, and Z ends at 20 + 6 = 26.
        gate.Hit(_hit);
        gate.Hit(_hit);
        game.Run(0.5f);
        // The sideways sweep goes on meanwhile: from -2 it is in the middle after half its second
        // and at 2 after the whole.
        Assert.Equal(0, gate.WorldPosition.X, 0.2f);
        game.Run(0.5f);
        Assert.Equal(26, gate.WorldPosition.Z, 1e-3f);
        Assert.Equal(2, gate.WorldPosition.X, 0.2f);
    }

    [Fact]
    public void HidesBelowTheGroundUntilThePlayerComesNear()
    {
        using var game = new RunGame();
        var gate = game.Place<StandardGate>(
            new GateSpawnData { DisplayValue = 1, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 6 } }, z: 12);
        // Init alone hides the gate and sinks it by 3.5. It comes up only once the run has started
        // and the player is within 6 of it.
        Assert.Equal((false, -3.5f), (gate.Active, gate.WorldPosition.Y));
        game.Start();
        game.Run(1.2f);
        Assert.True(gate.Active);
        Assert.Equal(0, gate.WorldPosition.Y, 0.01f);
    }

    /// <summary>
    /// A cube falls for each full 2 points of damage: 35 gives 17 cubes and 1 gives none. Each cube
    /// brings 4 experience, so 17 of them bring 68.
    /// </summary>
    [Theory]
    [InlineData(35, 17)]
    [InlineData(1, 0)]
    public void ATowerThrowsACubeForEachPartOfTheDamageAndTheTimeMachinesGain(float damage, int cubes)
    {
        using var game = new RunGame(era: 3);
        var station = game.Place<XpStation>(new XpStationSpawnData());
        station.Hit(new HitInfo(damage, null)); // the first cubes stand 2 and hold 4
        game.Run(1.2f);
        var manager = game.Level.TimeMachineManager;
        // Progress is a share of the threshold, so multiplying the two gives the experience back.
        Assert.Equal(cubes * 4, manager.Progress * manager.Threshold, 0.01f);

        station.Hit(new HitInfo(1e9f, null)); // ends
        game.Run(1.5f);
        Assert.True(manager.WarriorCount > 1);
    }

    [Theory]
    [InlineData(KeyType.Common, 1, 0)]
    [InlineData(KeyType.Rare, 0, 1)]
    public void IceGivesItsKeyOnlyToWhoShootsItAway(KeyType type, int common, int rare)
    {
        using var game = new RunGame(era: 5);
        // Walking into the ice gives nothing. This is checked below together with the first weak
        // hit, which does not break the second block.
        game.Place<FrozenKey>(new FrozenKeySpawnData { _keyType = type }, z: 30).Interact(game.Player);
        var key = game.Place<FrozenKey>(new FrozenKeySpawnData { _keyType = type });
        key.Hit(new HitInfo(1, null));
        Assert.Equal((0, 0), (game.Saved.CommonKey, game.Saved.RareKey));
        key.Hit(new HitInfo(1e6f, null));
        Assert.Equal((common, rare), (game.Saved.CommonKey, game.Saved.RareKey));
    }
}
