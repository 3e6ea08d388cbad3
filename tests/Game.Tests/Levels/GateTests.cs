using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Levels;

public sealed class GateTests
{
    private static readonly HitInfo _hit = new(5, null);

    /// <summary>From side to side.</summary>
    internal static SpawnableMovementData Slide(float maxX, float seconds) => new()
    {
        IsHorizontalMoving = true,
        IsLocalBounds = true,
        HorizontalBounds = new(-maxX, maxX),
        HorizontalMinDuration = seconds,
        HorizontalMaxDuration = seconds,
    };

    [Theory]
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

    /// <summary>The crowd steers to the gate, in the right lane, at the given distance.</summary>
    [Theory]
    [InlineData(-4, 25, 4, 7)]
    [InlineData(-4, 4, -3.5f, -0.5f)] // too late
    [InlineData(-4, 0, -4, -4)] // its outer warriors hit the gate in passing
    [InlineData(-9, 25, -9, -9)] // too much for any crowd
    public void ABadGateTurnsForACrowdThatRunsAtItUnderFire(float value, float steerAt, float min, float max)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(20);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value }, x: 2.5f, z: 30);
        game.StartRun();
        game.Host.RunUntil(() => game.Player.WorldPosition.Z > 30 - steerAt);
        game.Player.WorldPosition += new Vector3(steerAt > 0 ? 2.5f : 0, 0, 0);
        game.Host.RunUntil(() => game.Player.WorldPosition.Z > 28.8f || !gate.IsHittable());
        Assert.InRange(gate.Value, min, max);
    }

    /// <summary>A hard era's road holds diamonds and no coins.</summary>
    [Theory]
    [InlineData(false, CurrencyType.Coin)]
    [InlineData(true, CurrencyType.Diamond)]
    public void AnIncomeGateRaisesWhatTheRoadHolds(bool isHard, CurrencyType currency)
    {
        using var game = TestGame.OnEmptyRoad(era: 3, isHard: isHard);
        game.StartRun();
        float half = 0.5f * GameContent.Current.Balance.GateDividers[UpgradeType.Income];
        game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = half, UpgradeType = UpgradeType.Income }).Interact(game.Player);
        float before = game.Balance(currency);
        CurrencyManager.Instance.IncreaseCurrency(new(currency, 10, GameMode.MainGame, CurrencyActionSource.InLevel));
        Assert.Equal(15, game.Balance(currency) - before, 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyOneGateOfAPairCanBeTakenEvenIfTheOtherHasBackedAway(bool backsAwayWhenShot)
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

    [Fact]
    public void OnlyOneOfTwoGatesFromUndergroundCanBeTaken()
    {
        using var game = TestGame.OnEmptyRoad();
        var gates = new[] { -2.5f, 2.5f }.Select(x => game.Spawn<StandardGate>(
            new GateSpawnData { DisplayValue = 10, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 27 } }, x, z: 60)).ToList();
        game.StartRun();
        game.WaitUntil(() => game.Player.WorldPosition.Z > 45);
        game.Player.WorldPosition += new Vector3(2.5f, 0, 0);
        game.WaitUntil(() => !gates[1].IsHittable());
        Assert.False(gates[0].IsHittable());
    }

    [Theory]
    [InlineData(0, false)] // a wide crowd only brushes the gate on its right
    [InlineData(2.5f, true)]
    public void ALoneGateCountsOnlyForACrowdThatRunsThroughIt(float playerX, bool isPassed)
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 10 }, x: 2.5f, z: 5);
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
        Assert.Equal(isDodged, GetFireRateGain(game) == 0);
    }

    [Theory]
    [InlineData(-10, 0.3f, true)]
    [InlineData(-10, -2, true)] // its first warriors have just passed the gate
    [InlineData(10, 0.3f, false)]
    [InlineData(10, 3, false)] // the hero, who runs last, is in the frame
    [InlineData(10, 5, true)]
    public void ACrowdMayStillSteerIntoAGoodGateButNotIntoABadOne(float value, float passedBy, bool isUnchanged)
    {
        using var game = TestGame.OnEmptyRoad(save: static save => save.HeroesData.UnlockHero());
        game.Crowd.IncreaseWarriorCount(30);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value }, x: 2.8f, z: 5);
        game.StartRun();
        var player = game.Player.GetPlayerRunnerController().Object;
        game.Host.RunUntil(() => player.WorldPosition.Z > gate.WorldPosition.Z + passedBy);
        player.WorldPosition = player.WorldPosition with { X = 2 };
        game.Wait(0.5f);
        Assert.Equal(isUnchanged, GetFireRateGain(game) == 0);
    }

    [Theory]
    [InlineData(1.5f, true)] // the first warriors are through, but the middle isn't
    [InlineData(0.1f, false)]
    public void ABadGateCanBeDodgedUntilTheCrowdsMiddleReachesIt(float distance, bool isDodged)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(30);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = -10 }, x: 2.5f, z: 15);
        game.StartRun();
        var player = game.Player;
        player.WorldPosition += new Vector3(2, 0, 0);
        game.Host.RunUntil(() => player.WorldPosition.Z > 15 - distance);
        player.WorldPosition = player.WorldPosition with { X = 0 };
        game.Wait(1);
        Assert.Equal(isDodged, GetFireRateGain(game) == 0);
    }

    /// <summary>The crowd steers from one gate to the other when its first warriors are so far before them.</summary>
    [Theory]
    [InlineData(0, 2.2f, true)] // they already seem to stand between the posts
    [InlineData(60, 2.2f, true)]
    [InlineData(60, 3.5f, false)]
    public void TheFirstWarriorsDecideWhichGateOfAPairIsTaken(int warriors, float distance, bool isFirst)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(warriors);
        game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 10 }, x: -2.5f, z: 25);
        game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 10, UpgradeType = UpgradeType.Range }, x: 2.5f, z: 25);
        game.Player.WorldPosition += new Vector3(-2, 0, 0);
        game.StartRun();
        game.Host.RunUntil(() => game.Player.WorldPosition.Z + game.Crowd.GetFront() > 25 - distance);
        game.Player.WorldPosition += new Vector3(4, 0, 0);
        game.Wait(1);
        Assert.Equal((isFirst, !isFirst), (GetFireRateGain(game) > 0, game.Player.GetPlayerShooterController().RangeGain > 0));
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
        Assert.Equal(1.25f, type == UpgradeType.Income ? game.Player.GateIncome : game.Player.GetPlayerShooterController().FireRateGain, 0.2f);
    }

    [Fact]
    public void AGateShowsTheShareThatItAddsToTheStatAsItIsNow()
    {
        using var game = TestGame.OnEmptyRoad();
        GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers[UpgradeType.FireRate] = 10;
        var first = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 5 });
        var second = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 5 }, z: 40);
        Assert.Equal(("+50%", "+50%"), (GetOffer(first), GetOffer(second)));

        game.PlayerData.fireRate = 2;
        PlayerManager.ReportIdleUpgrade();
        Assert.Equal(("+50%", "+50%"), (GetOffer(first), GetOffer(second)));

        first.Interact(game.Player);
        game.Wait(0.1f);
        Assert.Equal("+50%", GetOffer(second));
        second.Interact(game.Player);
        Assert.Equal(4.5f, game.Player.GetPlayerShooterController().FireRate, 1e-4f);
    }

    [Theory]
    [InlineData(UpgradeType.FireRate)]
    [InlineData(UpgradeType.Range)]
    public void ASecondGateSaysByHowMuchTheDamageGrows(UpgradeType type)
    {
        using var game = TestGame.OnEmptyRoad();
        GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers[type] = 10;
        game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 20, UpgradeType = type }).Interact(game.Player);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 5, UpgradeType = type }, z: 40);
        game.Wait(0.1f);
        var shooter = game.Player.GetPlayerShooterController();
        float before = shooter.GetFullDamagePerSecond();
        string sign = GetOffer(gate);
        gate.Interact(game.Player);
        Assert.Equal($"+{100 * (shooter.GetFullDamagePerSecond() / before - 1):0}%", sign);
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

    /// <summary>The crowd runs at one half of the gate, where its frame must be on all the time.</summary>
    [Theory]
    [InlineData(1.1f)]
    [InlineData(2.3f)]
    public void TheSignOfASlidingGateStandsWhereTheCrowdWillMeetIt(float seconds)
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 5, spawnableMovementData = Slide(2.5f, seconds) }, x: 0, z: 50);
        var sign = gate.FindInTree<OfferSign>()!;
        game.Wait(0.5f);
        Assert.Equal(gate.WorldPosition.X, sign.WorldPosition.X, 0.1f);
        game.StartRun();
        game.Wait(0.5f);
        float x = sign.WorldPosition.X;
        game.Player.WorldPosition = game.Player.WorldPosition with { X = x - 1.7f * MathF.Sign(x) };
        game.Host.RunUntil(() => gate.WorldPosition.Z - game.Player.WorldPosition.Z < ChosenFrame.Distance - 1);
        while (gate.IsHittable())
        {
            Assert.True(sign.FindInTree<ChosenFrame>()!.IsShown);
            game.Wait(0.05f);
        }

        Assert.Equal(gate.WorldPosition.X, x, 0.4f);
        Assert.True(GetFireRateGain(game) > 0);
    }

    [Fact]
    public void AnEmergingGateStaysUndergroundUntilThePlayerIsNear()
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(
            new GateSpawnData { DisplayValue = 1, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 6 } }, x: 4, z: 12);
        Assert.Equal((false, -3.5f), (gate.Active, gate.WorldPosition.Y));
        game.StartRun();
        game.Wait(1.2f);
        Assert.True(gate.Active);
        Assert.Equal(0, gate.WorldPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(-4, "Shoot for")]
    [InlineData(-30, "Avoid!")]
    [InlineData(4, "Fire Rate")]
    public void AGateSaysWhatItGivesOrWhatToDoAboutIt(float value, string title)
    {
        using var game = TestGame.OnEmptyRoad();
        Assert.Equal(title, GetTitle(game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value })));
    }

    /// <summary>For a crowd that steers to a bad gate at any distance, and then runs straight at it.</summary>
    [Theory]
    [InlineData(-4, 4)]
    [InlineData(-7, 4)]
    [InlineData(-7, 30)]
    public void ABadGateGivesWhatItsSignPromises(float value, int warriors)
    {
        var values = new List<float>();
        for (int steerAt = 12; steerAt > 2; steerAt--)
        {
            using var game = TestGame.OnEmptyRoad();
            game.Crowd.IncreaseWarriorCount(warriors);
            var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value }, x: 2.5f, z: 40);
            game.Player.WorldPosition += new Vector3(-2.5f, 0, 0);
            game.StartRun();
            game.WaitUntil(() => game.Player.WorldPosition.Z > 40 - steerAt);
            game.Player.WorldPosition += new Vector3(5, 0, 0);
            game.Wait(0.05f);
            bool isPromised = GetOffer(gate).StartsWith('+');
            game.WaitUntil(() =>
            {
                Assert.True(!gate.IsHittable() || GetOffer(gate).StartsWith('+') == isPromised, $"{steerAt}");
                return !gate.IsHittable();
            });
            Assert.Equal(isPromised, gate.Value > 0);
            values.Add(gate.Value);
        }

        Assert.InRange(values[0], -value, -2 * value); // good gates rise under fire
        Assert.Equal(values.OrderDescending(), values); // whoever comes too late loses less the earlier he comes
        Assert.InRange(values[^1], value, 0);
    }

    [Fact]
    public void ABadGateStaysAsItIsWhileTheFallenCrowdWaitsToBeRevived()
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = -7 }, z: 20);
        game.StartRun();
        game.WaitUntil(() => gate.Value > -4);
        float value = gate.Value;
        game.Player.Kill();
        game.Wait(2);
        Assert.Equal(value, gate.Value, 0.3f);
    }

    /// <summary>Otherwise bad gates would turn good in passing.</summary>
    [Fact]
    public void ABadGateStaysBadForACrowdThatCrossesItsLane()
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = -4 }, x: 2.5f, z: 30);
        game.StartRun();
        game.Host.RunUntil(() => game.Player.WorldPosition.Z > 20);
        game.Player.WorldPosition += new Vector3(2.5f, 0, 0);
        gate.Hit(_hit);
        game.Player.WorldPosition += new Vector3(-5, 0, 0);
        game.Host.RunUntil(() => game.Player.WorldPosition.Z > 26);
        Assert.Equal(("-20%", "Avoid!"), (GetOffer(gate), GetTitle(gate)));
    }

    [Fact]
    public void WhatASignHasPromisedWaitsForACrowdThatStepsAside()
    {
        using var game = TestGame.OnEmptyRoad();
        GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers[UpgradeType.FireRate] = 20;
        game.Crowd.IncreaseWarriorCount(20);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = -4 }, x: 2.5f, z: 30);
        game.Player.WorldPosition += new Vector3(2.5f, 0, 0);
        game.StartRun();
        game.Host.RunUntil(() => GetTitle(gate) == "Fire Rate");
        game.Player.WorldPosition += new Vector3(-5, 0, 0);
        while (game.Player.WorldPosition.Z < 29)
        {
            game.Wait(0.05f);
            Assert.Equal("+20%", GetOffer(gate));
        }

        game.Player.WorldPosition += new Vector3(5, 0, 0);
        game.Host.RunUntil(() => !gate.IsHittable());
        Assert.Equal(0.2f, GetFireRateGain(game), 1e-3f);
    }

    /// <summary>Twenty warriors run straight at the wall, are thrown back once and come again.</summary>
    [Theory]
    [InlineData(20, 0, "Will open!", true)]
    [InlineData(60, 2, "Will open!", true)] // many shots miss
    [InlineData(80, 0, "Too hard!", false)]
    public void AWallSaysWhetherTheCrowdWillBreakIt(int health, float aside, string text, bool opens)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(20);
        var gate = game.Spawn<LockedGate>(new LockedGateSpawnData { DisplayValue = 5, MaxHealth = health }, x: aside, z: 30);
        var locker = gate.FindInTree<GateLocker>()!;
        game.StartRun();
        game.Host.RunUntil(() => game.Player.WorldPosition.Z > 14);
        while (gate.IsHittable() && locker.IsLocked)
        {
            Assert.Equal(text, gate.FindInTree<WallHealth>()!.FindInTree<Label>()!.Text);
            game.Wait(0.05f);
        }

        game.Host.RunUntil(() => !gate.IsHittable());
        Assert.Equal(opens, GetFireRateGain(game) > 0);
    }

    private static string GetOffer(StandardGate gate) => gate.FindInTree<OfferSign>()!.Children.OfType<Label>().Last().Text;

    private static string GetTitle(StandardGate gate) => gate.FindInTree<OfferSign>()!.Children.OfType<Label>().SkipLast(1).Last().Text;

    private static float GetFireRateGain(TestGame game) => game.Player.GetPlayerShooterController().FireRateGain;
}
