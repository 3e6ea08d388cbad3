using Game.Data;
using Game.Offers;
using Game.Pass;
using Game.Pass.Screens;
using static Game.Tests.Pass.PassGame;

namespace Game.Tests.Pass;


public sealed class SeasonTests
{
    private static TimelinePassManager Manager => PassGame.Pass;

    [Theory]
    [InlineData("2024-03-01 07:59:59", "2024-02-01", "2024-03-01", 28)]
    [InlineData("2024-03-01 08:00:00", "2024-03-01", "2024-04-01", 1)]
    [InlineData("2024-01-01 03:00:00", "2023-12-01", "2024-01-01", 28)]
    [InlineData("2024-05-03 08:00:00", "2024-05-01", "2024-06-01", 3)]
    public void ASeasonIsACalendarMonthFromEightUtc(string now, string start, string end, int questSets)
    {
        using var game = Start(now);
        Assert.Equal((DateTime.Parse(start).AddHours(8), DateTime.Parse(end).AddHours(8)), (Manager.StartTime, Manager.EndTime));
        Assert.Equal(questSets * 3, Manager.QuestManager.SeasonalQuests.Count);
        Assert.Equal([false, false, false, true], Manager.QuestManager.GetSortedByStartTimeDailyQuests().Select(static quest => quest.IsPremium));
    }

    [Fact]
    public void FourteenMonthsPayEveryReachedRewardExactlyOnce()
    {
        using var game = Start("2027-11-15 12:00");
        var steps = TimelinePassConfig.Current.RewardSteps;
        float expected = game.Balance(CurrencyType.ChampionUnlockToken);
        foreach (var (round, months) in new[] { 1, 1, 1, 1, 1, 4, 1, 3, 1 }.Index())
        {
            (int level, bool isPremium, bool buysLate) = (4 + 3 * round, round % 3 == 1, round % 3 == 2);
            ReachLevel(level);
            RewardGranter.Grant(() => Manager.TimelinePassRewardController.TryClaimReward(1, isPremium: false));
            Assert.True(!isPremium || PurchaseFlow.RequestPurchase(TimelinePassManager.ProductId));
            game.RestartAfterKill(closedFor: game.Clock.GetUtcNow().AddMonths(months) - game.Clock.GetUtcNow());
            Assert.Equal(isPremium, Manager.SeasonInProgress);
            if (!isPremium)
            {
                game.RestartAfterKill(); // the offer survives a kill
                game.Wait(1);
                var offer = game.Find<TimelinePassSeasonEndPopup>();
                game.Tap(buysLate ? offer.PriceButton : offer.ExitButton);
            }

            game.RestartAfterKill();
            expected += steps.Take(level).SelectMany(step => isPremium || buysLate ? step.FreeRewards.Concat(step.PremiumRewards) : step.FreeRewards)
                .Where(static reward => reward.RewardType == RewardType.ChampionUnlockToken).Sum(static reward => reward.Amount);
            Assert.Equal(expected, game.Balance(CurrencyType.ChampionUnlockToken));
            Assert.Equal((true, 1, false), (Manager.SeasonInProgress, Manager.Level, Manager.IsPremiumUser));
            Assert.Equal(game.Clock.GetUtcNow().Month, Manager.StartTime.Month);
        }
    }

    [Fact]
    public void ThePassOpensDuringPlayAndItsButtonsAppear()
    {
        using var game = TestGame.Start(level: 2, era: 5);
        Assert.False(Manager.IsTimelinePassActive);
        Assert.DoesNotContain("Quests", game.VisibleTexts);
        game.GoTo(level: 3, era: 5);
        Assert.True(Manager.SeasonInProgress);
        Assert.Contains("Quests", game.VisibleTexts);
    }

    [Fact]
    public void LevelsBeyondTheLastStepFillABankThatOnlyPremiumOpens()
    {
        using var game = Start();
        var rewards = Manager.TimelinePassRewardController;
        ReachLevel(30);
        Assert.False(rewards.IsExtraRewardClaimable());
        ReachLevel(32);
        Assert.Empty(rewards.TryClaimExtraReward());
        Manager.ActivatePremium();
        Assert.Equal([1, 1, 0], Enumerable.Range(0, 3).Select(_ => rewards.TryClaimExtraReward().Count));
    }

    [Fact]
    public void ATableWithoutCostsCannotMakeTheLevelLoopEndless()
    {
        using var game = Start();
        TimelinePassConfig.Current.ExperienceValues = [new(0, 2, 100), new(2, 5, -100)];
        Manager.AddExperience(1000, null, "debug");
        Assert.Equal(4, Manager.Level);
    }

    [Fact]
    public void ClaimingAndBuyingByMouseSaveAtOnceAndActOnce()
    {
        using var game = Start(save: static data => data.PlayerData.Diamond = 100);
        var quest = Manager.QuestManager.DailyQuests[2];
        quest.Complete();
        game.TapAndWait(game.Find<QuestsHomeButton>());
        var claim = TimelinePassPopup.Current.QuestsTab.Reveal(quest)!.ClaimButton;
        game.Tap(claim);
        Manager.QuestManager.ClaimQuestReward(quest, null);
        Assert.Equal(40, Manager.Experience);

        game.TapAndWait(TimelinePassPopup.Current.PassTab.TabButton);
        game.Tap("NEXT LEVEL");
        game.Wait(2);
        Assert.Contains("0/110", game.VisibleTexts);
        game.Tap(TimelinePassPopup.Current.PassTab.Reveal(0)!.FreeRewardContainer!.ClaimButton);
        game.RestartAfterKill();
        Assert.Equal((2, 0, 100 - 60 + 50), (Manager.Level, Manager.Experience, game.Balance(CurrencyType.Diamond)));
        Assert.Empty(Manager.TimelinePassRewardController.TryClaimReward(0, isPremium: false));
    }

    [Fact]
    public void ARerollKeepsTheQuestsPlaceAndALateOneAddsNothing()
    {
        using var game = Start();
        var (quests, old) = (Manager.QuestManager, Manager.QuestManager.DailyQuests[1]);
        game.TapAndWait(game.Find<QuestsHomeButton>());
        game.Tap(TimelinePassPopup.Current.QuestsTab.Reveal(old)!.FindInTree<QuestRerollButton>()!);
        game.WaitUntil(() => !quests.DailyQuests.Contains(old));
        game.Wait(1);
        var replacement = quests.GetSortedByStartTimeDailyQuests()[1];
        Assert.NotEqual(old.Info, replacement.Info);
        Assert.Contains(replacement.Info.Name, game.VisibleTexts);

        game.AdvanceClock(TimeSpan.FromDays(1));
        Assert.Null(quests.RerollQuest(replacement));
        Assert.Equal((4, 6), (quests.DailyQuests.Count, quests.SeasonalQuests.Count));
    }
}
