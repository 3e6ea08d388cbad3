using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Levels;

public sealed class RoadObjectTests
{
    private static readonly HitInfo _hit = new(5, null);

    [Theory]
    [InlineData(-3, 5, 2)]
    [InlineData(-3, 1, -2)]
    [InlineData(0, 0, 0)]
    [InlineData(10, 5, 15)]
    public void HitsRaiseAGatesValueAndPassingAppliesIt(float value, float damage, float result)
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value, UpgradeType = UpgradeType.FireRate });
        gate.Hit(new HitInfo(damage, null));
        Assert.Equal(result, gate.Value);

        float rate = game.Player.GetPlayerShooterController().FireRate;
        gate.Interact(game.Player);
        float divider = GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers[UpgradeType.FireRate];
        Assert.Equal(rate + result / divider, game.Player.GetPlayerShooterController().FireRate, 1e-4f);
        gate.Hit(_hit);
        Assert.Equal(result, gate.Value); // a used gate ignores hits
    }

    /// <summary>A hard era's road holds diamonds and no coins.</summary>
    [Theory]
    [InlineData(false, CurrencyType.Coin)]
    [InlineData(true, CurrencyType.Diamond)]
    public void AnIncomeGateRaisesWhatTheRoadHolds(bool isHard, CurrencyType currency)
    {
        using var game = TestGame.OnEmptyRoad(era: 3, isHard: isHard);
        game.StartRun();
        game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 0.5f * GameContent.Current.Balance.GateDividers[UpgradeType.Income], UpgradeType = UpgradeType.Income }).Interact(game.Player);
        float before = game.Balance(currency);
        CurrencyManager.Instance.IncreaseCurrency(new(currency, 10, GameMode.MainGame, CurrencyActionSource.InLevel));
        Assert.Equal(15, game.Balance(currency) - before, 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyOneGateOfAPairCanBeTaken(bool backsAwayWhenShot)
    {
        using var game = TestGame.OnEmptyRoad();
        var left = Gate(-2.5f, 20);
        var right = Gate(2.5f, 20);
        var next = Gate(-2.5f, 35);
        left.Hit(_hit);
        game.Wait(1);
        right.Interact(game.Player);
        Assert.Equal((false, false, true), (left.IsHittable(), right.IsHittable(), next.IsHittable()));

        StandardGate Gate(float x, float z) => game.Spawn<StandardGate>(
            new GateSpawnData
            {
                DisplayValue = 10,
                spawnableMovementData = new() { MoveOnHit = backsAwayWhenShot, MoveOnHitPosition = new(0, 6), VerticalMovementSpeed = 8 },
            },
            x,
            z);
    }

    [Theory]
    [InlineData(0, false)] // a wide crowd only brushes the gate on its right
    [InlineData(2.5f, true)]
    public void ALoneGateCountsOnlyForACrowdThatRunsThroughIt(float playerX, bool isPassed)
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = -10 }, x: 2.5f, z: 5);
        game.Player.GetPlayerRunnerController().Object.WorldPosition += new Vector3(playerX, 0, 0);
        game.Wait(0.1f);
        gate.Interact(game.Player);
        Assert.Equal(!isPassed, gate.IsHittable());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1.2f, true)]
    public void ASmallGateCanBeDodged(float gateX, bool isDodged)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(60);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = -10 }, gateX, z: 5);
        gate.Setup(new GateSpawnData { DisplayValue = -10, position = gate.WorldPosition, scale = new Vector3(0.5f) });
        game.StartRun();
        game.Wait(2);
        Assert.Equal(isDodged, gate.IsHittable());
    }

    [Theory]
    [InlineData(-10, true)]
    [InlineData(10, false)]
    public void ACrowdMaySteerBackBehindABadGateThatItHasDodged(float value, bool isUntouched)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(30);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value }, x: 2.8f, z: 5);
        game.StartRun();
        var player = game.Player.GetPlayerRunnerController().Object;
        game.Host.RunUntil(() => player.WorldPosition.Z > gate.WorldPosition.Z + 0.3f);
        player.WorldPosition = player.WorldPosition with { X = 2 };
        game.Wait(0.1f);
        Assert.Equal(isUntouched, gate.IsHittable());
    }

    [Fact]
    public void TheFirstWarriorsOfALargeCrowdTakeAGate()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(60);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 10 }, z: 25);
        game.StartRun();
        game.Host.RunUntil(() => !gate.IsHittable());
        Assert.InRange(gate.WorldPosition.Z - game.Player.WorldPosition.Z, game.Crowd.GetFront() - 0.5f, game.Crowd.GetFront());
        Assert.True(game.Crowd.GetFront() > game.Player.GetColliderRadius() + 1);
    }

    [Theory]
    [InlineData(UpgradeType.FireRate)]
    [InlineData(UpgradeType.Income)]
    public void AGateFromUndergroundGivesWhatItsSignSays(UpgradeType type)
    {
        using var game = TestGame.OnEmptyRoad();
        var buried = new SpawnableMovementData { IsEmergeFromGround = true, DistanceToEmerge = 6 };
        float half = 0.5f * GameContent.Current.Balance.GateDividers[type];
        game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = half, UpgradeType = type }, z: 5);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = half, UpgradeType = type, spawnableMovementData = buried }, z: 20);
        (game.PlayerData.fireRate, game.PlayerData.incomeMultiplier) = (2, 3);
        PlayerManager.ReportIdleUpgrade();
        CurrencyManager.Instance.ResetIncomeMultipliers();
        game.StartRun();
        game.Host.RunUntil(() => gate.Active && !gate.IsHittable());
        Assert.Equal(1, type == UpgradeType.Income ? game.Player.IncomeGain : game.Player.GetPlayerShooterController().FireRateGain, 0.2f);
    }

    /// <summary>The crowd's outer warriors count, but no crowd is wide enough for both sides of the road.</summary>
    [Theory]
    [InlineData(10, 2.7f, true)]
    [InlineData(64, 3, true)]
    [InlineData(10, 3.5f, false)]
    [InlineData(64, 3.5f, false)]
    public void ATimeMachineIsTakenByTheCrowdsEdge(int warriors, float machineX, bool isTaken)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(warriors);
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), machineX, z: 5);
        machine.SetTimeMachineLevel(1);
        int before = game.Crowd.Warriors.Count;
        game.StartRun();
        game.Wait(2);
        Assert.Equal(isTaken ? before + 2 : before, game.Crowd.Warriors.Count);
    }

    [Theory]
    [InlineData(-2.5f, 0)]
    [InlineData(2.5f, 1)]
    [InlineData(3.4f, 1, 2)]
    public void WhatTheCrowdWillTakeIsFramed(float playerX, params int[] framed)
    {
        using var game = TestGame.OnEmptyRoad();
        SceneObject[] objects =
        [
            game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 1 }, x: -2.5f, z: 12),
            game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = -1 }, x: 2.5f, z: 12),
            game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 5.4f, z: 8),
        ];
        game.Player.GetPlayerRunnerController().Object.WorldPosition += new Vector3(playerX, 0, 0);
        game.Wait(0.1f);
        Assert.Equal(framed, Enumerable.Range(0, 3).Where(i => objects[i].FindInTree<ChosenFrame>()!.IsShown));
    }

    [Fact]
    public void AGateGivesTheShareThatItShowsWhateverWasBoughtOrPassedBefore()
    {
        using var game = TestGame.OnEmptyRoad();
        GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers[UpgradeType.FireRate] = 10;
        var first = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 5 });
        var second = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 5 }, z: 40);
        Assert.Equal(("+50%", "+50%"), (Sign(first), Sign(second)));

        game.PlayerData.fireRate = 2;
        PlayerManager.ReportIdleUpgrade();
        Assert.Equal(("+50%", "+50%"), (Sign(first), Sign(second)));

        first.Interact(game.Player);
        Assert.Equal("+50%", Sign(second));
        Assert.Equal(3, game.Player.GetPlayerShooterController().FireRate, 1e-4f);

        static string Sign(StandardGate gate) => gate.FindInTree<GateSign>()!.Children.OfType<Label>().Last().Text;
    }

    [Fact]
    public void ABlockCostsWarriorsWhenTheCrowdRunsOn()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(3);
        var block = game.Spawn<HexOnWay>(new HexOnWaySpawnData { Health = 11 });
        block.Interact(game.Player);
        Assert.Equal((4, true), (game.Crowd.Warriors.Count, block.Active));
        block.Interact(game.Player);
        Assert.Equal((2, false), (game.Crowd.Warriors.Count, block.Active));

        game.Spawn<HexOnWay>(new HexOnWaySpawnData { Health = 90 }, z: 40).Interact(game.Player);
        Assert.Equal(2, game.Crowd.Warriors.Count);
    }

    [Fact]
    public void LocksCountHitsAndKnockTheCrowdBackOnce()
    {
        using var game = TestGame.OnEmptyRoad();
        var frozen = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 1, IsLocked = true, LockHealth = 3 });
        var walled = game.Spawn<LockedGate>(new LockedGateSpawnData { DisplayValue = 1, MaxHealth = 3 }, z: 40);
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData { IsLocked = true, LockHealth = 3 }, z: 60);
        Assert.True(machine.IsLocked());
        for (int i = 0; i < 4; i++)
        {
            frozen.Hit(_hit);
            walled.Hit(_hit);
            machine.Hit(_hit);
        }

        Assert.Equal((6, 6, false), (frozen.Value, walled.Value, machine.IsLocked()));

        var closed = game.Spawn<LockedGate>(new LockedGateSpawnData { DisplayValue = 1, MaxHealth = 3 }, z: 80);
        closed.Interact(game.Player);
        Assert.True(closed.IsHittable());
        game.Wait(0.4f);
        Assert.Equal(-5, game.Player.WorldPosition.Z, 0.01f);
        closed.Interact(game.Player);
        Assert.False(closed.IsHittable());
    }

    [Theory]
    [InlineData(0, 1, 0, 10)]
    [InlineData(9, 1, 9, 10)]
    [InlineData(35, 3, 5, 30)]
    public void SavedExperienceBecomesWarriorsInEveryTimeMachine(int experience, int warriors, int rest, int threshold)
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData());
        GameplayRuntimeConfig.Instance.CurrentEra.TimeMachineData.TimeMachineThresholdsForWarriorCount = [10, 20, 30];
        game.PlayerData.TimeMachineXp = experience;
        var manager = game.Level.Add(new SceneObject { Components = [new TimeMachineManager()], Children = [machine] }).Get<TimeMachineManager>();
        manager.Init();
        Assert.Equal((warriors, threshold, warriors), (manager.WarriorCount, manager.Threshold, machine.Crowd.Count));
        Assert.Equal(rest / (float)threshold, manager.Progress, 1e-4f);

        manager.Hit(25); // excess experience is discarded
        Assert.Equal(rest + 25 >= threshold ? (warriors + 1, 0) : (warriors, (rest + 25) / (float)threshold), (manager.WarriorCount, manager.Progress));
    }

    [Fact]
    public void ATimeMachineLevelsItsWarriorsUpAndHandsThemOver()
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = Machine(20);
        int threshold = machine.TimeMachineData.GetTimeMachineThresholdForWarriorIndex(0);
        machine.Hit(new HitInfo(threshold - 0.5f, null));
        Assert.Equal(1, machine.Crowd[0].Level);
        machine.Hit(new HitInfo(3, null));
        var warrior = machine.Crowd[0];
        Assert.Equal(2, warrior.Level);

        machine.Interact(game.Player);
        Assert.Equal([1, 2], game.Crowd.Warriors.Select(member => member.Level));
        game.Wait(1);
        Assert.Equal((false, Vector3.Zero, game.Crowd.Warriors[0].LocalScale), (machine.Active, warrior.LocalAngles, warrior.LocalScale));

        TimeMachine Machine(float z)
        {
            var obj = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), z: z);
            obj.SetTimeMachineLevel(0);
            return obj;
        }
    }

    [Fact]
    public void PickupsPayOnContactAndEnemiesPayWhenKilled()
    {
        using var game = TestGame.OnEmptyRoad();
        game.PlayerData.incomeMultiplier = 1.5f;
        CurrencyManager.Instance.ResetIncomeMultipliers();
        var coins = game.Spawn<CoinStack>(new CoinStackSpawnData { Amount = 10 });
        game.Wait(0.1f);
        Assert.Equal("15", coins.FindInTree<Label>()!.Text);
        coins.Interact(game.Player);
        Assert.Equal(15, game.PlayerData.money);

        int kills = 0;
        EventBusManager.Instance.GetEventBus<KillEventContext>().Register(new EventBinding<KillEventContext>(_ => kills++));
        var enemy = game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, EnemyHealth = 4, CashValue = 6 }).FindInTree<EnemyWarrior>()!;
        enemy.Hit(new HitInfo(3, null));
        Assert.Equal((15, 0), (game.PlayerData.money, kills));
        enemy.Hit(new HitInfo(1, null));
        enemy.Hit(new HitInfo(1, null));
        Assert.Equal((24, 1), (game.PlayerData.money, kills));

        game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, CashValue = 6 }, z: 30).FindInTree<EnemyWarrior>()!.Interact(game.Player);
        Assert.Equal((24, 1), (game.PlayerData.money, kills)); // run over, not killed
    }

    [Fact]
    public void CoinStacksGrowWithTheErasBestRun()
    {
        Assert.InRange(Collect(highScore: 14) / Collect(highScore: 0), 8, 16);

        static float Collect(int highScore)
        {
            using var game = TestGame.Start(level: 2, era: 2, save: save => save.PlayerData.highScore = highScore);
            game.Level.FindInTree<CoinStack>()!.Interact(game.Player);
            return game.PlayerData.money;
        }
    }

    [Fact]
    public void EnemiesWaitForTheRunToStart()
    {
        using var game = TestGame.OnEmptyRoad();
        var enemy = game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, FireRate = 2 }).FindInTree<EnemyWarrior>()!;
        game.Wait(2);
        Assert.False(enemy.WarriorAnimationController.IsAttacking);
        game.StartRun();
        Assert.True(enemy.WarriorAnimationController.IsAttacking);
    }

    [Theory]
    [InlineData(nameof(Enemy), 10, 1)]
    [InlineData(nameof(Enemy), 50, 4)]
    [InlineData(nameof(StandingEnemy), 50, 4)]
    [InlineData(nameof(KamikazeEnemy), 50, 4)]
    public void RunningIntoAnEnemyCostsAPartOfTheCrowdOnce(string kind, int crowd, int lost)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(crowd - game.Crowd.GetAliveWarriorCount());
        RoadEnemyWarrior enemy = kind switch
        {
            nameof(Enemy) => game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1 }, z: 30).FindInTree<EnemyWarrior>()!,
            nameof(StandingEnemy) => game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData(), z: 30).FindInTree<StandingWarrior>()!,
            _ => game.Spawn<KamikazeEnemy>(new DungeonKamikazeEnemySpawnData(), z: 30).FindInTree<KamikazeWarrior>()!,
        };
        enemy.Interact(game.Player);
        enemy.Interact(game.Player);
        Assert.Equal((true, crowd - lost), (enemy.IsKilled, game.Crowd.GetAliveWarriorCount()));
    }

    [Fact]
    public void AMeleeEnemyDiesWithTheNearestWarrior()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(2);
        var enemy = game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData(), z: 30).FindInTree<StandingWarrior>()!;
        var nearest = game.Crowd.Warriors.MinBy(warrior => Vector3.Distance(warrior.WorldPosition, enemy.WorldPosition))!;
        enemy.Interact(game.Player);
        enemy.Interact(game.Player);
        Assert.Equal((true, true, 2), (enemy.IsKilled, nearest.IsKilled, game.Crowd.GetAliveWarriorCount()));
    }

    [Fact]
    public void BreakingARoadBlockReleasesThePickupOnTop()
    {
        using var game = TestGame.OnEmptyRoad();
        var stack = game.Spawn<CashStack>(new CashStackSpawnData());
        var block = game.Spawn<HexOnWay>(new HexOnWaySpawnData { Health = 2 });
        game.Wait(0.1f);
        Assert.True(stack.WorldPosition.Y > 0.5f && !stack.Get<Collider>().Active);
        block.Hit(new HitInfo(100, null));
        Assert.True(block.IsHittable());
        block.Hit(new HitInfo(100, null));
        Assert.Equal((false, true), (block.Active, stack.Get<Collider>().Active));
    }

    [Fact]
    public void AnObstacleBreaksAfterItsContactsAndALethalOneKills()
    {
        using var game = TestGame.OnEmptyRoad();
        var bar = game.Spawn<Obstacle>(new ObstacleSpawnData { Health = 2 }, x: 3);
        Assert.Equal(0, bar.WorldPosition.X);
        bar.Interact(game.Player);
        Assert.NotNull(bar.FindInTree<ObstacleSawBlade>());
        bar.Interact(game.Player);
        Assert.Null(bar.FindInTree<ObstacleSawBlade>());

        game.Crowd.IncreaseWarriorCount(1);
        var blade = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true }, z: 30).FindInTree<ObstacleSawBlade>()!;
        var victim = game.Crowd.Warriors[0];
        blade.WorldPosition = victim.WorldPosition;
        game.Wait(0.05f);
        Assert.True(victim.IsKilled);
    }

    [Fact]
    public void ALethalBladeGoesBluntOnAPartOfTheCrowd()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(19);
        var obstacle = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true }, z: 30);
        game.Crowd.Warriors.ToList().ForEach(obstacle.Kill);
        Assert.Equal(17, game.Crowd.Warriors.Count);
    }

    [Theory]
    [InlineData(true, true, -1)]
    [InlineData(false, true, 4)]
    [InlineData(true, false, -5)]
    public void AMovingObjectSweepsBetweenItsBounds(bool fromLeft, bool isLocal, float start)
    {
        using var game = TestGame.OnEmptyRoad();
        var obj = game.Level.Add(new SceneObject { LocalPosition = new(1, 0, 30) });
        obj.Add(new SpawnableMovementController()).Init(new SpawnableMovementData
        {
            IsHorizontalMoving = true,
            StartFromLeft = fromLeft,
            IsLocalBounds = isLocal,
            HorizontalBounds = new(-2, 3),
            HorizontalMinDuration = 1,
            HorizontalMaxDuration = 1,
        });
        Assert.Equal(start, obj.WorldPosition.X, 1e-3f);
        game.Wait(1);
        Assert.Equal(isLocal ? 3 - start : -start, obj.WorldPosition.X, 0.2f);
    }

    [Fact]
    public void AHitPushesASweepingGateForward()
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData
        {
            DisplayValue = 1,
            spawnableMovementData = new()
            {
                IsHorizontalMoving = true,
                IsLocalBounds = true,
                StartFromLeft = true,
                HorizontalBounds = new(-2, 2),
                HorizontalMinDuration = 1,
                HorizontalMaxDuration = 1,
                MoveOnHit = true,
                MoveOnHitPosition = new(0, 6),
                VerticalMovementSpeed = 8,
            },
        });
        gate.Hit(_hit);
        gate.Hit(_hit);
        game.Wait(0.5f);
        Assert.Equal(0, gate.WorldPosition.X, 0.2f);
        game.Wait(0.5f);
        Assert.Equal(26, gate.WorldPosition.Z, 1e-3f);
        Assert.Equal(2, gate.WorldPosition.X, 0.2f);
    }

    [Fact]
    public void AnEmergingGateStaysUndergroundUntilThePlayerIsNear()
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(
            new GateSpawnData { DisplayValue = 1, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 6 } }, z: 12);
        Assert.Equal((false, -3.5f), (gate.Active, gate.WorldPosition.Y));
        game.StartRun();
        game.Wait(1.2f);
        Assert.True(gate.Active);
        Assert.Equal(0, gate.WorldPosition.Y, 0.01f);
    }

    [Fact]
    public void AnEmergingShooterStartsWhollyUnderground()
    {
        using var game = TestGame.OnEmptyRoad();
        var enemy = game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 6 } }, z: 12);
        Assert.False(enemy.Active);
        Assert.InRange(enemy.WorldPosition.Y, -8, -2.5f);
        game.StartRun();
        game.Host.RunUntil(() => enemy.Active);
        game.Wait(1);
        Assert.Equal(0, enemy.WorldPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(27, 13)]
    [InlineData(1, 0)]
    public void AnXpStationTurnsDamageIntoCubesThatChargeTimeMachines(float damage, int cubes)
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var station = game.Spawn<XpStation>(new XpStationSpawnData());
        station.Hit(new HitInfo(damage, null)); // the first cubes have 2 health and give 4 experience each
        game.Wait(XpCube.FlightDuration + 0.1f);
        var manager = game.Level.TimeMachineManager;
        Assert.Equal(cubes * 4, manager.Progress * manager.Threshold, 0.01f);

        station.Hit(new HitInfo(1e9f, null)); // huge damage must not cause an endless loop
        game.Wait(XpCube.FlightDuration + 0.2f);
        Assert.True(manager.WarriorCount > 1);
    }

    [Fact]
    public void ThePassedSignOfATimeMachineStaysHiddenWhenTheMachineGrows()
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 5, z: 3);
        game.StartRun();
        game.Host.RunUntil(() => game.Player.WorldPosition.Z > machine.WorldPosition.Z + 1);
        machine.SetTimeMachineLevel(2);
        game.Wait(0.3f);
        Assert.Equal(("+3", 0), (machine.FindInTree<WorthSign>()!.Amount, machine.FindInTree<WorthSign>()!.Alpha));
    }

    [Fact]
    public void TheProgressStaysFullOnceTimeMachinesHoldNoMore()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var sign = game.Spawn<XpStation>(new XpStationSpawnData()).FindInTree<WorthSign>()!;
        var manager = game.Level.TimeMachineManager;
        while (manager.WarriorCount < TimeMachine.MaxCrowdLimit)
        {
            manager.Hit(manager.Threshold);
        }

        manager.Hit(1);
        game.Wait(0.1f);
        Assert.Equal((1, "Max", 1), (manager.Progress, sign.Amount, sign.Alpha));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnXpStationWithNothingToGiveDisappearsBeforeTheRunButNotWhenTheCrowdFalls(bool isRunLost)
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var station = game.Spawn<XpStation>(new XpStationSpawnData(), z: 40);
        var manager = game.Level.TimeMachineManager;
        if (isRunLost)
        {
            game.StartRun();
        }

        while (!manager.AreMachinesFull)
        {
            manager.Hit(manager.Threshold);
        }

        if (isRunLost)
        {
            game.Player.Kill();
        }

        game.Wait(0.1f);
        Assert.Equal(isRunLost, station.Active);
    }

    [Fact]
    public void AnXpStationSaysWhatHasBeenEarnedSoFar()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var station = game.Spawn<XpStation>(new XpStationSpawnData(), z: 40);
        var sign = station.FindInTree<WorthSign>()!;
        var manager = game.Level.TimeMachineManager;
        manager.Hit(manager.Threshold / 2 - 4); // the first cube gives 4
        station.Hit(new HitInfo(2, null));
        game.Wait(0.1f);
        Assert.Equal($"{100 * (manager.Threshold / 2) / manager.Threshold}% full", sign.Note.Text);

        int warriors = manager.WarriorCount;
        station.Hit(new HitInfo(manager.Threshold / 2 + 4, null));
        foreach (float seconds in (ReadOnlySpan<float>)[0.1f, XpCube.FlightDuration + 0.2f]) // before and after the cubes arrive
        {
            game.Wait(seconds);
            Assert.Equal(("+1", "Earned!"), (sign.Amount, sign.Note.Text));
        }

        Assert.Equal(warriors + 1, manager.WarriorCount);
    }

    /// <summary>One who shoots takes a warrior before he is reached.</summary>
    [Theory]
    [InlineData(false, 42, 3)]
    [InlineData(true, 42, 4)]
    [InlineData(true, 10, 2)]
    public void AnEnemyInTheWaySaysHowManyWarriorsHeWillTake(bool shoots, int crowd, int victims)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(crowd);
        Spawnable enemy = shoots
            ? game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 9, EnemyHealth = 1_000_000_000, FireRate = 0.6f, Range = 0.7f }, z: 40)
            : game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData { Level = 1, Health = 1e9f }, z: 40);
        var warrior = enemy.FindInTree<RoadEnemyWarrior>()!;
        var sign = enemy.FindInTree<StrikeLabel>()!;
        game.StartRun();
        game.WaitUntil(() => sign.LocalScale.X > 0);
        int fallen = game.Crowd.Fallen;
        Assert.Equal($"-{victims}", sign.FindInTree<Canvas>()!.Children.OfType<Label>().Single().Text);
        game.WaitUntil(() => warrior.IsKilled);
        Assert.Equal(victims, game.Crowd.Fallen - fallen);
    }

    [Fact]
    public void AnEnemyFromTheGroundIsSeenBeforeHeCanBeShot()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, EnemyHealth = 6, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 20 } }, z: 19);
        game.StartRun();
        game.Wait(0.3f);
        var enemy = game.Level.FindInTree<EnemyWarrior>()!;
        var collider = enemy.Get<Collider>();
        Assert.False(collider.Active);
        game.Wait(1);
        Assert.True(collider.Active);
    }

    [Theory]
    [InlineData(-3, true)]
    [InlineData(-30, false)]
    [InlineData(3, false)]
    public void ABadGateAsksForShotsThatCanTurnIt(float value, bool asks)
    {
        using var game = TestGame.OnEmptyRoad();
        var sign = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value }).FindInTree<GateSign>()!;
        Assert.Equal(asks, sign.Children.OfType<Label>().Any(static label => label is { Text: WorthSign.Shoot, Alpha: > 0 }));
    }

    [Fact]
    public void AnXpStationMergesCubesWhileEarlierThrowsAreStillInItsWindow()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var station = game.Spawn<XpStation>(new XpStationSpawnData());
        station.Hit(new HitInfo(2, null)); // the first cubes have 2 health
        game.Wait(0.3f);
        station.Hit(new HitInfo(2 * 23, null));
        game.Wait(0.15f); // only the first throw has left the window
        station.Hit(new HitInfo(2 * 10, null));
        game.Wait(0.1f);

        Assert.Equal(1 + 23 + 1 + 1, XpCube.Template.Pool.CreatedCount - XpCube.Template.Pool.IdleCount); // the last nine fly as one
    }

    [Fact]
    public void AMergedCubeIsWorthTheHealthOfTheCubesInIt()
    {
        using var game = TestGame.OnEmptyRoad(era: 4);
        game.Spawn<XpStation>(new XpStationSpawnData()).Hit(new HitInfo(2 * 30, null)); // 24 cubes fly singly, 6 as one
        var manager = game.Level.TimeMachineManager;
        game.Host.RunUntil(() => manager.Progress > 0);
        float beforeMergedCube = manager.Progress * manager.Threshold;
        game.Wait(0.2f);

        Assert.Equal(6 * 2, manager.Progress * manager.Threshold - beforeMergedCube, 0.01f);
    }

    [Fact]
    public void AnXpStationDisappearsOnceTheCrowdHasPassedIt()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var station = game.Spawn<XpStation>(new XpStationSpawnData(), x: 9, z: 8);
        game.StartRun();
        game.Wait(0.8f);
        Assert.True(station.IsHittable());
        game.Wait(1.6f);
        Assert.False(station.Active);
    }

    [Theory]
    [InlineData(KeyType.Common, 1, 0)]
    [InlineData(KeyType.Rare, 0, 1)]
    public void AFrozenKeyIsGrantedOnlyWhenItsIceIsDestroyed(KeyType type, int common, int rare)
    {
        using var game = TestGame.OnEmptyRoad(era: 5);
        game.Spawn<FrozenKey>(new FrozenKeySpawnData { _keyType = type }, z: 30).Interact(game.Player);
        var key = game.Spawn<FrozenKey>(new FrozenKeySpawnData { _keyType = type });
        key.Hit(new HitInfo(1, null));
        Assert.Equal((0, 0), (game.PlayerData.CommonKey, game.PlayerData.RareKey));
        key.Hit(new HitInfo(1e6f, null));
        Assert.Equal((common, rare), (game.PlayerData.CommonKey, game.PlayerData.RareKey));
    }
}
