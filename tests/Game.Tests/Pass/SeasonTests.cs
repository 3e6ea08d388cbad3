/*
 * Checks the season pass along the calendar: when a season turns, which quests it hands out, and
 * how experience, rewards and purchases fare across month ends, kills of the game and hurried
 * taps. Tests start a game on a fake clock, move time by advancing that clock or by restarting
 * after an absence, and read the result from the pass manager, the balances and the popups on
 * screen. A season runs out at 08:00 UTC on the first of a month, but the change takes place
 * later, at a menu visit or when the player tries to buy the pass. Screen tests wait after a tap
 * because popups and claims need game time to finish.
 */
using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pass.Screens;
using Game.Ui;
using static Game.Tests.Pass.PassGame;

namespace Game.Tests.Pass;

public sealed class SeasonTests
{
    private static IEnumerable<CurrencyType> ChampionShards => ChampionsManager.Instance.Config.Champions.Select(static champion => champion.ShardType);

    /// <summary>
    /// Inside this namespace the bare name Pass means the namespace Game.Tests.Pass, not the
    /// imported property, so the tests use this name.
    /// </summary>
    private static TimelinePassManager Manager => PassGame.Pass;

    /// <summary>
    /// One second before eight on 1 March 2024 still belongs to February, and three in the morning
    /// on New Year's Day to December. Quests come in sets of three, one set per season day: the
    /// third of May at eight has 3 sets, or 9 quests. The count stops at 28 sets, which is why the
    /// last hours of a 29-day February and of a 31-day December expect the same number.
    /// </summary>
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
    public void QuestsOfLockedFeaturesWaitUntilTheFeatureOpens()
    {
        using var game = Start();
        Assert.DoesNotContain(Manager.QuestManager.DailyQuests, static quest => quest.Info.IsFeatureLocked);
        var quest = Manager.QuestManager.SeasonalQuests[0];
        // Turns a quest that is already in the season into one for pets, a feature still closed at
        // this point of the game. The quest stays in the manager's list throughout; it is the tab
        // that leaves it out until the timeline index reaches 3 and the view is updated.
        quest.Info.QuestType = QuestType.CollectPet;
        game.TapAndWait(game.Find<QuestsHomeButton>(), seconds: 1);
        Assert.DoesNotContain(quest, TimelinePassPopup.Current.QuestsTab.Quests);

        game.LevelData.timelineIndex = 3;
        TimelinePassPopup.Current.QuestsTab.UpdateView();
        Assert.Contains(quest, TimelinePassPopup.Current.QuestsTab.Quests);
    }

    [Fact]
    public void TheQuestsOpenAtTheirStartAndReturnToItWhenTheTutorialHasShownThemAll()
    {
        using var game = Start();
        game.TapAndWait(game.Find<QuestsHomeButton>(), seconds: 1);
        var tab = TimelinePassPopup.Current.QuestsTab;
        Assert.Equal(1, tab.ScrollRect.ScrollPosition.Y, 0.01f);
        // A scroll position of 1 is the top and 0 the end. The two seconds cover the way there and
        // back: after one second the list is at its end, and after 2.1 it has returned to the top.
        tab.ScrollToEnd(seconds: 2);
        game.Wait(1);
        Assert.Equal(0, tab.ScrollRect.ScrollPosition.Y, 0.01f);
        game.Wait(1.1f);
        Assert.Equal(1, tab.ScrollRect.ScrollPosition.Y, 0.01f);
    }

    [Fact]
    public void ABoughtLevelAddsExactlyTheMissingExperience()
    {
        using var game = Start();
        game.SetBalance(CurrencyType.Diamond, 1e6f);
        // Earns 40 percent of the level first. If a level needed 100, the purchase would have to
        // add 60, not 100, to land on level 2 with nothing left over.
        Manager.AddExperience(Manager.GetRequiredExperience() * 0.4f, null, "quest");
        Assert.True(Manager.TryBuyExperienceWithDiamond(null));
        Assert.Equal((2, 0), (Manager.Level, Manager.Experience));
    }

