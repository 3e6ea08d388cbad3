using Game.Data;
using Game.Modes;
using Game.Modes.Screens;
using Game.Tools;

namespace Game.Tests.Modes;

public sealed class TowerFundTests
{
    private static TowerFundController Fund => TowerManager.Instance.FundController!;

    [Theory]
    [InlineData(9, 0, 0, 0)]
    [InlineData(100, 0, 10, 0)]
    [InlineData(110, 1, 10, 1)]
    public void WonFloorsUnlockFreeStepsInTheSameSave(int floors, int shownFund, int stepsOfFirst, int stepsOfSecond)
    {
        using var game = TestGame.Start(save: save => save.LevelData.TowerFloorIndex = floors - 1);
        game.EnterTower().CompleteLevel();
        game.RestartAfterKill();

        Assert.Equal((shownFund, stepsOfFirst, stepsOfSecond), (Fund.CurrentFundIndex, Claimable(0), Claimable(1)));
        Assert.Equal(StepStatus.Locked, Fund.GetCompleteRewardStatus(0));

        static int Claimable(int fund) => Fund.GetFundStepDatas(fund).Count(static step => step is { freeStatus: StepStatus.Claimable, premiumStatus: StepStatus.Locked });
    }

    [Theory]
    [InlineData(99, 0)]
    [InlineData(100, 3)]
    public void TheCompleteRewardNeedsTheBoughtLaneAndEveryStepAndIsPaidOnce(int floors, int eggs)
    {
        using var game = TestGame.Start(timeline: 2, era: 2, save: save => save.LevelData.TowerFloorIndex = floors);
        var dialog = Open(game);
        Assert.False(Fund.TryClaimCompleteReward(0));
        game.Tap(dialog.CompleteReward);
        game.Wait(1);
        game.Tap(game.Find<TowerFundIAPDialog>().PriceButton);
        game.RestartAfterKill();
        Assert.Equal(floors / 10, Fund.GetFundStepDatas(0).Count(static step => step.premiumStatus == StepStatus.Claimable));

        game.Tap(Open(game).CompleteReward.ClaimButton);
        game.RestartAfterKill();
        Assert.False(Fund.TryClaimCompleteReward(0));
        Assert.Equal(eggs, game.Balance(Fund.GetCompleteReward(0)!.Pet!.PetEggType));
    }

    [Fact]
    public void ACompleteRewardThatWasMissedIsClaimableAfterAStart()
    {
        using var game = TestGame.Start(save: static save =>
        {
            save.LevelData.TowerFloorIndex = 100;
            save.TowerFundPersistentData.ProgressData[0] = new() { IsPremiumUser = true };
        });
        Assert.Equal(StepStatus.Claimable, Fund.GetCompleteRewardStatus(0));
    }

    private static TowerFundDialog Open(TestGame game)
    {
        var settling = game.Host.Run(Bot.Settle());
        game.WaitUntil(() => settling.IsDone);
        game.Host.Run(AutoNavigator.GoTo(NavigationState.Pets));
        game.WaitUntil(() => game.VisibleTexts.Contains("FUND"));
        game.Wait(1);
        game.Tap("FUND");
        game.Wait(1);
        return game.Find<TowerFundDialog>();
    }
}
