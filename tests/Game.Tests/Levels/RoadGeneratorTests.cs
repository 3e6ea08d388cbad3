using Game.Data;
using Game.Levels;
using Game.Player;
using Game.Tools;

namespace Game.Tests.Levels;

public sealed class RoadGeneratorTests
{
    [Fact]
    public void NoWeakRoadFollowsAStrongOne()
    {
        var roads = Enumerable.Range(0, 6).Select(static _ => new RoadLikeness(new LevelSpawnData { SpawnDatas = [new CoinStackSpawnData()] })).ToList();
        int[] order = new RoadOrder([2, 9, 1, 1.9f, 4, 2.2f], roads).Find();
        Assert.Equal((0, 4, 1), (order[0], order[4], order[5]));
    }

    [Fact]
    public void ASingleEraCanBeBuilt()
    {
        using var game = TestGame.OnEmptyRoad();
        var levels = new EraLevelSet { Only = EraType.Space }.Build();
        Assert.Equal(Enumerable.Range(1, 5).Select(static number => $"Levels/Era_4/Level-{number}"), levels.Select(static level => level.Path));
    }

    [Fact]
    public void NeitherSideOfARoadHasMostOfTheFireRate()
    {
        using var game = TestGame.OnEmptyRoad();
        Assert.All(new EraLevelSet { Only = EraType.Space }.Build(), static level =>
        {
            var gates = level.Data.SpawnDatas.OfType<GateSpawnData>().Where(static gate => gate is { UpgradeType: UpgradeType.FireRate, DisplayValue: > 0 }).ToList();
            Assert.InRange(gates.Count(static gate => gate.position.X < 0) - gates.Count(static gate => gate.position.X > 0), -1, 1);
        });
    }

    [Theory]
    [InlineData(-3.5f, -1.9f, 52)]
    [InlineData(3.5f, -1.9f, 46)]
    [InlineData(3.5f, 3.5f, 46)]
    [InlineData(3.5f, 0, 46)]
    public void NoCoinsLieWhereTheCrowdCannotGetPastTheNextSaw(float coinsX, float sawX, float expectedZ)
    {
        var coins = new CoinStackSpawnData { position = new(coinsX, 0, 46) };
        RowBuilder.PutCoinsBehindSaws([coins, new ObstacleSpawnData { position = new(sawX, 0, 50) }]);
        Assert.Equal(expectedZ, coins.position.Z);
    }

    /// <summary>In the lane of a time machine, and without anything in the way of the eye.</summary>
    [Theory]
    [InlineData(3.5f, 10, true)]
    [InlineData(0, 10, false)]
    [InlineData(-3.5f, 10, false)]
    [InlineData(3.5f, 14, false)]
    public void ASawRightBehindWhatTheCrowdRunsAtIsATrap(float sawX, float distance, bool isTrap)
    {
        using var game = TestGame.OnEmptyRoad();
        var saw = new ObstacleSpawnData { Width = 2.8f, position = new(sawX, 0, 50 + distance) };
        Assert.Equal(isTrap, RoadSight.FindHidden([saw], [new TimeMachineSpawnData { position = new(3.5f, 0, 50) }]).Any());
    }

    [Theory]
    [InlineData(RoadRow.TwoGoods)]
    [InlineData(RoadRow.Recruit)] // has coins behind the time machine
    public void ARoadEndsWithCoinsInTheMiddle(object lastRow)
    {
        using var game = TestGame.OnEmptyRoad();
        var road = new RoadBuilder(seed: 1) { Z = 17 };
        var crowd = new ExpectedCrowd(eraNumber: 3, level: 4, headStart: 0, firstDamage: 4, scale: 1);
        var rows = new RowBuilder(road, RoadPlan.For(eraNumber: 3, level: 4, isHard: false), RoadThreat.Saw, eraNumber: 3, level: 4, crowd);
        rows.Add([RoadRow.Recruit, (RoadRow)lastRow]);
        float others = road.Objects.Where(static record => record is not CoinStackSpawnData).Max(static record => record.position.Z);
        var coins = Assert.IsType<CoinStackSpawnData>(road.Objects.MaxBy(static record => record.position.Z));
        Assert.Equal((0, true), (coins.position.X, coins.position.Z > others));
    }

    [Fact]
    public void NeighbouringPairsOfGatesDifferAndIncomeComesOnceOnEachSide()
    {
        var gates = Enumerable.Range(0, 8).Select(static i => new GateSpawnData
        {
            DisplayValue = 10,
            UpgradeType = i % 2 == 0 ? UpgradeType.FireRate : UpgradeType.Range,
            position = new(i % 4 is 0 or 3 ? -2.5f : 2.5f, 0, 20 * (i / 2)),
        }).ToList();
        new PairVariety(gates).Apply();
        var pairs = gates.Chunk(2).Select(static pair => string.Join(' ', pair.Select(static gate => gate.UpgradeType).Order())).ToList();
        Assert.All(pairs.Zip(pairs.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.All(
            gates.Where(static gate => gate.UpgradeType == UpgradeType.Income).CountBy(static gate => gate.position.X),
            static side => Assert.Equal(1, side.Value));
    }
}