    /// <summary>From November 2027 to March 2029: a leap February, an ordinary one, two year ends and two long absences.</summary>
    [Fact]
    public void SixteenMonthsPayEveryReachedRewardExactlyOnce()
    {
        using var game = Start("2027-11-15 12:00");
        var config = TimelinePassConfig.Current;
        // Collects each currency that a step, an extra reward or a champion's shards can pay.
        // Rewards that map to no currency are dropped, since they have no balance to compare.
        var currencies = config.RewardSteps.SelectMany(static step => step.FreeRewards.Concat(step.PremiumRewards)).Concat(config.ExtraRewards)
            .Select(static reward => reward.RewardType.AsCurrencyType()).Where(static currency => currency != CurrencyType.None).Concat(ChampionShards).ToHashSet();
        // Eleven rounds whose months add up to sixteen. Levels climb from 3 to 33, past the last
        // reward step, while the rounds rotate between a player who declines the pass, one who
        // buys it in the season and one who buys it from the offer at the end.
        foreach (var (round, months) in new[] { 1, 1, 1, 1, 1, 4, 1, 3, 1, 1, 1 }.Index())
        {
            (int level, bool isPremium, bool buysLate) = (3 + 3 * round, round % 3 == 1, round % 3 == 2);
            var before = currencies.ToDictionary(static currency => currency, game.Balance);
            ReachLevel(level);
            // One free reward is claimed by hand, so the payout at the season's end must leave it
            // out or the gains come out too high.
            Manager.TimelinePassRewardController.TryClaimReward(1, isPremium: false);
            Assert.True(!isPremium || PurchaseFlow.RequestPurchase(TimelinePassManager.ProductId));
            // The absence is measured on the calendar, so a month that begins in mid-February 2028
            // lasts 29 days.
            game.RestartAfterKill(closedFor: game.Clock.GetUtcNow().AddMonths(months) - game.Clock.GetUtcNow());
            if (!isPremium)
            {
                game.RestartAfterKill(); // the offer survives a kill
                game.Wait(1.5f);
                var offer = game.Find<TimelinePassSeasonEndPopup>();
                game.Tap(buysLate ? offer.PriceButton : offer.ExitButton);
            }

            // Kills the game once more before counting, so the gains must already be in the save.
            game.RestartAfterKill();
            AssertPaid(currencies.ToDictionary(static currency => currency, currency => game.Balance(currency) - before[currency]), level, isPremium || buysLate);
            Assert.Equal((true, 1, false), (Manager.SeasonInProgress, Manager.Level, Manager.IsPremiumUser));
            int year = game.Clock.GetUtcNow().Year;
            int month = game.Clock.GetUtcNow().Month;
            var start = new DateTime(year, month, 1, 8, 0, 0);
            // Adding the days of the month leads to eight o'clock on the first of the next, also
            // across a year end.
            Assert.Equal((start, start.AddDays(DateTime.DaysInMonth(year, month))), (Manager.StartTime, Manager.EndTime));
        }
    }

    [Fact]
    public void APremiumSeasonThatEndsDuringARunIsFollowedByTheNext()
    {
        using var game = Start();
        Assert.True(PurchaseFlow.RequestPurchase(TimelinePassManager.ProductId));
        game.StartRun();
        // Forty days lead from 1 March into April while the run goes on, so the season can't be
        // replaced until the player is back in the menu.
        game.AdvanceClock(TimeSpan.FromDays(40));
        GameManager.Instance.EndGame(0);
        LevelManager.Instance.LoadNextLevel();
        game.Wait(2);
        Assert.Equal((State.Menu, true, false), (UIManager.Instance.CurrentState, Manager.SeasonInProgress, Manager.IsPremiumUser));
        // A premium player has nothing to be offered at the end, so the one popup is the start of
        // the new season, which begins without premium.
        Assert.IsType<TimelinePassSeasonStartPopup>(Assert.Single(UIManager.Instance.PopupController.GetActivePopups()));
    }

