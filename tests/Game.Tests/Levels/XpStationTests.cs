using Engine;
using Game.Levels;

namespace Game.Tests.Levels;

public sealed class XpStationTests
{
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
    public void TheBarStaysFullHoweverManyCubesAreInFlight()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        var station = game.Spawn<XpStation>(new XpStationSpawnData());
        for (int i = 0; i < 20; i++)
        {
            station.Hit(new HitInfo(1e12f, null));
            game.Wait(0.05f);
            Assert.Equal(1, game.Level.TimeMachineManager.ExpectedProgress);
        }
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

        foreach (var (newcomers, note) in new[] { (10, "Fills in time!"), (90, "Fills 3 times!") }) // who will shoot all the way to the station
        {
            game.Crowd.IncreaseWarriorCount(newcomers);
            game.Wait(0.3f);
            Assert.Equal(note, sign.Note.Text);
        }

        int warriors = manager.WarriorCount;
        station.Hit(new HitInfo(manager.Threshold / 2 + 4, null));
        foreach (float seconds in (ReadOnlySpan<float>)[0.1f, XpCube.FlightDuration + 0.2f]) // before and after the cubes arrive
        {
            game.Wait(seconds);
            Assert.Equal("Shoot for another!", sign.Note.Text);
        }

        Assert.Equal(warriors + 1, manager.WarriorCount);
    }

    [Fact]
    public void AnXpStationSaysWhatAWarriorInEveryMachineIsWorth()
    {
        using var game = TestGame.Start(era: 3);
        var sign = game.Spawn<XpStation>(new XpStationSpawnData(), z: 5).FindInTree<WorthSign>()!;
        game.Wait(0.1f);
        string promise = sign.Amount;
        float before = GetStrength();
        game.Level.TimeMachineManager.Hit(game.Level.TimeMachineManager.Threshold);
        Assert.Equal($"+{100 * (GetStrength() / before - 1):0}%", promise);

        float GetStrength() => 1 + GetMachinesAhead(game).Sum(machine => machine.GetGain(game.Player) / (machine.HasRival ? 2 : 1));
    }

    /// <summary>What is left in the bar at the end of the run is lost.</summary>
    [Fact]
    public void AnUnfinishedXpStationAddsAWarriorToTheNextMachinesOnly()
    {
        using var game = TestGame.Start(era: 3);
        var manager = game.Level.TimeMachineManager;
        var machines = GetMachinesAhead(game);
        int warriors = machines[0].Crowd.Count;
        game.StartRun();
        var station = game.Spawn<XpStation>(new XpStationSpawnData(), z: 40);
        station.Hit(new HitInfo(manager.Threshold / 4, null)); // a cube gives one or two experience for each point of health
        station.Interact(game.Player);
        int grown = machines.Count(machine => machine.Crowd.Count == warriors + 1);
        Assert.InRange(grown, machines.Count / 5, machines.Count / 2 + 1);
        Assert.All(machines.Take(grown), machine => Assert.Equal(warriors + 1, machine.Crowd.Count));
        game.Wait(XpCube.FlightDuration + 0.2f);
        Assert.Equal(grown, machines.Count(machine => machine.Crowd.Count == warriors + 1));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void AnXpStationThatGaveNothingSaysSo(float damage)
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        game.StartRun();
        var station = game.Spawn<XpStation>(new XpStationSpawnData(), z: 40);
        station.Hit(new HitInfo(damage, null));
        game.Wait(2);
        int texts = FloatingTexts.Count;
        station.Interact(game.Player);
        Assert.Equal(texts + 1, FloatingTexts.Count);
    }

    [Fact]
    public void AnXpStationFilledInItsLastMomentAddsAWarriorToEveryMachineOnce()
    {
        using var game = TestGame.Start(era: 3);
        var manager = game.Level.TimeMachineManager;
        var machines = GetMachinesAhead(game);
        int warriors = machines[0].Crowd.Count;
        game.StartRun();
        var station = game.Spawn<XpStation>(new XpStationSpawnData(), z: 40);
        station.Hit(new HitInfo(1.2f * manager.Threshold, null));
        station.Interact(game.Player);
        game.Wait(XpCube.FlightDuration + 0.2f);
        Assert.All(machines, machine => Assert.Equal(warriors + 1, machine.Crowd.Count));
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

    [Fact]
    public void ACrowdGetsTheWarriorsWhoseCubesAreStillInFlight()
    {
        using var game = TestGame.Start(era: 3);
        var machine = GetMachinesAhead(game).First(static machine => !machine.StartsLocked);
        int inside = machine.Crowd.Count;
        game.StartRun();
        game.Spawn<XpStation>(new XpStationSpawnData(), z: 40).Hit(new HitInfo(1.2f * game.Level.TimeMachineManager.Threshold, null));
        game.Wait(0.2f);
        Assert.Equal((inside, inside + 1), (machine.Crowd.Count, machine.ExpectedCount));

        int crowd = game.Crowd.GetAliveWarriorCount();
        machine.Interact(game.Player);
        Assert.Equal(crowd + inside + 1, game.Crowd.GetAliveWarriorCount());
    }

    /// <summary>From the nearest on, without those that the crowd reaches within the first seconds.</summary>
    private static List<TimeMachine> GetMachinesAhead(TestGame game) =>
        [.. game.Level.Children.OfType<TimeMachine>().Where(static machine => machine.WorldPosition.Z > 25).OrderBy(static machine => machine.WorldPosition.Z)];
}
