using System.Globalization;
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Tests.Levels;

public sealed class RoadObjectTests
{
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
    public void CoinsUnderTheHerosFeetAreCollected()
    {
        using var game = TestGame.OnEmptyRoad(save: static save => save.HeroesData.UnlockHero());
        game.Crowd.IncreaseWarriorCount(40);
        game.StartRun();
        game.Wait(1);
        var hero = game.Crowd.Elites[0].WorldPosition;
        game.Spawn<CoinStack>(new CoinStackSpawnData { Amount = 10 }, hero.X, hero.Z);
        game.Wait(0.1f);
        Assert.Equal(10, game.PlayerData.money);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(1, 4)]
    [InlineData(3, 1)]
    public void AHeapOfCoinsFollowsWhatTheRunWillPay(int timeline, int era)
    {
        float poor = Collect(purchases: 0), rich = Collect(purchases: 4);
        Assert.InRange(rich / poor, 1.5f, 20);

        float Collect(int purchases)
        {
            using var game = TestGame.Start(level: 2, timeline: timeline, era: era);
            game.SetBalance(CurrencyType.Coin, 1e12f);
            for (int i = 0; i < purchases; i++)
            {
                game.Tap(UIManager.Instance.IdlePanel.UpgradeButtons.First(static button => button.UpgradeType == UpgradeType.AddWarrior));
            }

            game.Wait(0.1f);
            var heap = game.Level.FindInTree<CoinStack>()!;
            string shown = heap.FindInTree<Label>()!.Text;
            game.StartRun();
            game.Wait(0.1f);
            Assert.Equal(shown, heap.FindInTree<Label>()!.Text);
            heap.Interact(game.Player);
            return CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin);
        }
    }

    /// <summary>Not even once the crowd is so strong that no run can pay more.</summary>
    [Fact]
    public void NoPurchaseMakesAHeapOfCoinsSmaller()
    {
        using var game = TestGame.Start(level: 3);
        game.SetBalance(CurrencyType.Coin, 1e12f);
        var heap = game.Level.FindInTree<CoinStack>()!;
        var worth = new List<float>();
        foreach (var type in (UpgradeType[])[UpgradeType.AddWarrior, UpgradeType.Evolve, UpgradeType.FireRate, UpgradeType.TimeMachine])
        {
            for (int i = 0; i < 4; i++)
            {
                game.Tap(UIManager.Instance.IdlePanel.UpgradeButtons.First(button => button.UpgradeType == type));
                game.Wait(0.5f);
                worth.Add(float.Parse(heap.FindInTree<Label>()!.Text, CultureInfo.InvariantCulture));
            }
        }

        Assert.Equal(worth.Order(), worth);
    }

    [Fact]
    public void AHeapOfCoinsGrowsWithTheCrowdThatComesForIt()
    {
        Assert.InRange(Collect(recruits: 20) / Collect(recruits: 0), 1.5f, 5);

        static float Collect(int recruits)
        {
            using var game = TestGame.Start(level: 2, era: 2);
            game.StartRun();
            game.Crowd.IncreaseWarriorCount(recruits);
            game.Wait(0.5f);
            game.Level.FindInTree<CoinStack>()!.Interact(game.Player);
            return CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin);
        }
    }

    [Fact]
    public void TheRoadKeepsItsCoinsWhenTheCrowdFalls()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var heap = game.Spawn<CoinStack>(new CoinStackSpawnData { Amount = 100 });
        game.StartRun();
        game.Wait(0.1f);
        string shown = heap.FindInTree<Label>()!.Text;
        game.Crowd.KillAll(playFeedback: false);
        game.Wait(0.5f);
        Assert.Equal((true, shown), (game.Player.IsKilled, heap.FindInTree<Label>()!.Text));
    }

    [Fact]
    public void AnOreFollowsWhatTheRunWillPay()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, isHard: true);
        RoadObjectSettings.Current.Conversion.DiamondOreToFrozenKeyConvertChance = 0;
        var ore = game.Spawn<DiamondOre>(new DiamondOreSpawnData());
        game.StartRun();
        game.Player.Upgrade(1.4f, UpgradeType.Income);
        game.Wait(0.1f);
        string shown = ore.FindInTree<WorthSign>()!.Amount;
        ore.Hit(HitInfo.Lethal(null));
        Assert.Equal($"+{CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Diamond)}", shown);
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
        Assert.True(IsSolid());
        bar.Interact(game.Player);
        Assert.False(IsSolid());
        game.Wait(0.3f);
        Assert.False(bar.Get<ModelView>().Active);

        game.Crowd.IncreaseWarriorCount(1);
        var blade = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true }, z: 30).FindInTree<ObstacleSawBlade>()!;
        var victim = game.Crowd.Warriors[0];
        blade.WorldPosition = victim.WorldPosition;
        game.Wait(0.05f);
        Assert.True(victim.IsKilled);

        bool IsSolid() => bar.FindInTree<ObstacleSawBlade>()!.Get<Collider>().Active;
    }

    [Theory]
    [InlineData(100, new[] { 85, 54, 23, 10, 4 })]
    [InlineData(8, new[] { 7, 5 })]
    public void EachLethalBladeGoesBluntOnALargerPartOfTheCrowd(int warriors, int[] left)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(warriors - 1);
        Assert.Equal(left, left.Select(_ => MeetBlade()));

        int MeetBlade()
        {
            var obstacle = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true }, z: 30);
            game.Crowd.Warriors.ToList().ForEach(obstacle.Kill);
            return game.Crowd.Warriors.Count;
        }
    }

    [Theory]
    [InlineData(4, 0, 0)]
    [InlineData(4, 4, 3)]
    [InlineData(-4, 0, 2)]
    public void OnlyWhoDodgesASawIsForgivenTheLastHits(float startX, float endX, int hits)
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Player.WorldPosition += new Vector3(startX, 0, 0);
        game.Crowd.IncreaseWarriorCount(20);
        game.Crowd.SawHits = 2;
        var saw = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true, OverrideRoadWidth = true, Width = 2.4f }, x: 4);
        game.WaitUntil(() => saw.WorldPosition.Z < game.Player.WorldPosition.Z + 6);
        game.Player.WorldPosition = game.Player.WorldPosition with { X = endX };
        game.WaitUntil(() => saw.WorldPosition.Z < game.Player.WorldPosition.Z);
        Assert.Equal(hits, game.Crowd.SawHits);
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(-0.2f, false)]
    public void ALethalBladeSparesACrowdWhoseFirstWarriorsHavePassedIt(float distance, bool isHurt)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(40);
        game.StartRun();
        var saw = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true, OverrideRoadWidth = true, Width = 2 }, x: 4);
        game.WaitUntil(() => saw.WorldPosition.Z < game.Player.WorldPosition.Z + game.Crowd.GetFront() + distance);
        Assert.Equal(0, game.Crowd.Fallen);
        game.Player.WorldPosition += new Vector3(3, 0, 0);
        game.Wait(0.5f);
        Assert.Equal(isHurt, game.Crowd.Fallen > 0);
    }

    [Fact]
    public void TheStripesBeforeASawLightUpWhileAnyOfTheCrowdIsInItsWay()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(40);
        var stripes = game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true, OverrideRoadWidth = true, Width = 2 }, x: 4).FindInTree<SawWarning>()!;
        float edge = 3 - game.Player.GetColliderRadius();
        foreach (float x in (float[])[0, edge + 0.2f, edge - 0.2f])
        {
            game.Player.WorldPosition = new Vector3(x, 0, 0);
            game.Wait(0.1f);
            Assert.Equal(x > edge, stripes.IsLit);
        }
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