    [Fact]
    public void TapsInARowClaimAQuestAndLeaveTheNextAlone()
    {
        using var game = Start();
        var quest = Manager.QuestManager.DailyQuests[0];
        var next = Manager.QuestManager.DailyQuests[1];
        quest.Complete();
        game.TapAndWait(game.Find<QuestsHomeButton>(), seconds: 1);
        var tab = TimelinePassPopup.Current.QuestsTab;
        // The point is taken once and pressed three times, so the later presses land where the
        // claimed quest was, even if the list has moved meanwhile.
        var point = tab.Reveal(quest)!.ClaimButton.GetCanvasCenter();
        for (int click = 0; click < 3; click++)
        {
            game.Host.Press(point);
            game.Host.Release();
            game.Wait(0.2f);
        }

        game.Wait(8);
        Assert.Contains(next, Manager.QuestManager.DailyQuests);
        Assert.Equal(Manager.GetExperience(quest), Manager.Experience);
        Assert.DoesNotContain(quest, tab.Quests);
    }

    [Fact]
    public void ThePassOpensDuringPlayAndItsButtonsAppear()
    {
        // Starts without the PassGame helper, whose level 4 would already have the pass open. Here
        // it opens on reaching level 3 of era 5.
        using var game = TestGame.Start(level: 2, era: 5);
        Assert.False(Manager.IsTimelinePassActive);
        Assert.Null(Scenes.Find<QuestsHomeButton>());
        game.GoTo(level: 3, era: 5);
        Assert.True(Manager.SeasonInProgress);
        Assert.NotNull(Scenes.Find<QuestsHomeButton>());
    }

    [Fact]
    public void ASeasonEndsAtTheFirstMenuVisitAfterEightUtc()
    {
        using var game = Start("2026-03-01 07:59");
        var quests = Manager.QuestManager.DailyQuests;
        UIManager.Instance.ChangeState(State.InGame);
        // Moves the clock from 07:59 to 08:01. The fail screen is no menu visit, so February's
        // season must still stand there.
        game.AdvanceClock(TimeSpan.FromMinutes(2));
        UIManager.Instance.ChangeState(State.LevelFail);
        Assert.Empty(UIManager.Instance.PopupController.GetActivePopups());
        Assert.Equal(2, Manager.StartTime.Month);

        UIManager.Instance.EnterMenuState();
        ClosePopup<TimelinePassSeasonEndPopup>();
        ClosePopup<TimelinePassSeasonStartPopup>();
        Assert.Empty(UIManager.Instance.PopupController.GetActivePopups());
        Assert.Equal((true, new DateTime(2026, 3, 1, 8, 0, 0)), (Manager.SeasonInProgress, Manager.StartTime));
        // Four new quests out of four: none may be carried over from February.
        Assert.Equal(4, Manager.QuestManager.DailyQuests.Except(quests).Count());

        void ClosePopup<T>()
            where T : Popup
        {
            // Single also proves the order: the start popup may not be visible until the end popup
            // has been closed.
            var popup = Assert.IsType<T>(Assert.Single(UIManager.Instance.PopupController.GetActivePopups(), static popup => popup.Visible));
            game.Wait(2);
            game.Tap(popup.ExitButton);
        }
    }

    /// <summary>
    /// The season runs out either with the purchase popup already open or with just the pass popup
    /// on screen. In both cases the next tap on the buying button must end the season instead of
    /// selling the pass.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFinishedSeasonEndsBeforeItsPassCanBeBought(bool isAlreadyOnSale)
    {
        using var game = Start();
        ReachLevel(5);
        game.TapAndWait(game.Find<RewardsTabHomeButton>(), seconds: 1);
        if (isAlreadyOnSale)
        {
            game.TapAndWait(TimelinePassPopup.Current.ActivateIAPButton, seconds: 1);
        }

        game.AdvanceClock(TimeSpan.FromDays(40));
        game.TapAndWait(isAlreadyOnSale ? game.Find<TimelinePassIAPPopup>().PriceButton : TimelinePassPopup.Current.ActivateIAPButton, seconds: 2);

        Assert.Equal((false, false), (Manager.SeasonInProgress, Manager.IsPremiumUser));
        Assert.IsType<TimelinePassSeasonEndPopup>(Assert.Single(UIManager.Instance.PopupController.GetActivePopups(), static popup => popup is PremiumOfferPopup));
        game.TapAndWait(game.Find<TimelinePassSeasonEndPopup>().ExitButton, seconds: 2);
        game.TapAndWait(game.Find<TimelinePassSeasonStartPopup>().ExitButton);
        Assert.Contains($"0/{Manager.GetRequiredExperience()}", game.VisibleTexts);
    }

