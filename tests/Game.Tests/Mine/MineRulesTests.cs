using Game.Data;
using Game.Mine;

namespace Game.Tests.Mine;

public sealed class MineRulesTests
{
    private static readonly Dictionary<string, string> _limitOfTen = new() { ["mine_config"] = """{"IsActive":true,"PickaxeLimit":10,"PickaxeCooldownInSeconds":600}""" };

    private static MineCellEffectorsController Tools => MineManager.Instance.MineCellEffectorsController;

    [Fact]
    public void ToolShapesAreCutAtTheEdges()
    {
        static string Steps(MineCellEffector tool, int row, int column) => string.Join(
            " | ", tool.GetAffectedCoordinates(new(row, column)).Select(static step => string.Join(' ', step.Select(static cell => $"{cell.Row}{cell.Column}"))));

        Assert.Equal("00 | 01 10 | 02 11 20", Steps(MineCellEffector.DynamiteEffector, 0, 0));
        Assert.Equal("75 | 65 74 85 | 55 64 73 84 95", Steps(MineCellEffector.DynamiteEffector, 7, 5));
        Assert.Equal("05 | 15 | 25 | 35 | 45 | 55 | 65 | 75 74", Steps(MineCellEffector.DrillEffector, 3, 5));
    }

    [Theory]
    [InlineData(5, 1900, 8, 500)]
    [InlineData(9, 3000, 10, 0)]
    [InlineData(12, 3000, 12, 0)]
    [InlineData(5, -5000, 5, 600)] // the clock was set back
    public void PickaxesRegenerateWhileTheGameIsClosed(int held, int seconds, int expected, float secondsLeft)
    {
        using var game = TestGame.Start(remote: _limitOfTen, save: data =>
            (data.PlayerData.MinePickaxe, data.MineSystemPersistentData.NextPickaxeRegenerationStartTime) = (held, TestGame.StartTime.UtcDateTime));
        game.Restart(TimeSpan.FromSeconds(seconds));
        game.AdvanceClock(TimeSpan.Zero);
        Assert.Equal((expected, secondsLeft), (MineUtils.Held(CurrencyType.Pickaxe), Tools.GetLeftTimeInSeconds()));
    }

    [Fact]
    public void BoughtPickaxesSurviveTheFirstStartAndTheClockStartsBelowTheLimit()
    {
        using var game = TestGame.Start(remote: _limitOfTen, save: static data => data.PlayerData.MinePickaxe = 12);
        Assert.Equal(12, game.Balance(CurrencyType.Pickaxe));
        for (int i = 0; i < 3; i++)
        {
            game.AdvanceClock(TimeSpan.FromHours(1));
            Tools.TryUse(CurrencyType.Pickaxe);
        }

        game.AdvanceClock(TimeSpan.FromSeconds(599));
        Assert.Equal(9, game.Balance(CurrencyType.Pickaxe));
        game.AdvanceClock(TimeSpan.FromSeconds(1));
        Assert.Equal(10, game.Balance(CurrencyType.Pickaxe));
    }

    [Fact]
    public void AChestOverSeveralCellsIsPaidOnce()
    {
        using var game = TestGame.Start();
        var mine = MineSystemConfiguration.Current;
        (mine.BoardMatrix[4], mine.BoardMatrix[5]) = (".33...", ".33...");
        var save = new MineSystemPersistentData();
        var board = new MineBoard(mine, save, Tools);
        var cells = MineGrid.GetAllCells().Where(board.HasClaimableChest).ToList();
        Assert.Equal([new(4, 1), new(4, 2), new(5, 1), new(5, 2)], cells);

        var paid = cells.AsEnumerable().Reverse().SelectMany(board.Claim);

        Assert.Equal(mine.GetChestRewards(3).Select(static reward => (reward.RewardType, reward.Amount)), paid);
        Assert.Equal(4, Assert.Single(save.ClaimedChestRewardDatas).ConfigRowPosition);
    }

    [Fact]
    public void FundStepsUnlockWithDepthAndEachLanePaysOnce()
    {
        using var game = TestGame.Start(timeline: 2, era: 4, save: static data => data.MineSystemPersistentData.TopRowIndex = 200 - MineGrid.VisualRows);
        var fund = MineManager.Instance.MineFundController;
        fund.CheckActivateFundAndFundSteps();
        Assert.Equal((10, 0, 0, 2), (fund.GetUnlockedStepCount(0), fund.GetUnlockedStepCount(1), fund.CurrentFundIndex, fund.ReachedFundCount));
        Assert.Empty(fund.TryClaimReward(0, 0, isPremiumReward: true));
        Assert.Empty(fund.TryClaimReward(1, 0, isPremiumReward: false));
        Assert.Equal([(RewardType.TalentTicket1, 40)], fund.TryClaimReward(0, 0, isPremiumReward: false));
        fund.TryPurchaseFund(0);

        game.RestartAfterKill();
        fund = MineManager.Instance.MineFundController;
        Assert.Empty(fund.TryClaimReward(0, 0, isPremiumReward: false));
        Assert.Equal([(RewardType.TalentTicket1, 120)], fund.TryClaimReward(0, 0, isPremiumReward: true));
        Assert.Equal((160, false), (game.Balance(CurrencyType.TalentTicket1), fund.IsPremiumUser(1)));
    }
}
