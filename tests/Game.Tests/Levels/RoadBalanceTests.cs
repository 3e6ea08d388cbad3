using Game.Levels;
using Game.Player;
using Game.Tools;

namespace Game.Tests.Levels;

public sealed class RoadBalanceTests
{
    [Fact]
    public void ATweakChangesWhatIsGoodAndLeavesTheRest()
    {
        using var game = TestGame.OnEmptyRoad();
        var road = new RoadTweak(Gates: 1.5f, Veterans: -3).Apply(LevelFiles.Write(new LevelSpawnData
        {
            SpawnDatas =
            [
                new GateSpawnData { UpgradeType = UpgradeType.FireRate, DisplayValue = 10 },
                new LockedGateSpawnData { UpgradeType = UpgradeType.Range, DisplayValue = 16, position = new(0, 0, 20) },
                new GateSpawnData { UpgradeType = UpgradeType.Income, DisplayValue = 10 },
                new GateSpawnData { UpgradeType = UpgradeType.FireRate, DisplayValue = -9, position = new(0, 0, 30) },
                new GateSpawnData { UpgradeType = UpgradeType.FireRate, IsRandomValue = true, RandomValueRange = new(4, 12) },
                new TimeMachineSpawnData { HumanLevel = 0 },
                new TimeMachineSpawnData { HumanLevel = 9 },
            ],
        })).SpawnDatas;
        Assert.Equal([15, 22, 11, -9], road.OfType<GateSpawnData>().Take(4).Select(static gate => gate.DisplayValue)); // income keeps up with the gate beside it
        Assert.Equal(new(6, 18), ((GateSpawnData)road[4]).RandomValueRange);
        Assert.Equal([0, 6], road.OfType<TimeMachineSpawnData>().Select(static machine => machine.HumanLevel));
    }

    [Fact]
    public void RoadsWithRichEnemiesHaveFewerCoinsOnTheGround()
    {
        using var game = TestGame.OnEmptyRoad();
        float share = GameContent.Current.Balance.EnemyCoinShare;
        LevelSpawnData poor = new() { SpawnDatas = [new CoinStackSpawnData { Amount = 1000 }] };
        LevelSpawnData rich = new() { SpawnDatas = [new CoinStackSpawnData { Amount = 1000 }, new EnemySpawnData { CashValue = (int)(400 / share) }] };
        RoadBalance.EvenCoins([poor, rich]);
        Assert.Equal([1200, 800], new[] { poor, rich }.Select(static road => road.SpawnDatas.OfType<CoinStackSpawnData>().Single().Amount));
    }
}
