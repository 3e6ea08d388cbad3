using System.Globalization;
using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Levels;

public sealed class RoadEnemyTests
{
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

    /// <summary>One who shoots takes a warrior or two before he is reached, and a giant more than others.</summary>
    [Theory]
    [InlineData(false, 42, 3, 3)]
    [InlineData(false, 42, 4, 4, 1.4f)]
    [InlineData(true, 42, 4, 5)]
    [InlineData(true, 10, 2, 3)]
    public void AnEnemyInTheWaySaysHowManyWarriorsHeWillTake(bool shoots, int crowd, int fewest, int most, float scale = 1)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(crowd);
        Spawnable enemy = shoots
            ? game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 9, EnemyHealth = 1_000_000_000, FireRate = 0.6f, Range = 0.7f }, z: 40)
            : game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData { Level = 1, Health = 1e9f }, z: 40);
        enemy.LocalScale = new(scale);
        var warrior = enemy.FindInTree<RoadEnemyWarrior>()!;
        var sign = enemy.FindInTree<StrikeLabel>()!;
        game.StartRun();
        game.WaitUntil(() => warrior.WorldPosition.Z - game.Player.WorldPosition.Z < 14);
        int fallen = game.Crowd.Fallen;
        int victims = -int.Parse(sign.FindInTree<Canvas>()!.Children.OfType<Label>().Single().Text, CultureInfo.InvariantCulture);
        Assert.InRange(victims, fewest, most);
        game.WaitUntil(() => warrior.IsKilled);
        Assert.InRange(game.Crowd.Fallen - fallen, victims, shoots ? victims + 1 : victims); // he may shoot once more at the last moment
    }

    [Fact]
    public void AnEnemyWhomTheCrowdShootsInTimeThreatensNobody()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(20);
        var enemy = game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData { Level = 1, Health = 15 }, z: 40);
        var sign = enemy.FindInTree<StrikeLabel>()!;
        bool isShown = false;
        game.StartRun();
        game.WaitUntil(() =>
        {
            isShown |= sign.LocalScale.X > 0;
            return enemy.FindInTree<StandingWarrior>()!.IsKilled;
        });
        Assert.Equal((false, 0), (isShown, game.Crowd.Fallen));
    }

    /// <summary>The crowd could shoot each of them if he stood in its way from the start.</summary>
    [Theory]
    [InlineData(nameof(StandingEnemy), 3.5f, 5, 13)]
    [InlineData(nameof(KamikazeEnemy), 0, 4, 24)]
    public void AnEnemyWhoLeavesTooLittleTimeToShootSaysSoEarly(string kind, float x, float metresToKill, float distance)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(20);
        float health = metresToKill * game.Player.GetPlayerShooterController().GetDamagePerMetre();
        Spawnable enemy = kind == nameof(StandingEnemy)
            ? game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData { Level = 1, Health = health }, x, z: 45)
            : game.Spawn<KamikazeEnemy>(new DungeonKamikazeEnemySpawnData { Level = 1, Health = health }, x, z: 45);
        var sign = enemy.FindInTree<StrikeLabel>()!;
        game.StartRun();
        game.WaitUntil(() => sign.WorldPosition.Z - game.Player.WorldPosition.Z < distance);
        Assert.Equal(1, sign.LocalScale.X);
    }

    /// <summary>Some gates are hit by the shots, others only stop them.</summary>
    [Theory]
    [InlineData(nameof(StandardGate), true)]
    [InlineData(nameof(DoubleShotGate), true)]
    [InlineData("", false)]
    public void AnEnemyRightBehindAGateSaysHowManyWarriorsHeWillTake(string gate, bool isShown)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(20);
        float health = 5 * game.Player.GetPlayerShooterController().GetDamagePerMetre();
        var sign = game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData { Level = 1, Health = health }, z: 45).FindInTree<StrikeLabel>()!;
        _ = gate switch
        {
            nameof(StandardGate) => game.Spawn<StandardGate>(new GateSpawnData { UpgradeType = UpgradeType.FireRate, DisplayValue = 10 }, z: 42),
            nameof(DoubleShotGate) => game.Spawn<DoubleShotGate>(new DoubleShotGateSpawnData(), z: 42),
            _ => (Spawnable?)null,
        };
        game.StartRun();
        game.WaitUntil(() => sign.WorldPosition.Z - game.Player.WorldPosition.Z < 15);
        Assert.Equal(isShown, sign.LocalScale.X > 0);
    }

    /// <summary>One stands beside the crowd's way.</summary>
    [Fact]
    public void TheFirstEnemyOfAGroupSaysHowManyWarriorsAllOfItWillTake()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(5);
        var signs = new[] { (0f, 40f), (1f, 40f), (0f, 41.6f), (4.5f, 40f) }
            .Select(at => game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData { Level = 1, Health = 1e9f }, at.Item1, at.Item2).FindInTree<StrikeLabel>()!)
            .ToList();
        game.StartRun();
        game.WaitUntil(() => signs.Exists(static sign => sign.LocalScale.X > 0));
        Assert.Equal(["-3", "-1"], signs.Where(static sign => sign.LocalScale.X > 0).Select(static sign => sign.FindInTree<Label>()!.Text));
        int fallen = game.Crowd.Fallen;
        game.WaitUntil(() => game.Player.WorldPosition.Z > 43);
        Assert.Equal(3, game.Crowd.Fallen - fallen);
    }

    [Fact]
    public void AnEnemyBesideTheWayThreatensOnlyAFew()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(50);
        var sign = game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 9, EnemyHealth = 1_000_000_000, FireRate = 0.6f, Range = 0.7f }, x: 4.5f, z: 40)
            .FindInTree<StrikeLabel>()!;
        int most = 0;
        game.StartRun();
        game.WaitUntil(() =>
        {
            bool isNear = game.Player.WorldPosition.Z > 20; // before, he has time to shoot more of them
            most = isNear && sign.LocalScale.X > 0 ? Math.Max(most, -int.Parse(sign.FindInTree<Label>()!.Text, CultureInfo.InvariantCulture)) : most;
            return game.Player.WorldPosition.Z > 42;
        });
        Assert.InRange(most, 4, 6);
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
}
