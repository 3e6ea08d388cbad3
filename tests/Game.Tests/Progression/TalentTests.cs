using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Integration.Screens;
using Game.Progression;
using Game.Progression.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Progression;

public sealed class TalentTests
{
    private static TalentManager Manager => TalentManager.Instance;

    private static Talent First => Manager.Talents[0];

    [Fact]
    public void ResearchIsStartedAndHurriedInEveryWayByMouse()
    {
        using var game = Start(static save => save.SetTalentLevels(3, 4));
        game.SetBalance(CurrencyType.ResearchSkipTicket, 1);
        game.SetBalance(CurrencyType.Diamond, 100);
        Tap(game, "Cards", "TALENTS", "3/5", "START");
        Assert.Equal(984, game.Balance(CurrencyType.TalentTicket1));

        Tap(game, "SPEED UP", "USE TICKETS"); // 30 minutes, all that this level takes
        Assert.Contains("Damage increased to level 4", game.VisibleTexts);
        Tap(game, "Tap to continue", "START", "Skip 30 Minutes");
        game.WaitUntil(static () => Scenes.Find<RewardedVideoCard>() == null);
        game.Wait(1);
        Assert.InRange(Manager.ResearchController.GetTimeLeftResearchComplete(First.Key), 1780, 1800);

        Tap(game, "SPEED UP"); // no tickets are left
        float price = Manager.GetDiamondPrice(First);
        game.Tap(game.Find<TalentCompleteWithDiamondDialog>().AcceptButton);
        Assert.Equal((5, 0f), (First.Level, game.Balance(CurrencyType.ResearchSkipTicket)));
        Assert.Equal(100 - price, game.Balance(CurrencyType.Diamond));
        Assert.Equal(MathF.Round(price), price);
        game.Wait(1);
        Tap(game, "Tap to continue");
        Assert.False(game.Find<TalentInspectDialog>().StartResearchButton.Active);

        game.Tap(game.Find<TalentInspectDialog>().ExitButton!);
        game.Wait(1);
        Tap(game, "UNLOCK", "$2.99");
        Assert.True(Manager.ResearchController.PremiumQueue.IsActive);
    }

    [Fact]
    public void ADoubleClickOnStartDoesNotPressTheButtonThatTakesItsPlace()
    {
        using var game = Start(static save => save.SetTalentLevels(3, 4));
        Tap(game, "Cards", "TALENTS", "3/5");
        game.Tap("START");
        game.Tap("Skip 30 Minutes");
        Assert.Null(Scenes.Find<RewardedVideoCard>());
        Assert.True(Manager.IsTalentResearchActive(First));
    }

    [Fact]
    public void RefusalsComeInOrderAndCostNothing()
    {
        using var game = Start(static save => save.SetTalentLevels(5, 1, 1));
        var talents = Manager.Talents;
        Assert.Equal(TalentResearchFailureReason.MaxedOut, Manager.TryStartResearch(talents[0]));
        Manager.TryStartResearch(talents[5]); // its prerequisite is missing
        Assert.Equal(TalentResearchFailureReason.None, Manager.TryStartResearch(talents[1]));
        Assert.Equal(TalentResearchFailureReason.AlreadyResearching, Manager.TryStartResearch(talents[1]));
        Assert.Equal(TalentResearchFailureReason.LockedSecondResearchQueue, Manager.TryStartResearch(talents[2]));
        Manager.ResearchController.ActivateSecondResearchQueue();
        Manager.TryStartResearch(talents[2]);
        Assert.Equal(TalentResearchFailureReason.NotAvailableResearchQueue, Manager.TryStartResearch(talents[3]));

        game.RestartAfterKill();
        Assert.Equal(980, game.Balance(CurrencyType.TalentTicket1));
        Assert.All(Manager.ResearchController.ResearchQueues, static queue => Assert.False(queue.IsEmpty()));
        game.SetBalance(CurrencyType.TalentTicket1, 4);
        Assert.Equal(TalentResearchFailureReason.InsufficientFunds, Manager.TryStartResearch(Manager.Talents[3]));
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(-48, 0)]
    public void AResearchFinishesExactlyOnceWhateverTheClockDoes(int hoursClosed, int levelAtStart)
    {
        using var game = Start();
        Manager.TryStartResearch(First);
        game.RestartAfterKill(TimeSpan.FromHours(hoursClosed));
        Assert.Equal(levelAtStart, First.Level);

        game.AdvanceClock(TimeSpan.FromMinutes(1));
        game.RestartAfterKill(TimeSpan.FromHours(-5));
        game.RestartAfterKill(TimeSpan.FromHours(100));
        Assert.Equal((1, First.Bonus), (First.Level, Manager.TalentEffectController.TalentStatsController.GetStat(StatType.Damage)));
        Assert.Single(Manager.ResearchController.JustCompletedResearches);
    }

