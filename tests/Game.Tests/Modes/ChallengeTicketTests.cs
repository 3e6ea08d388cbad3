using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Modes;
using Game.Modes.Screens;
using Game.Pets;
using Game.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Modes;

public sealed class ChallengeTicketTests
{
    [Fact]
    public void VideosGiveTicketsUpToTheirLimitAndMidnightRefillsTheOpenScreen()
    {
        using var game = TestGame.Start(era: 4);
        game.SetBalance(CurrencyType.BattleTicket, 0);
        var button = OpenChallenges(game).EnterButton;

        for (int left = 2; left > 0; left--)
        {
            Assert.EndsWith($"({left}/2)", button.Text, StringComparison.Ordinal);
            game.Tap(button);
            game.Wait(RewardedVideoCard.Duration + 2);
            game.Play(Bot.CloseModals(), timeout: 60);
            Assert.Equal((1f, "ENTER", null), (game.Balance(CurrencyType.BattleTicket), button.Text, ChallengeRun.Current));
            game.SetBalance(CurrencyType.BattleTicket, 0);
            game.AdvanceClock(TimeSpan.FromSeconds(2));
        }

        game.Tap(button);
        game.Wait(1);
        Assert.Equal((true, 0f, null), (button.LooksDisabled, game.Balance(CurrencyType.BattleTicket), ChallengeRun.Current));

        game.AdvanceClock(TimeSpan.FromHours(12));
        Assert.Equal(("ENTER", false, 3f), (button.Text, button.LooksDisabled, game.Balance(CurrencyType.BattleTicket)));
    }

    [Fact]
    public void TheOpenScreenTakesTheDoubledRewardsBackWithTheMonthlyCard()
    {
        using var game = TestGame.StartLate();
        PetsManager.Instance.PetMonthlyCardController.ActivatePetMonthlyCard();
        OpenChallenges(game);
        Assert.True(game.Find<ChallengesTab>().TryGetChallengeView(NavigationState.Tower, out var tower));
        float doubled = ShownAmount();
        game.AdvanceClock(TimeSpan.FromDays(31));
        game.Wait(1.1f);
        Assert.Equal(doubled / 2, ShownAmount());

        float ShownAmount() => tower.FindInTree<RewardDisplayView>()!.Amount;
    }

    [Theory]
    [InlineData(false, 3, 0)]
    [InlineData(true, 2, 1)]
    public void AKillCostsATicketOnlyAfterTheWinAndThenPaysItsRewards(bool isWon, float tickets, int level)
    {
        using var game = TestGame.Start(era: 4);
        game.Tap(OpenChallenges(game).EnterButton);
        game.WaitUntil(static () => ChallengeRun.Current is { IsReady: true });
        game.Tap(game.Find<ChallengeStarterButton>());
        game.Wait(2);
        DataManager.Instance.Save();
        if (isWon)
        {
            BattleLevelManager.Instance.CompleteLevel();
        }

        var expected = ChallengeRun.Current!.Rewards.ToDictionary(static reward => reward.CurrencyType, reward => game.Balance(reward.CurrencyType) + reward.Value);
        game.RestartAfterKill();
        game.RestartAfterKill();

        Assert.Equal((tickets, level, isWon), (game.Balance(CurrencyType.BattleTicket), game.LevelData.BattleLevelIndex, expected.Count > 0));
        Assert.All(expected, reward => Assert.Equal(reward.Value, game.Balance(reward.Key)));
    }

    [Fact]
    public void AWinLeadsBackToTheChallengesWithTheNextLevel()
    {
        using var game = TestGame.Start(era: 4);
        game.Tap(OpenChallenges(game).EnterButton);
        game.WaitUntil(static () => ChallengeRun.Current is { IsReady: true });
        BattleLevelManager.Instance.CompleteLevel();
        game.Wait(2);
        game.Tap("CLAIM");
        game.WaitFor(State.Menu);
        game.Wait(0.3f);
        Assert.DoesNotContain("Progress: 1-2", game.VisibleTexts); // still being typed
        game.Wait(2);

        Assert.Contains("Progress: 1-2", game.VisibleTexts);
        Assert.Contains(game.VisibleTexts, static text => text.EndsWith("Unlock at Era 6", StringComparison.Ordinal));
    }

    [Fact]
    public void TheBattleTabSwapsItsPlayButtonForAVideoWithoutTickets()
    {
        using var game = TestGame.Start(era: 4, save: static data => data.LevelData.BattleLevelIndex = 4);
        game.Play(Bot.CloseModals(), timeout: 60);
        game.Play(AutoNavigator.GoTo<BattleTab>(), timeout: 60);
        var tab = game.Find<BattleTab>();
        Assert.Equal([.. Enumerable.Repeat(EraProgressStatus.Completed, 4), EraProgressStatus.Boss], tab.Cells.Select(static cell => cell.Status));
        Assert.Contains("3/3", game.VisibleTexts);

        game.SetBalance(CurrencyType.BattleTicket, 0);
        game.AdvanceClock(TimeSpan.FromMinutes(30));

        Assert.Equal((false, true), (tab.PlayButton.Active, tab.VideoButton.Active));
        Assert.Contains(RWAdButton.TimeToMidnightText, game.VisibleTexts);
    }

    [Theory]
    [InlineData(3, true, true, true)]
    [InlineData(0, true, true, false)]
    [InlineData(0, false, false, false)]
    public void ADotShowsWhileATicketOrAVideoIsLeft(float tickets, bool hasVideos, bool isOnChallenges, bool isOnBattle)
    {
        using var game = TestGame.Start(era: 4);
        game.SetBalance(CurrencyType.BattleTicket, tickets);
        var source = RwSourcesContainer.Current.AddBattleTicket;
        AdData.Current.GetDataByGUID(source.Guid).DailyCount = hasVideos ? 0 : source.DailyLimit;
        Assert.Equal((isOnChallenges, isOnBattle), (Lights<ChallengesTab>(), Lights<BattleTab>()));

        static bool Lights<T>()
            where T : PanelTabBase => UIManager.Instance.Navigation.GetTab<T>()!.ShouldEnablePanelIndicator;
    }

    [Fact]
    public void TheOpenChallengesScreenAddsNoAllocations()
    {
        using var game = TestGame.Start(era: 4);
        long atHome = MeasureRestingBytes();
        OpenChallenges(game);

        Assert.InRange(MeasureRestingBytes(), 0, atHome);

        long MeasureRestingBytes()
        {
            game.Wait(3);
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Wait(3);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    private static ChallengeView OpenChallenges(TestGame game)
    {
        game.Play(Bot.CloseModals(), timeout: 60);
        game.Play(AutoNavigator.GoTo(NavigationState.Challenges), timeout: 60);
        Assert.True(game.Find<ChallengesTab>().TryGetChallengeView(NavigationState.Battle, out var view));
        return view;
    }
}
