using System.Globalization;
using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Levels;

/// <summary>Gates and time machines say in the same way by how much the crowd's damage grows, so that the player can compare them.</summary>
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

    /// <summary>Two more warriors would be worth as much to a crowd of two as a second shot.</summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(9, 2)]
    public void TheGateOfDoubleShotsIsWorthClearlyMoreThanTheMachineBesideIt(int warriors, int shots)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(warriors - 1);
        var gate = game.Spawn<DoubleShotGate>(new DoubleShotGateSpawnData(), x: 3, z: 45);
        game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: -3, z: 45).SetTimeMachineLevel(1);
        game.StartRun();
        game.Wait(0.5f);
        Assert.Equal(shots, gate.ShotCount);
    }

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

    /// <summary>A fire rate gate stands beside a range gate, or beside a time machine whose warriors gain a level in so many metres of fire.</summary>
    [Theory]
    [InlineData(5, 9, 0)] // the same share of the stat
    [InlineData(5, 11, 0)]
    [InlineData(3, 0, 4)]
    [InlineData(3, 0, 1)] // soon overtakes a gate that promises more from afar
    [InlineData(9, 0, 1)]
    [InlineData(-5, 0, 3)] // turns good first
    public void TheLargerNumberIsClearlyBetterForWhoeverRunsAtIt(float fireRate, float range, float metresPerLevel)
    {
        var (left, right) = (Run(-2.5f), Run(2.5f));
        Assert.Equal(left.Shown, right.Shown);
        var (gate, rival) = left.Shown;
        Assert.True(Math.Max(gate, rival) > 1.25f * Math.Min(gate, rival), $"{left.Shown}");
        Assert.Equal(gate > rival, left.Growth > 1.1f * right.Growth);
        Assert.Equal(gate < rival, right.Growth > 1.1f * left.Growth);

        ((int Gate, int Rival) Shown, float Growth) Run(float x)
        {
            using var game = TestGame.OnEmptyRoad();
            game.Crowd.IncreaseWarriorCount(20);
            var shooter = game.Player.GetPlayerShooterController();
            var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = fireRate }, x: -2.5f, z: 60);
            Spawnable rival = range > 0 ? game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = range, UpgradeType = UpgradeType.Range }, x: 2.5f, z: 60) : SpawnMachine();
            game.StartRun();
            game.WaitUntil(() => game.Player.WorldPosition.Z > 60 - 26);
            var shown = (ReadPromise(gate), ReadPromise(rival));
            game.Player.WorldPosition += new Vector3(x, 0, 12); // from row to row, the crowd has no more time than that
            float before = GetWorth();
            game.WaitUntil(() => game.Player.WorldPosition.Z > 62);
            return (shown, GetWorth() / before - 1);

            float GetWorth() => shooter.GetFullDamagePerSecond() * MathF.Cbrt(shooter.Range); // twice the flight is worth a quarter more damage

            TimeMachine SpawnMachine()
            {
                GameplayRuntimeConfig.Instance.CurrentEra.TimeMachineData.TimeMachineThresholdsForWarriorLevel = [metresPerLevel * shooter.GetDamagePerMetre()];
                var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 2.5f, z: 60);
                machine.SetTimeMachineLevel(2);
                return machine;
            }
        }
    }

    /// <summary>The gate on the left stands behind a saw, which takes about a sixth of the crowd.</summary>
    [Theory]
    [InlineData(6, 4, true)]
    [InlineData(4.5f, 4, true)]
    [InlineData(3, 6, false)]
    public void AGateBehindASawIsEitherWorthItsLossesOrPromisesLess(float guarded, float free, bool isWorthIt)
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(20);
        game.Spawn<Obstacle>(new ObstacleSpawnData { IsLethal = true, OverrideRoadWidth = true, Width = 2 }, x: -2.5f, z: 57);
        var left = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = guarded }, x: -2.5f, z: 60);
        var right = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = free }, x: 2.5f, z: 60);
        game.StartRun();
        game.WaitUntil(() => game.Player.WorldPosition.Z > 60 - 30);
        var (behindSaw, other) = (ReadPromise(left), ReadPromise(right));
        Assert.True(isWorthIt ? 0.85f * (100 + behindSaw) > 100 + (1.4f * other) : behindSaw < other, $"{behindSaw} {other}");
    }

    /// <summary>Each purchase makes the time machine beside the gate worth more.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(15)]
    [InlineData(-7)] // once it has turned
    public void AGateIsWorthTheSameHoweverSlowlyThePlayerBuysUpgradesBeforeTheRun(float value)
    {
        Assert.Equal(Buy(pause: 0), Buy(pause: 0.5f));

        float Buy(float pause)
        {
            using var game = TestGame.OnEmptyRoad();
            game.Crowd.IncreaseWarriorCount(5);
            var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 3.5f, z: 17);
            var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = value }, x: -2.5f, z: 17);
            for (int level = 0; level < TimeMachine.MaxCrowdLimit; level++)
            {
                machine.SetTimeMachineLevel(level);
                game.Wait(pause);
            }

            game.Wait(0.5f);
            return ReadPromise(gate);
        }
    }

    /// <summary>The machine gains warriors until it is worth as much as the gate, and then more.</summary>
    [Fact]
    public void NoGateInSightBecomesWorseBesideAnotherOffer()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(9);
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData(), x: 3.5f, z: 60);
        var gate = game.Spawn<StandardGate>(new GateSpawnData { DisplayValue = 7 }, x: -2.5f, z: 60);
        game.StartRun();
        game.WaitUntil(() => game.Player.WorldPosition.Z > 60 - 48);
        for (int level = 1, shown = ReadPromise(gate); level < TimeMachine.MaxCrowdLimit; level++)
        {
            machine.SetTimeMachineLevel(level);
            game.Wait(0.5f);
            Assert.True(ReadPromise(gate) >= shown, $"{shown} {ReadPromise(gate)}");
            shown = ReadPromise(gate);
        }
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
        string text = spawnable.FindInTree<OfferSign>()!.Children.OfType<Label>().Last().Text;
        return int.Parse(text.TrimEnd('%'), CultureInfo.InvariantCulture);
    }

    /// <summary>Lets the hero shoot further, which adds nothing to what he deals in a second.</summary>
    private sealed class FarShots : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Card;

        public override float GetStat(StatType statType) => statType == StatType.HeroRangeMultiplier ? 1 : 0;
    }
}
