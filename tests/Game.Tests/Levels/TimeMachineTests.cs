using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Levels;

public sealed class TimeMachineTests
{
    [Theory]
    [InlineData(0, 1, 0, 10)]
    [InlineData(9, 1, 9, 10)]
    [InlineData(35, 3, 5, 30)]
    public void SavedExperienceBecomesWarriorsInEveryTimeMachine(int experience, int warriors, int rest, long threshold)
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData());
        GameplayRuntimeConfig.CurrentEra.TimeMachineData.TimeMachineThresholdsForWarriorCount = [10, 20, 30];
        game.PlayerData.TimeMachineXp = experience;
        var manager = game.Level.Add(new SceneObject { Components = [new TimeMachineManager()], Children = [machine] }).Get<TimeMachineManager>();
        manager.Init();
        Assert.Equal((warriors, threshold, warriors), (manager.WarriorCount, manager.Threshold, machine.Crowd.Count));
        Assert.Equal(rest / (float)threshold, manager.Progress, 1e-4f);

        manager.Hit(25); // excess experience is discarded
        Assert.Equal(rest + 25 >= threshold ? (warriors + 1, 0) : (warriors, (rest + 25) / (float)threshold), (manager.WarriorCount, manager.Progress));
    }

    /// <summary>The thresholds are highest in the last timeline's third era.</summary>
    [Fact]
    public void TimeMachineUpgradesNeverCostWarriors()
    {
        using var game = TestGame.Start(timeline: 17, era: 3);
        game.SetBalance(CurrencyType.Coin, 1e12f);
        var button = UIManager.Instance.IdlePanel.UpgradeButtons.OfType<TimeMachineUpgradeButton>().Single();
        for (int warriors = 0; !button.IsMaxLevel; warriors = game.Level.TimeMachineManager.WarriorCount)
        {
            button.Click();
            Assert.True(game.Level.TimeMachineManager.WarriorCount >= warriors, button.LevelText);
        }
    }

    [Fact]
    public void ATimeMachineLevelsItsWarriorsUpAndHandsThemOver()
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = Machine(-3);
        var neighbour = Machine(3);
        float threshold = game.Level.TimeMachineManager.Thresholds.GetTimeMachineThresholdForWarriorIndex(2);
        machine.Hit(new HitInfo(threshold - 0.5f, null));
        Assert.Equal((3, "Level 3"), (machine.Crowd[0].Level, machine.FindInTree<Label>()!.Text));
        machine.Hit(new HitInfo(3, null));
        var warrior = machine.Crowd[0];
        Assert.Equal((4, "Level 4"), (warrior.Level, machine.FindInTree<Label>()!.Text));

        machine.Interact(game.Player);
        Assert.Equal([1, 4], game.Crowd.Warriors.Select(member => member.Level));
        Assert.True(neighbour.IsHittable());
        game.Wait(1);
        Assert.Equal((false, Vector3.Zero, game.Crowd.Warriors[0].LocalScale), (machine.Active, warrior.LocalAngles, warrior.LocalScale));

        TimeMachine Machine(float x)
        {
            var obj = game.Spawn<TimeMachine>(new TimeMachineSpawnData { HumanLevel = 2 }, x);
            obj.SetTimeMachineLevel(0);
            return obj;
        }
    }

    [Fact]
    public void AStartingBonusIsAnnouncedAsAnUpgrade()
    {
        using var game = TestGame.OnEmptyRoad();
        StatsCalculator.Instance.RegisterStatController(new Bonus(StatSourceFlag.Card, StatType.TimeMachineStartLevel, 2));
        var upgrades = new List<(TimeMachineOperation, int)>();
        EventBusManager.Listen<TimeMachineEventContext>(context => upgrades.Add((context.TimeMachineOperation, context.Value)));
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData { HumanLevel = 1 });
        machine.SetTimeMachineLevel(0);
        Assert.Equal(4, machine.Crowd[0].Level);
        Assert.Equal([(TimeMachineOperation.Upgrade, 4)], upgrades);
    }

    [Fact]
    public void ALockedTimeMachineIsLostAtTheSecondTouch()
    {
        using var game = TestGame.OnEmptyRoad();
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData { IsLocked = true, LockHealth = 3 });
        machine.SetTimeMachineLevel(2);
        machine.Interact(game.Player);
        Assert.True(machine.IsHittable());
        machine.Interact(game.Player);
        Assert.Equal((false, 1), (machine.IsHittable(), game.Crowd.Warriors.Count));
    }
}
