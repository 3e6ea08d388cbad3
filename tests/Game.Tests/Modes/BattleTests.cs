using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;

namespace Game.Tests.Modes;

public sealed class BattleTests
{
    [Theory]
    [InlineData(3, 2, false)]
    [InlineData(0, 0, true)]
    public void TheLastEnemyWinsTheLevelAndTheClaimPaysOnce(float tickets, float ticketsLeft, bool isPlayedByHand)
    {
        using var game = TestGame.Start(era: 4, remote: new() { ["battle_reward_divider"] = "2" }, isPlayedByHand: isPlayedByHand);
        game.SetBalance(CurrencyType.BattleTicket, tickets);
        var manager = game.EnterBattle(level: 1);
        float diamonds = game.Balance(CurrencyType.Diamond);
        game.Wait(0.5f);
        game.Tap(game.Find<ChallengeStarterButton>());

        foreach (var enemy in manager.FindAll<BattleEnemyWarrior>())
        {
            Assert.True(manager.ChallengeRun.IsRunning);
            enemy.Hit(HitInfo.Lethal(null));
        }

        game.Wait(isPlayedByHand ? 2.5f : 1); // nobody taps what he can't see yet
        game.Tap(game.Find<ChallengeWinPanel>().Button);
        Assert.False(manager.ChallengeRun.TryClaim());
        game.RestartAfterKill();

        Assert.Equal((2, ticketsLeft, diamonds + 32.5f), (game.LevelData.BattleLevelIndex, game.Balance(CurrencyType.BattleTicket), game.Balance(CurrencyType.Diamond)));
    }

    [Fact]
    public void OnlyTheBossEndsABossLevelAndOpensTheNextBattle()
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(level: 4);
        manager.StartLevel();
        manager.FindAll<BattleEnemyWarrior>().ForEach(static enemy => enemy.Hit(HitInfo.Lethal(null)));
        Assert.True(manager.ChallengeRun.IsRunning);

        manager.BattleBoss!.Hit(HitInfo.Lethal(null));
        manager.BattlePlayer.Kill();

        Assert.Equal((1, 0), (game.LevelData.BattleIndex, game.LevelData.BattleLevelIndex));
        Assert.Equal(
            [(CurrencyType.Diamond, 80f), (CurrencyType.CommonKey, 2), (CurrencyType.RareKey, 1)],
            manager.ChallengeRun.Rewards.Select(static reward => (reward.CurrencyType, reward.Value)));
        Assert.Equal(
            ["battle_entered", "battle_level_completed", "battle_completed"],
            SentEvent.All().Select(static sent => sent.Name).Where(static name => name.StartsWith("battle_", StringComparison.Ordinal)));
    }

    [Fact]
    public void ABossThatArrivesWipesOutTheCrowdAndLateShotsCannotWin()
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(level: 4);
        var boss = manager.BattleBoss!;
        boss.WorldPosition = new Vector3(3, 0, 28);
        manager.StartWithOnly(boss);

        game.WaitUntil(() => manager.ChallengeRun.HasEnded, timeout: 8);
        boss.Hit(HitInfo.Lethal(null));
        manager.CompleteLevel();
        game.Wait(2);
        game.Tap("RETURN");
        game.WaitFor(State.Menu);

        Assert.Equal((0, 4, 3f), (game.LevelData.BattleIndex, game.LevelData.BattleLevelIndex, game.Balance(CurrencyType.BattleTicket)));
    }

    [Fact]
    public void EachEnemyTradesItselfForOneWarriorUntilTheLevelIsLost()
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle();
        int enemies = manager.AliveEnemyCount;
        var crowd = manager.BattlePlayer.GetCrowdController();
        crowd.IncreaseWarriorCount(enemies - crowd.GetAliveWarriorCount());
        manager.StartWithOnly([.. manager.FindAll<BattleEnemy>()]);

        game.WaitUntil(() => manager.ChallengeRun.HasEnded);

        Assert.Equal((false, 0, 0), (manager.ChallengeRun.IsWon, manager.AliveEnemyCount, crowd.GetAliveWarriorCount()));
    }

    [Fact]
    public void TheWarriorsBoughtAtHomeFightToo()
    {
        using var game = TestGame.Start(era: 4, save: static save => (save.PlayerData.AddPeopleLevel, save.PlayerData.EvolveLevel) = (14, 7));
        var crowd = game.EnterBattle().BattlePlayer.GetCrowdController();

        Assert.Equal((15, 4), (crowd.Warriors.Count, crowd.Warriors.Max(static warrior => warrior.Level)));
    }

    [Fact]
    public void BattlesPastTheLastReplayItWithMoreHealth()
    {
        using var game = TestGame.Start(era: 4);
        float last = game.EnterBattle(battle: 4, level: 4).BattleBoss!.MaxHealth;

        Assert.InRange(game.EnterBattle(battle: 8, level: 4).BattleBoss!.MaxHealth / last, 1.5, 4);
    }

    [Fact]
    public void FightingABossAllocatesNothing()
    {
        using var game = TestGame.Start(era: 4);
        var manager = game.EnterBattle(battle: 500, level: 4);
        manager.BattleBoss!.WorldPosition = new Vector3(0, 0, 12);
        manager.BattlePlayer.GetCrowdController().IncreaseWarriorCount(44);
        manager.StartWithOnly(manager.BattleBoss);
        ForwardRunner.Pause();
        manager.BattlePlayer.GetCrowdController().CrowdAnimationController.StartAttackAnimation();
        game.Wait(6);

        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Wait(2);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.InRange(manager.BattleBoss.Health, 1, manager.BattleBoss.MaxHealth - 1);
    }

    /// <summary>The first of the two battles fills the pools.</summary>
    [Fact]
    public void WarriorsWhoJoinInMidFightAllocateHardlyAnything()
    {
        using var game = TestGame.Start(era: 4);
        long allocated = 0;
        for (int played = 0; played < 2; played++)
        {
            var manager = game.EnterBattle(battle: 4);
            var crowd = manager.BattlePlayer.GetCrowdController();
            int before = crowd.Warriors.Count;
            var gate = manager.FindAll<BattleCrowdCountGate>()[0];
            var barrel = manager.FindAll<BattleWarriorGate>()[0];
            gate.WorldPosition = new Vector3(0, 0, 14);
            barrel.WorldPosition = new Vector3(3, 0, 10);
            manager.StartWithOnly(gate, barrel);
            game.Wait(0.2f);

            allocated = GC.GetAllocatedBytesForCurrentThread();
            barrel.Barrel.Hit(HitInfo.Lethal(null));
            game.Wait(3);
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
            Assert.Equal(gate.Value + barrel.Count, crowd.Warriors.Count - before);
        }

        Assert.InRange(allocated, 0, 1000); // a list of the crowd may grow
    }
}
