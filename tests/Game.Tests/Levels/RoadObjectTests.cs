using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Tests.Levels;

public sealed class RoadObjectTests
{
    [Fact]
    public void PickupsPayOnContactAndEnemiesPayWhenKilled()
    {
        using var game = TestGame.OnEmptyRoad();
        game.PlayerData.incomeMultiplier = 1.5f;
        CurrencyManager.Instance.ResetIncomeMultipliers();
        var coins = game.Spawn<CoinStack>(new CoinStackSpawnData { Amount = 10 });
        coins.Interact(game.Player);
        Assert.Equal(15, game.PlayerData.money);

        int kills = 0;
        EventBusManager.Listen<KillEventContext>(_ => kills++);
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
    public void ARoadBlockKnocksTheCrowdBackOnceAndThenBreaksWithItsPickup()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(3);
        var coins = game.Spawn<CoinStack>(new CoinStackSpawnData());
        var block = game.Spawn<HexOnWay>(new HexOnWaySpawnData { Health = 90 });
        block.Interact(game.Player);
        game.Wait(0.4f);
        Assert.Equal((-5, true), (MathF.Round(game.Player.WorldPosition.Z), block.Active));
        block.Interact(game.Player);
        Assert.Equal((4, false, false), (game.Crowd.Warriors.Count, block.Active, coins.ActiveInScene));
    }

    [Fact]
    public void AnObstacleBreaksAfterItsContacts()
    {
        using var game = TestGame.OnEmptyRoad();
        var bar = game.Spawn<Obstacle>(new ObstacleSpawnData { Health = 2 }, x: 3);
        Assert.Equal(0, bar.WorldPosition.X);
        bar.Interact(game.Player);
        Assert.True(IsSolid());
        bar.Interact(game.Player);
        Assert.False(IsSolid());
        game.Wait(0.3f);
        Assert.False(bar.Get<ModelView>().Active);

        bool IsSolid() => bar.FindInTree<ObstacleSawBlade>() != null;
    }

    [Fact]
    public void ALethalBladeKillsEveryoneWhomItTouchesAndStands()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(9);
        var blade = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true, Health = 1 }, z: 30).FindInTree<ObstacleSawBlade>()!;
        foreach (var victim in game.Crowd.Warriors.Take(8).ToList())
        {
            blade.WorldPosition = victim.WorldPosition;
            game.Wait(0.05f);
            Assert.True(victim.IsKilled);
        }

        Assert.True(blade.Get<Collider>().Active);
    }

    [Fact]
    public void AnOreDropsADiamondForEachShareOfItsHealth()
    {
        using var game = TestGame.OnEmptyRoad(era: 5);
        RoadObjectSettings.Current.Conversion.DiamondOreToFrozenKeyConvertChance = 0;
        float before = game.Balance(CurrencyType.Diamond);
        float share = GameplayRuntimeConfig.CurrentEra.GetDiamondOreHealth() / RoadObjectSettings.Current.Diamonds.DiamondOreRewardAmount;
        var ore = game.Spawn<DiamondOre>(new DiamondOreSpawnData());
        ore.Hit(new HitInfo(2.5f * share, null));
        Assert.Equal(2, game.Balance(CurrencyType.Diamond) - before);
        ore.Interact(game.Player);
        ore.Hit(HitInfo.Lethal(null));
        Assert.Equal(2, game.Balance(CurrencyType.Diamond) - before);

        game.Spawn<DiamondOre>(new DiamondOreSpawnData(), z: 40).Hit(HitInfo.Lethal(null));
        Assert.Equal(2 + RoadObjectSettings.Current.Diamonds.DiamondOreRewardAmount, game.Balance(CurrencyType.Diamond) - before);
    }

    [Theory]
    [InlineData(true, true, -1)]
    [InlineData(false, true, 4)]
    [InlineData(true, false, -5)]
    public void AMovingObjectSweepsBetweenItsBounds(bool fromLeft, bool isLocal, float start)
    {
        using var game = TestGame.OnEmptyRoad();
        var obj = game.Level.Add(new SceneObject { LocalPosition = new(1, 0, 30) });
        new SpawnableMovementController(obj, new SpawnableMovementData
        {
            IsHorizontalMoving = true,
            StartFromLeft = fromLeft,
            IsLocalBounds = isLocal,
            HorizontalBounds = new(-2, 3),
            HorizontalMinDuration = 1,
            HorizontalMaxDuration = 1,
        }).Init();
        Assert.Equal(start, obj.WorldPosition.X, 1e-3f);
        game.Wait(1);
        Assert.Equal(isLocal ? 3 - start : -start, obj.WorldPosition.X, 0.2f);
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