    [Fact]
    public void APassConfirmedAfterTheSeasonsEndPaysItsRewardsAtOnce()
    {
        using var game = Start();
        PurchaseFlow.Store = new HouseStore();
        ReachLevel(5);
        // Read before the clock moves, because the new season starts again at level 1.
        var due = Manager.TimelinePassRewardController.GetSeasonEndPremiumRewards(5).Select(static reward => reward.Amount).ToList();
        var shown = new List<float>();
        RewardGranter.DisplayRequested += rewards => shown.AddRange(rewards.Select(static reward => reward.Amount));
        TimelinePassIAPPopup.Open("in_pass");
        game.Wait(1);
        game.TapAndWait(game.Find<TimelinePassIAPPopup>().PriceButton, seconds: 1);
        game.AdvanceClock(TimeSpan.FromDays(40));
        // The price was tapped in March and the confirmation comes in April. The premium rewards
        // of the old season must be shown in the same order and amounts, and the purchase must not
        // make the new season premium.
        game.Tap("CONFIRM");
        game.Wait(2);

        Assert.Equal(due, shown);
        Assert.Equal((true, false), (Manager.SeasonInProgress, Manager.IsPremiumUser));
    }

    [Fact]
    public void LevelsBeyondTheLastStepFillABankThatOnlyPremiumOpens()
    {
        using var game = Start();
        var rewards = Manager.TimelinePassRewardController;
        // Level 30 is the last step, so nothing is banked yet. Level 32 banks two extra rewards: a
        // free player gets none of them, and after premium three claims yield one, one and
        // nothing.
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
        // The second entry carries a negative value. Adding 1000 experience must still come to an
        // end, at level 4.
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
        game.TapAndWait(game.Find<QuestsHomeButton>(), seconds: 1);
        var claim = TimelinePassPopup.Current.QuestsTab.Reveal(quest)!.ClaimButton;
        game.TapAndWait(claim);
        // Claims in code what the tap has just claimed. The experience stays at the 40 of a single
        // claim.
        Manager.QuestManager.ClaimQuestReward(quest, null);
        Assert.Equal(40, Manager.Experience);

        game.TapAndWait(TimelinePassPopup.Current.PassTab.TabButton, seconds: 1);
        game.TapAndWait(BuyButton(game), seconds: 2);
        Assert.Contains("0/117", game.VisibleTexts);
        game.Tap(TimelinePassPopup.Current.PassTab.Reveal(0)!.FreeRewardContainer!.ClaimButton);
        // The kill follows the tap with no wait between, so the claim itself must have saved.
        // Diamonds go from 100 down by 60 for the level and up by 50 for the reward, which makes
        // 90.
        game.RestartAfterKill();
        Assert.Equal((2, 0, 100 - 60 + 50), (Manager.Level, Manager.Experience, game.Balance(CurrencyType.Diamond)));
        Assert.Empty(Manager.TimelinePassRewardController.TryClaimReward(0, isPremium: false));
    }

    [Fact]
    public void ATapClaimsOneQuestOrOneLane()
    {
        using var game = Start();
        Manager.ActivatePremium();
        Manager.QuestManager.DailyQuests.ForEach(static quest => quest.Complete());
        game.TapAndWait(game.Find<QuestsHomeButton>(), seconds: 1);
        game.TapAndWait(TimelinePassPopup.Current.QuestsTab.Reveal(Manager.QuestManager.DailyQuests[1])!.ClaimButton);
        // Four quests were complete and one is claimed, so three remain and the experience is that
        // of one quest.
        Assert.Equal((3, 40), (Manager.QuestManager.GetCompletedQuests().Count, Manager.Experience));

        game.TapAndWait(TimelinePassPopup.Current.PassTab.TabButton, seconds: 1);
        game.Tap(TimelinePassPopup.Current.PassTab.Reveal(0)!.FreeRewardContainer!.ClaimButton);
        var step = Manager.TimelinePassRewardController.StepCollectionData.StepDatas[0];
        // The premium lane stays claimable although premium is active: a tap on the free reward
        // claims that lane alone.
        Assert.Equal((StepStatus.Claimed, StepStatus.Claimable), (step.freeStatus, step.premiumStatus));
    }