    [Fact]
    public void AResearchThatIsAlreadyDueCostsNoTicketsAndNoDiamonds()
    {
        using var game = Start();
        game.SetBalance(CurrencyType.ResearchSkipTicket, 5);
        game.SetBalance(CurrencyType.Diamond, 0);
        Manager.TryStartResearch(First);
        game.Clock.Advance(TimeSpan.FromHours(1)); // no frame runs, so the research hasn't completed yet
        Manager.SpeedUpResearchWithTickets(First, 3);
        Assert.True(Manager.TryCompleteTalentResearchWithDiamond(First));
        Assert.Equal((1, 5f, 0f), (First.Level, game.Balance(CurrencyType.ResearchSkipTicket), game.Balance(CurrencyType.Diamond)));
    }

    [Fact]
    public void TheSecondQueueOutlastsItsPeriodOnlyWhileItIsBusy()
    {
        using var game = Start();
        var researches = Manager.ResearchController;
        researches.ActivateSecondResearchQueue();
        Manager.Talents[..2].ForEach(talent => researches.TryStartResearch(talent.Key, (float)TimeSpan.FromDays(4).TotalSeconds));
        game.AdvanceClock(TimeSpan.FromDays(3.5));
        Assert.True(researches.PremiumQueue.IsActive);
        game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.False(researches.PremiumQueue.IsActive);
        Assert.Single(SentEvent.All(), static sent => sent.Name == "second_queue_deactivated");

        Tap(game, "Cards", "TALENTS");
        Assert.Contains("Damage increased to level 1", game.VisibleTexts);
        Tap(game, "Tap to continue");
        Assert.Contains("Crowd Damage increased to level 1", game.VisibleTexts);
    }

    [Fact]
    public void ATalentThatIsNoLongerConfiguredStaysInTheSaveAndBlocksNoQueue()
    {
        var key = SerializableGuid.NewGuid();
        using var game = Start(save =>
        {
            save.TalentsData.TalentPersistentDatas.Add(new() { Key = key, TalentLevel = 2, Status = TalentStatus.Active });
            save.TalentsData.ResearchSystemData.CurrentResearches.Add(new() { TalentKey = key, Status = ResearchStatus.Active });
        });
        Tap(game, "Cards", "TALENTS");
        game.TapAndWait(game.Find<TalentChunksScrollerControllerContainer>().GetFirstTalentView()!);
        Tap(game, "START");
        Assert.True(Manager.IsTalentResearchActive(First));
        Assert.Equal(2, game.Data.TalentsData.TalentPersistentDatas.Single(talent => talent.Key == key).TalentLevel);
    }

    [Fact]
    public void WithTheSwitchOffThereIsNoTabAndNoBonus()
    {
        using var game = TestGame.Start(era: 4, timeline: 2, save: static save => save.SetTalentLevels(5), remote: new() { ["talent_config"] = """{"IsActive": false}""" });
        Assert.Null(UIManager.Instance.Navigation.GetTab<TalentsTab>());
        Assert.Equal(1, StatsCalculator.Instance.GetStat(StatType.Damage, StatSourceFlag.Talents));
    }

    [Fact]
    public void TheTabAllocatesNothingWhileAResearchCountsDown()
    {
        using var game = Start();
        Manager.TryStartResearch(First);
        Tap(game, "Cards", "TALENTS");
        game.AdvanceClock(TimeSpan.FromSeconds(5));
        game.Clock.Advance(TimeSpan.FromSeconds(5));

        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Wait(2);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Contains("0m 50s", game.VisibleTexts);
    }

    private static TestGame Start(Action<VaskDB>? save = null)
    {
        var game = TestGame.Start(era: 4, timeline: 2, save: save);
        game.SetBalance(CurrencyType.TalentTicket1, 1000);
        game.SetBalance(CurrencyType.TalentTicket2, 100);
        return game;
    }

    private static void Tap(TestGame game, params string[] texts)
    {
        foreach (string text in texts)
        {
            game.Tap(text);
            game.Wait(1);
        }
    }
}
