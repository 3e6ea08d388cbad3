using System.Globalization;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Levels;

/// <summary>Gates and time machines promise a growth of the crowd's damage in the same words, so that the player can compare them.</summary>
public sealed class DamageSignTests
{
    private const float MeasuredSeconds = 40;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGateOfDoubleShotsKeepsItsPromise(bool hasHero) => CheckPromise(hasHero, static game =>
    {
        var gate = game.Spawn<DoubleShotGate>(new DoubleShotGateSpawnData(), x: 4, z: 12);
        return (gate, () => gate.Interact(game.Player));
    });

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(true, 4)] // levels that its warriors have gained
    public void ATimeMachineKeepsItsPromise(bool hasHero, int levels) => CheckPromise(hasHero, game =>
    {
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData { HumanLevel = levels }, x: 6, z: 2); // too near to be shot before
        machine.SetTimeMachineLevel(2);
        return (machine, () => machine.Interact(game.Player));
    });

    [Fact]
    public void ATimeMachineCountsForLessBesideALargerCrowd()
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 6, z: 2);
        machine.SetTimeMachineLevel(1);
        game.Wait(0.5f);
        Assert.Equal(200, ReadPromise(machine));
        game.Crowd.IncreaseWarriorCount(9);
        game.Wait(0.5f);
        Assert.Equal(20, ReadPromise(machine));
    }

    /// <summary>So far ahead of the crowd, in metres.</summary>
    [Theory]
    [InlineData(8, 16)]
    [InlineData(20, 16)]
    [InlineData(20, 10)]
    public void ATimeMachineForetellsWhatShotsWillMakeOfIt(int recruits, float distance)
    {
        using var game = TestGame.OnEmptyRoad(save: static save => save.HeroesData.UnlockHero());
        game.Crowd.IncreaseWarriorCount(recruits);
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData { HumanLevel = 8 }, z: 40);
        machine.SetTimeMachineLevel(2);
        machine.TimeMachineData = new() { TimeMachineThresholdsForWarriorLevel = [game.Player.GetPlayerShooterController().GetDamagePerMetre()] };
        machine.Hit(new HitInfo(1e9f, null)); // the next level takes a metre of fire
        game.StartRun();
        game.WaitUntil(() => machine.WorldPosition.Z - game.Player.WorldPosition.Z < distance);
        int promise = ReadPromise(machine);
        float gain = 0;
        int level = machine.WarriorLevel;
        game.WaitUntil(() =>
        {
            gain = machine.IsHittable() ? 100 * game.Player.GetPlayerShooterController().GetRecruitGain(3, machine.WarriorLevel, machine.TrainedLevels) : gain;
            return !machine.IsHittable();
        });
        Assert.True(machine.WarriorLevel > level + 3);
        Assert.InRange(promise, 0.85f * gain, 1.15f * gain);
    }

    /// <summary>So far ahead of the crowd, in metres, or before the run.</summary>
    [Theory]
    [InlineData(40, 0, 0)]
    [InlineData(16, 0, 0)]
    [InlineData(16, 10, 0)] // behind a block that takes so many hits
    [InlineData(16, 0, 6)] // backs away so far, in metres
    public void AGateForetellsWhatShotsWillMakeOfIt(float distance, int blockHealth, float retreat)
    {
        using var game = TestGame.OnEmptyRoad(save: static save => save.HeroesData.UnlockHero());
        GameplayRuntimeConfig.Instance.CurrentEra.GateData.dividers[UpgradeType.FireRate] = 20;
        game.Crowd.IncreaseWarriorCount(20);
        if (blockHealth > 0)
        {
            game.Spawn<HexOnWay>(new HexOnWaySpawnData { Health = blockHealth }, z: 32);
        }

        var gate = game.Spawn<StandardGate>(
            new GateSpawnData { DisplayValue = 4, spawnableMovementData = new() { MoveOnHit = retreat > 0, MoveOnHitPosition = new(0, retreat), VerticalMovementSpeed = 4 } },
            z: 40);
        game.Wait(0.3f);
        game.StartRun();
        game.WaitUntil(() => gate.WorldPosition.Z - game.Player.WorldPosition.Z <= distance + 0.1f);
        int promise = ReadPromise(gate);
        game.WaitUntil(() => !gate.IsHittable(), timeout: 10);
        Assert.InRange(gate.Value, 5, float.PositiveInfinity);
        Assert.InRange(promise, 0.8f * gate.Value * 5, 1.2f * gate.Value * 5);
    }

    private static void CheckPromise(bool hasHero, Func<TestGame, (Spawnable Object, Action Take)> spawn)
    {
        using var game = TestGame.OnEmptyRoad(save: save =>
        {
            if (hasHero)
            {
                save.HeroesData.UnlockHero();
            }
        });
        StatsCalculator.Instance.RegisterStatController(new FarShots());
        game.Crowd.IncreaseWarriorCount(9);
        game.StartRun();
        game.StopMoving();
        var (spawnable, take) = spawn(game);
        var target = game.Level.Add(new TargetDummy(new(20, 4, 0.1f)) { LocalPosition = new(0, 0, 8) });
        float before = Measure(game, target);
        int promise = ReadPromise(spawnable);
        take();
        float growth = 100 * (Measure(game, target) / before - 1);
        Assert.InRange(promise, growth - 2, growth + 2);
    }

    private static float Measure(TestGame game, TargetDummy target)
    {
        game.Wait(2); // until all shoot as they will go on
        float before = target.Damage;
        game.Wait(MeasuredSeconds);
        return target.Damage - before;
    }

    private static int ReadPromise(Spawnable spawnable)
    {
        List<Label> labels = [];
        spawnable.FindAllInTree(labels);
        string note = labels.Select(static label => label.Text).Single(static text => text.StartsWith("Damage +", StringComparison.Ordinal));
        return int.Parse(note["Damage +".Length..^1], CultureInfo.InvariantCulture);
    }

    /// <summary>Lets the hero shoot further, which adds nothing to what he deals in a second.</summary>
    private sealed class FarShots : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Card;

        public override float GetStat(StatType statType) => statType == StatType.HeroRangeMultiplier ? 1 : 0;
    }
}