    [Fact]
    public void TapsInARowOnNextLevelBuyOneLevel()
    {
        using var game = Start(save: static data => data.PlayerData.Diamond = 1000);
        game.TapAndWait(game.Find<RewardsTabHomeButton>(), seconds: 2);
        for (int tap = 0; tap < 5; tap++)
        {
            // Five taps 0.2 seconds apart buy one level for 60 diamonds, 1000 to 940. After
            // another second the button works again and brings level 3.
            game.TapAndWait(BuyButton(game), seconds: 0.2f);
        }

        Assert.Equal((2, 940), (Manager.Level, game.Balance(CurrencyType.Diamond)));
        game.Wait(1);
        game.TapAndWait(BuyButton(game));
        Assert.Equal(3, Manager.Level);
    }

    [Fact]
    public void ARerollKeepsTheQuestsPlaceAndALateOneAddsNothing()
    {
        using var game = Start();
        var quests = Manager.QuestManager;
        var old = Manager.QuestManager.DailyQuests[1];
        game.TapAndWait(game.Find<QuestsHomeButton>(), seconds: 1);
        game.Tap(TimelinePassPopup.Current.QuestsTab.Reveal(old)!.FindInTree<QuestRerollButton>()!);
        // The replacement arrives some time after the tap, so the test waits for the old quest to
        // leave the list.
        game.WaitUntil(() => !quests.DailyQuests.Contains(old));
        game.Wait(1);
        var replacement = quests.GetSortedByStartTimeDailyQuests()[1];
        Assert.NotEqual(old.Info, replacement.Info);
        Assert.Contains(replacement.Info.Name, game.VisibleTexts);

        game.AdvanceClock(TimeSpan.FromDays(1));
        // A day later the daily quests have been renewed and the replacement is no longer among
        // them, so the reroll returns null. The counts stay at four daily quests and six seasonal
        // ones, two days' sets of three.
        Assert.Null(quests.RerollQuest(replacement));
        Assert.Equal((4, 6), (quests.DailyQuests.Count, quests.SeasonalQuests.Count));
    }

    private static Kit.CostButton BuyButton(TestGame game) => game.Find<ClaimExpWithDiamondButton>().FindInTree<Kit.CostButton>()!;

    /// <summary>The gains are the reached steps' rewards, plus one random extra reward for each level beyond the last step.</summary>
    private static void AssertPaid(Dictionary<CurrencyType, float> gains, int level, bool isPremium)
    {
        var config = TimelinePassConfig.Current;
        // Take stops at the last step, so a level of 33 with 30 steps asks for all 30 and leaves
        // three levels to the extra rewards.
        var due = config.RewardSteps.Take(level).SelectMany(step => isPremium ? step.FreeRewards.Concat(step.PremiumRewards) : step.FreeRewards)
            .Where(static reward => reward.RewardType != RewardType.Energy).ToList();
        float draws = 0;
        // All shard currencies are summed under None, because a shard reward may go to any
        // champion and no single balance can be predicted.
        foreach (var gain in gains.GroupBy(static gain => ChampionShards.Contains(gain.Key) ? CurrencyType.None : gain.Key, static gain => gain.Value))
        {
            var currency = gain.Key; // none for the shards, which go to any champion
            float surplus = gain.Sum() - due.Where(reward => reward.RewardType.AsCurrencyType() == currency).Sum(static reward => reward.Amount);
            var extra = config.ExtraRewards.Find(reward => reward.RewardType.AsCurrencyType() == currency);
            // A negative surplus means a reward was missed. A positive one is allowed just where
            // an extra reward pays that currency.
            Assert.True(surplus == 0 || (surplus > 0 && extra != null), $"{currency} is off by {surplus} at level {level}.");
            // Turns the surplus into a number of draws: 100 left over where the extra reward pays
            // 50 counts as two.
            draws += surplus / (extra?.Amount ?? 1);
        }

        Assert.Equal(Math.Max(0, level - config.RewardSteps.Count), draws);
    }
}
