using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Tests.Levels;

public sealed class TimeMachineTests
{
    /// <summary>The crowd's outer warriors count, but no crowd is wide enough for both sides of the road.</summary>
    [Theory]
    [InlineData(10, 2.7f, true)]
    [InlineData(64, 3, true)]
    [InlineData(10, 3.5f, false)]
    [InlineData(64, 3.5f, false)]
    public void ATimeMachineIsTakenByTheCrowdsEdge(int warriors, float machineX, bool isTaken)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(warriors);
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), machineX, z: 5);
        machine.SetTimeMachineLevel(1);
        int before = game.Crowd.Warriors.Count;
        game.StartRun();
        game.Wait(2);
        Assert.Equal(isTaken ? before + 2 : before, game.Crowd.Warriors.Count);
    }

    /// <summary>The crowd is in the machine's lane only between two places, in metres from its middle to the machine.</summary>
    [Theory]
    [InlineData(20, 8, false)]
    [InlineData(20, 6, true)] // the first warriors hide it
    [InlineData(-1.5f, -4, true)] // the last ones do
    [InlineData(-6, -10, false)]
    public void ATimeMachineIsTakenByAnyWarriorWhoRunsIntoIt(float enterAt, float leaveAt, bool isTaken)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(30);
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 3, z: 25);
        machine.SetTimeMachineLevel(0);
        game.StartRun();
        MoveTo(-3, 100);
        MoveTo(3, enterAt);
        MoveTo(-3, leaveAt);
        game.Wait(1);
        Assert.Equal(isTaken, !machine.IsHittable());

        void MoveTo(float x, float distance)
        {
            game.Host.RunUntil(() => machine.WorldPosition.Z - game.Player.WorldPosition.Z < distance);
            game.Player.WorldPosition = game.Player.WorldPosition with { X = x };
        }
    }

    [Theory]
    [InlineData(1.1f)]
    [InlineData(2.3f)]
    public void TheSignOfAMachineThatSlidesStandsWhereTheCrowdWillMeetIt(float seconds)
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData { spawnableMovementData = GateTests.Slide(3.5f, seconds) }, x: 0, z: 50);
        machine.SetTimeMachineLevel(1);
        game.StartRun();
        game.Wait(0.5f);
        float x = machine.FindInTree<TimeMachineSign>()!.WorldPosition.X;
        game.WaitUntil(() => machine.WorldPosition.Z - game.Player.WorldPosition.Z < TimeMachine.EntranceLead);
        Assert.Equal(machine.WorldPosition.X, x, 0.4f);
    }

    /// <summary>The crowd runs at the left machine, and turns to the right one at some distance, in metres.</summary>
    [Theory]
    [InlineData(7, 0.8f)]
    [InlineData(5, 3)]
    public void OfTwoMachinesSideBySideTheCrowdGetsOnlyOne(float turnAt, float x)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(10);
        var machines = new[] { -3.5f, 3.5f }.Select(side => game.Spawn<TimeMachine>(new TimeMachineSpawnData(), side, z: 25)).ToList();
        machines.ForEach(static machine => machine.SetTimeMachineLevel(0));
        game.StartRun();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = -3 };
        game.Host.RunUntil(() => machines[0].WorldPosition.Z - game.Player.WorldPosition.Z < turnAt);
        game.Player.WorldPosition = game.Player.WorldPosition with { X = x };
        game.Wait(1);
        Assert.Equal([1, 0], machines.Select(static machine => machine.Crowd.Count));
    }

    /// <summary>The crowd takes what stands on one side and crosses over at once.</summary>
    [Theory]
    [InlineData(typeof(TimeMachine), typeof(TimeMachine))]
    [InlineData(typeof(TimeMachine), typeof(StandardGate))]
    [InlineData(typeof(StandardGate), typeof(TimeMachine))]
    [InlineData(typeof(TimeMachine), typeof(DoubleShotGate))]
    [InlineData(typeof(DoubleShotGate), typeof(TimeMachine))]
    public void TakingOneSideClosesTheOther(Type left, Type right)
    {
        using var game = TestGame.OnEmptyRoad();
        var taken = Spawn(left, -3);
        var other = Spawn(right, 3);
        game.StartRun();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = -3 };
        game.Host.RunUntil(() => !taken.Get<Collider>().Active);
        game.Player.WorldPosition = game.Player.WorldPosition with { X = 3 };
        Assert.False(other.Get<Collider>().Active);

        Spawnable Spawn(Type type, float x) =>
            type == typeof(TimeMachine) ? game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x)
            : type == typeof(StandardGate) ? game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 5 }, x)
            : game.Spawn<DoubleShotGate>(new DoubleShotGateSpawnData(), x);
    }

    /// <summary>Or the last machines of a road would gain dozens of levels from a strong crowd, and outweigh everything before.</summary>
    [Theory]
    [InlineData(3, 2)]
    [InlineData(100, 3)]
    public void EveryFurtherLevelTakesMoreDamage(int timeline, int era)
    {
        using var game = TestGame.OnEmptyRoad();
        var machines = GameContent.Current.Timelines.GetTimelineByIndex(timeline - 1).Eras[era - 1].GetTimeMachineData();
        var thresholds = Enumerable.Range(0, 60).Select(machines.GetTimeMachineThresholdForWarriorIndex).ToList();
        Assert.All(thresholds.Zip(thresholds.Skip(1)), static pair => Assert.True(pair.Second > pair.First));
    }

    /// <summary>A strong crowd can shoot off more than a warrior's worth before the station has counted it.</summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(1.6f, 2)]
    public void AShareOfTheMachinesAheadGrows(float share, int grown)
    {
        using var game = TestGame.OnEmptyRoad();
        TimeMachine[] machines = [game.Spawn<TimeMachine>(new TimeMachineSpawnData(), z: 5), game.Spawn<TimeMachine>(new TimeMachineSpawnData(), z: 15)];
        var manager = game.Level.Add(new SceneObject { Components = [new TimeMachineManager()], Children = [.. machines] }).Get<TimeMachineManager>();
        manager.Init();
        Assert.Equal(grown, manager.GrowNext(share, z: 0));
        Assert.Equal(grown, machines.Count(static machine => machine.Crowd.Count == 2));
    }

    [Theory]
    [InlineData(0, 1, 0, 10)]
    [InlineData(9, 1, 9, 10)]
    [InlineData(35, 3, 5, 30)]
    public void SavedExperienceBecomesWarriorsInEveryTimeMachine(int experience, int warriors, int rest, int threshold)
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData());
        GameplayRuntimeConfig.Instance.CurrentEra.TimeMachineData.TimeMachineThresholdsForWarriorCount = [10, 20, 30];
        game.PlayerData.TimeMachineXp = experience;
        var manager = game.Level.Add(new SceneObject { Components = [new TimeMachineManager()], Children = [machine] }).Get<TimeMachineManager>();
        manager.Init();
        Assert.Equal((warriors, threshold, warriors), (manager.WarriorCount, manager.Threshold, machine.Crowd.Count));
        Assert.Equal(rest / (float)threshold, manager.Progress, 1e-4f);

        manager.Hit(25); // excess experience is discarded
        Assert.Equal(rest + 25 >= threshold ? (warriors + 1, 0) : (warriors, (rest + 25) / (float)threshold), (manager.WarriorCount, manager.Progress));
    }

    [Fact]
    public void ATimeMachineLevelsItsWarriorsUpAndHandsThemOver()
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = Machine(20);
        float threshold = machine.TimeMachineData.GetTimeMachineThresholdForWarriorIndex(0);
        machine.Hit(new HitInfo(threshold - 0.5f, null));
        Assert.Equal(1, machine.Crowd[0].Level);
        machine.Hit(new HitInfo(3, null));
        var warrior = machine.Crowd[0];
        Assert.Equal(2, warrior.Level);

        machine.Interact(game.Player);
        Assert.Equal([1, 2], game.Crowd.Warriors.Select(member => member.Level));
        game.Wait(1);
        Assert.Equal((false, Vector3.Zero, game.Crowd.Warriors[0].LocalScale), (machine.Active, warrior.LocalAngles, warrior.LocalScale));

        TimeMachine Machine(float z)
        {
            var obj = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), z: z);
            obj.SetTimeMachineLevel(0);
            return obj;
        }
    }

    [Fact]
    public void WhoeverTakesAMachineGetsTheWarriorsThatItsSignCounts()
    {
        using var game = TestGame.OnEmptyRoad();
        var machines = new[] { (0f, 33.5f), (0f, 30f), (4f, 30f) }.Select(at => game.Spawn<TimeMachine>(new TimeMachineSpawnData(), at.Item1, at.Item2)).ToList();
        machines.ForEach(static machine => machine.SetTimeMachineLevel(1));
        Assert.Equal([null, "+4 Level 1", "+2 Level 1"], machines.Select(static machine => machine.FindInTree<OfferSign>()?.FindInTree<Label>()!.Text));

        game.StartRun();
        game.Host.RunUntil(() => !machines[1].IsHittable());
        game.Player.WorldPosition += new Vector3(-3.5f, 0, 0);
        game.Wait(1);
        Assert.Equal([0, 0, 2], machines.Select(static machine => machine.Crowd.Count));
    }

    [Fact]
    public void ThePassedSignOfATimeMachineStaysHiddenWhenTheMachineGrows()
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 5, z: 3);
        game.StartRun();
        game.Host.RunUntil(() => game.Player.WorldPosition.Z > machine.WorldPosition.Z + 1);
        machine.SetTimeMachineLevel(2);
        game.Wait(0.3f);
        Assert.Equal((3, 0), (machine.Crowd.Count, machine.FindInTree<OfferSign>()!.Alpha));
    }
}
