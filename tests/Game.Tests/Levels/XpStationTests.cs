using Game.Levels;

namespace Game.Tests.Levels;

public sealed class XpStationTests
{
    [Theory]
    [InlineData(9, 4)]
    [InlineData(1, 0)]
    public void AnXpStationTurnsDamageIntoCubesThatChargeTimeMachines(float damage, int cubes)
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var manager = game.Level.TimeMachineManager;
        var station = game.Spawn<XpStation>(new XpStationSpawnData());
        station.Hit(new HitInfo(damage, null)); // the first cubes have 2 health and give 4 experience each
        game.Wait(XpCube.FlightDuration + 0.1f);
        Assert.Equal(cubes * 4, manager.Progress * manager.Threshold, 0.01f);

        station.Hit(new HitInfo(1e9f, null)); // huge damage must not cause an endless loop
        game.Wait(XpCube.FlightDuration + 0.2f);
        Assert.True(manager.WarriorCount > 1);
    }

    [Fact]
    public void ACrowdFarStrongerThanTheStationDoesNotFillTheScreenWithCubes()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var station = game.Spawn<XpStation>(new XpStationSpawnData());
        for (int i = 0; i < 30; i++)
        {
            station.Hit(new HitInfo(1e9f, null));
            game.Wait(0.02f);
        }

        var cubes = new List<XpCube>();
        foreach (var root in game.Host.Roots)
        {
            root.FindAllInTree(cubes);
        }

        Assert.InRange(cubes.Count(static cube => cube.ActiveInScene), 1, 150);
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
        using var game = TestGame.OnEmptyRoad(era: 5);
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
}
