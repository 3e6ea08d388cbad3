using System.Numerics;
using Game.Data;
using Game.Levels;
using Game.Pets;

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

    [Fact]
    public void AKamikazeInRangeOfTheStartChargesOnceTheRunStarts()
    {
        using var game = TestGame.OnEmptyRoad();
        var enemy = game.Spawn<KamikazeEnemy>(new DungeonKamikazeEnemySpawnData(), x: 4, z: 17).FindInTree<KamikazeWarrior>()!;
        game.Wait(1);
        Assert.Equal(0, enemy.Forward.X, 0.01f);
        game.StartRun();
        game.Wait(0.3f);
        Assert.True(enemy.WorldPosition.Z < 16);
    }

    [Theory]
    [InlineData(nameof(Enemy), 50, 0)]
    [InlineData(nameof(StandingEnemy), 50, 1)]
    [InlineData(nameof(SidestepEnemy), 50, 1)]
    [InlineData(nameof(KamikazeEnemy), 50, 1)]
    [InlineData("Bomber", 50, 3)]
    [InlineData("Bomber", 2, 2)]
    [InlineData("Bomber", 50, 0, 1)]
    public void RunningIntoAnEnemyCostsWhatHisKindTakesOnce(string kind, int crowd, int lost, float missChance = 0)
    {
        using var game = TestGame.OnEmptyRoad();
        PetsManager.Instance.BuildStatsController.ReplaceBuildSlotStat(
            0, RarityQuality.Mythic, StatModification.CreateStatModification(StatType.EnemyMissChance, missChance));
        game.Crowd.IncreaseWarriorCount(crowd - game.Crowd.GetAliveWarriorCount());
        Spawnable enemy = kind switch
        {
            nameof(Enemy) => game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1 }, z: 30),
            nameof(StandingEnemy) => game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData(), z: 30),
            nameof(SidestepEnemy) => game.Spawn<SidestepEnemy>(new DungeonSidestepEnemySpawnData(), z: 30),
            nameof(KamikazeEnemy) => game.Spawn<KamikazeEnemy>(new DungeonKamikazeEnemySpawnData(), z: 30),
            _ => game.Spawn<KamikazeEnemy>(new DungeonKamikazeEnemySpawnData { KamikazeType = KamikazeType.Bomber }, z: 30),
        };
        var warrior = enemy.FindInTree<EnemyWarriorBase>()!;
        warrior.Interact(game.Player);
        warrior.Interact(game.Player);
        Assert.Equal((true, crowd - lost), (warrior.IsKilled, game.Crowd.GetAliveWarriorCount()));
    }

    [Fact]
    public void TheEnemiesOfAHardLevelDropTenDiamondsAndNoCoins()
    {
        using var game = TestGame.Start(level: 4, era: 6);
        var enemies = new List<EnemyWarriorBase>();
        game.Level.FindAllInTree(enemies, includeInactive: true);
        Assert.True(enemies.Count > 10);
        var (coins, diamonds) = (game.PlayerData.money, game.PlayerData.Diamond);
        enemies.ForEach(static enemy => enemy.TryDropCurrency());
        Assert.Equal((coins, diamonds + 10), (game.PlayerData.money, game.PlayerData.Diamond));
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
    public void AnEmergingShooterStartsWhollyUndergroundAndShootsOnceUp()
    {
        using var game = TestGame.OnEmptyRoad();
        var enemy = game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, spawnableMovementData = new() { IsEmergeFromGround = true, DistanceToEmerge = 6 } }, z: 12);
        Assert.False(enemy.Active);
        Assert.InRange(enemy.WorldPosition.Y, -8, -2.5f);
        game.StartRun();
        game.Host.RunUntil(() => enemy.Active);
        game.Wait(0.1f);
        Assert.True(enemy.FindInTree<EnemyWarrior>()!.WarriorAnimationController.IsAttacking);
        game.Wait(0.9f);
        Assert.Equal(0, enemy.WorldPosition.Y, 0.01f);
    }
}
