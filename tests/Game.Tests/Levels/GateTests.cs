/*
 * Tests what gates do to the player's crowd when shot at and walked through, and how locks and
 * movement change that. Each test spawns gates on an empty road in its own TestGame, then calls
 * Hit and Interact directly or starts the run and lets the player reach them. The effect is read
 * from the gate's value and position and from CrowdStatsController, whose fire rate begins at 1.
 * Time passes in Wait and WaitUntil, so hits in a row land at the same moment.
 */
using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Levels;

public sealed class GateTests
{
    private static readonly HitInfo _hit = new(5, null);

    /// <summary>
    /// The label is rounded but the value stays exact: 2.5 reads +2, and 1200 hit for 34.4 is
    /// 1234.4 and reads +1.2K. Zero has no sign.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "0")]
    [InlineData(10, 5, 15, "+15")]
    [InlineData(-3, 5, 2, "+2")]
    [InlineData(-3, 1, -2, "-2")]
    [InlineData(2.5f, 0, 2.5f, "+2")]
    [InlineData(1200, 34.4f, 1234.4f, "+1.2K")]
    public void HitsRaiseAGatesValueAndPassingAppliesIt(float value, float damage, float result, string label)
    {
        using var game = TestGame.OnEmptyRoad();
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value, UpgradeType = UpgradeType.FireRate });
        gate.Hit(new HitInfo(damage, null));
        Assert.Equal(result, gate.Value, 1e-3f);
        Assert.Equal(["Fire Rate", label], gate.FindInTree<GateLabel>()!.Children.OfType<Label>().Select(static text => text.Text));

        // Leaves room for the largest case, so that a cap on the fire rate doesn't hide what the
        // gate adds.
        PlayerShootingSettings.Current.MaxFireRate = 100;
        float before = game.Player.GetCrowdController().CrowdStatsController.FireRate;
        gate.Interact(game.Player);
        float divider = GameplayRuntimeConfig.CurrentEra.GateData.dividers[UpgradeType.FireRate];
        // The tolerance grows with the expected change. Its fixed part serves the gate of 0, where
        // 1% of nothing would allow no rounding error.
        Assert.Equal(result / divider, game.Player.GetCrowdController().CrowdStatsController.FireRate - before, 1e-2f * MathF.Abs(result / divider) + 1e-4f);
        gate.Hit(_hit);
        Assert.Equal(result, gate.Value, 1e-3f); // a used gate ignores hits
    }

    /// <summary>Also by a crowd that touches both at once.</summary>
    [Theory]
    [InlineData(-2)]
    [InlineData(0)]
    [InlineData(2)]
    public void OnlyOneGateOfAPairCanBeTaken(float playerX)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(30);
        var gates = new[] { (-2.5f, 10f), (2.5f, 10), (2.5f, 40) }.Select(at => game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 10 }, at.Item1, at.Item2)).ToList();
        game.StartRun();
        game.Player.WorldPosition += new Vector3(playerX, 0, 0);
        game.WaitUntil(() => game.Player.WorldPosition.Z > 15);
        float divider = GameplayRuntimeConfig.CurrentEra.GateData.dividers[UpgradeType.FireRate];
        Assert.Equal([false, false, true], gates.Select(static gate => gate.IsHittable()));
        // The start rate of 1 is taken off and the rest must match one gate; both together would
        // give the sum and match neither. The value is read after the pass, because shots on the
        // way can raise it.
        Assert.Contains(gates.Take(2), gate => MathF.Abs(game.Player.GetCrowdController().CrowdStatsController.FireRate - 1 - gate.Value / divider) < 1e-3f);
    }

    [Fact]
    public void LocksCountHitsAndKnockTheCrowdBackOnce()
    {
        using var game = TestGame.OnEmptyRoad();
        var frozen = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 1, IsLocked = true, LockHealth = 3 });
        var walled = game.Spawn<LockedGate>(new LockedGateSpawnData { DisplayValue = 1, MaxHealth = 3 }, z: 40);
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData { IsLocked = true, LockHealth = 3 }, z: 60);
        Assert.Equal(("-3", "-3"), (frozen.FindInTree<GateLocker>()!.FindInTree<Label>()!.Text, machine.FindInTree<ChainLocker>()!.FindInTree<Label>()!.Text));
        // Locks count hits, not their damage of 5: three hits use up the 3, and the fourth raises
        // the value from 1 to 6. Were damage counted, the first hit would open the lock and the
        // value would end at 16.
        for (int i = 0; i < 4; i++)
        {
            frozen.Hit(_hit);
            walled.Hit(_hit);
            machine.Hit(_hit);
        }

        Assert.Equal((6, 6, false), (frozen.Value, walled.Value, machine.IsLocked()));

        var closed = game.Spawn<LockedGate>(new LockedGateSpawnData { DisplayValue = 1, MaxHealth = 3 }, z: 80);
        // The first touch leaves the closed gate in place and pushes the player from 0 back to -5.
        // No run was started, so no walking blurs the position.
        closed.Interact(game.Player);
        Assert.True(closed.IsHittable());
        game.Wait(0.4f);
        Assert.Equal(-5, game.Player.WorldPosition.Z, 0.01f);
        // A second touch uses the gate up without its bonus, hence the unchanged fire rate of 1.
        closed.Interact(game.Player);
        Assert.Equal((false, 1), (closed.IsHittable(), game.Player.GetCrowdController().CrowdStatsController.FireRate));
    }

    [Fact]
    public void AHitPushesASweepingGateForward()
    {
        using var game = TestGame.OnEmptyRoad();
        // Equal minimum and maximum durations fix the sweep at one second from -2 to 2, so the
        // gate is at 0 after half of it. The push along Z must not disturb this timing.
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
            new GateSpawnData { DisplayValue = 1, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 6 } }, x: 4, z: 12);
        // The player starts 12 away, twice the distance at which the gate comes up, so it is still
        // inactive and 3.5 below the road.
        Assert.Equal((false, -3.5f), (gate.Active, gate.WorldPosition.Y));
        game.StartRun();
        game.Wait(1.2f);
        Assert.True(gate.Active);
        Assert.Equal(0, gate.WorldPosition.Y, 0.01f);
    }

    [Fact]
    public void ADoubleShotGateGivesTwoShots()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Spawn<DoubleShotGate>(new DoubleShotGateSpawnData()).Interact(game.Player);
        Assert.Equal(2, game.Crowd.CrowdStatsController.ShotCount);
    }
}
