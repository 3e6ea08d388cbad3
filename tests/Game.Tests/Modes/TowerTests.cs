using Game.Champions;
using Game.Data;
using Game.Levels;
using Game.Modes;
using Game.Pets;
using Game.Player;
using Game.Tools;
using Game.Tutorials;

namespace Game.Tests.Modes;

public sealed class TowerTests
{
    [Theory]
    [InlineData(9, 3, 11)]
    [InlineData(199, 0, 49)]
    [InlineData(200, 1, 0)]
    public void KillingTheBossPaysItsFloorOnceAndSpendsATicketIfThereIsOne(int floor, int tickets, int diamonds)
    {
        using var game = TestGame.Start(save: save => save.LevelData.TowerFloorIndex = floor);
        game.SetBalance(CurrencyType.TowerTicket, tickets);
        game.Host.Run(new PaymentAudit().Watch());
        game.Wait(0.1f);
        var tower = game.EnterTower();
        tower.Boss.Hit(HitInfo.Lethal(null));
        Assert.Equal(tower.Boss.MaxHealth, tower.Boss.CurrentHealth);

        game.Tap("TAP TO START");
        game.WaitUntil(() => tower.Boss.CurrentHealth < tower.Boss.MaxHealth, timeout: 6);
        Assert.Contains($"Floor : {floor + 1}", game.VisibleTexts);
        tower.Boss.Hit(HitInfo.Lethal(null));
        tower.Boss.Hit(HitInfo.Lethal(null));
        game.LeaveEndPanel();
        game.RestartAfterKill();

        Assert.Equal((floor + 1, Math.Max(0, tickets - 1), diamonds), (game.LevelData.TowerFloorIndex, game.Balance(CurrencyType.TowerTicket), game.Balance(CurrencyType.Diamond)));
        Assert.True(TowerManager.Instance.FundController!.IsAnyRewardClaimable());
    }

    [Fact]
    public void TheMonthlyCardDoublesAFloorsRewards()
    {
        using var game = TestGame.Start();
        PetsManager.Instance.PetMonthlyCardController.ActivatePetMonthlyCard();
        game.EnterTower().CompleteLevel();
        game.LeaveEndPanel();
        Assert.Equal((20, 50), (game.Balance(CurrencyType.Diamond), game.Balance(CurrencyType.ChampionUnlockToken)));
    }

    [Fact]
    public void TheBossStopsInRangeAndItsBlowLosesTheFloorForGood()
    {
        using var game = TestGame.Start(save: static save => save.LevelData.TowerFloorIndex = 50);
        var tower = game.EnterTower();
        game.Tap("TAP TO START");
        game.WaitUntil(() => tower.ChallengeRun.HasEnded, timeout: 18);
        Assert.Equal(TowerConfig.Current.BossAttackRange, tower.Boss.WorldPosition.Z, 0.01f);
        Assert.Equal(0, tower.Player.GetCrowdController().GetAliveWarriorCount());

        tower.Boss.Hit(HitInfo.Lethal(null));
        game.LeaveEndPanel();
        Assert.Equal((50, 3), (game.LevelData.TowerFloorIndex, game.Balance(CurrencyType.TowerTicket)));
        Assert.Equal(
            ["tower_floor_entered", "tower_fund_activated", "tower_floor_failed"],
            SentEvent.All().Select(static sent => sent.Name).Where(static name => name.StartsWith("tower_f", StringComparison.Ordinal)));
    }

    [Fact]
    public void AnInterruptedFloorCostsNothing()
    {
        using var game = TestGame.Start(save: static save => save.LevelData.TowerFloorIndex = 50);
        game.EnterTower();
        game.Tap("TAP TO START");
        game.Wait(2);
        DataManager.Instance.Save();
        game.RestartAfterKill();

        Assert.Equal((50, 3), (game.LevelData.TowerFloorIndex, game.Balance(CurrencyType.TowerTicket)));
        Assert.Null(ChallengeRun.Current);
    }

    [Fact]
    public void AllThreeChampionsLandASkillBeforeTheBossStrikes()
    {
        ChampionType[] lineup = [ChampionType.Viking, ChampionType.Cowboy, ChampionType.Space];
        using var game = TestGame.Start(timeline: 3, remote: new() { ["champions_config"] = """{"IsActive":true,"IsPremiumSlotActive":false}""" }, save: save =>
        {
            save.LevelData.TowerFloorIndex = 199;
            Array.ForEach(lineup, type => ChampionSaves.Own(save, type, slot: Array.IndexOf(lineup, type)));
        });
        var tower = game.EnterTower();
        var casters = new HashSet<ChampionType>();
        DamageMeter.Dealt += (source, _, _) => casters.Add((source as SkillCast)?.Warrior.Champion.ChampionType ?? default);
        tower.StartLevel();
        game.WaitUntil(() => tower.ChallengeRun.HasEnded, timeout: 18);
        Assert.Superset(lineup.ToHashSet(), casters);
    }

    [Fact]
    public void WithItsSwitchOffTheTowerHasNoFund()
    {
        using var game = TestGame.Start(timeline: 2, remote: new() { ["tower_config"] = """{"IsActive":false}""" }, tutorial: TutorialType.Tower);
        game.Wait(2);
        Assert.Null(TowerManager.Instance.FundController);
        Assert.Null(TutorialManager.Instance.ActiveTutorial);
    }
}
