using Engine;
using Game.Data;
using Game.Mine;
using Newtonsoft.Json;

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

        Assert.Equal("00 | 01 10 | 02 11 20", Steps(MineCellEffector.Dynamite, 0, 0));
        Assert.Equal("75 | 65 74 85 | 55 64 73 84 95", Steps(MineCellEffector.Dynamite, 7, 5));
        Assert.Equal("05 | 15 | 25 | 35 | 45 | 55 | 65 | 75 74", Steps(MineCellEffector.Drill, 3, 5));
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
    public void ARandomDiggerAlwaysHasAMoveAndEveryBalanceAddsUp()
    {
        using var game = TestGame.Start(timeline: 2, era: 4);
        for (int seed = 0; seed < 20; seed++)
        {
            var (rng, save) = (new Rng(seed), new MineSystemPersistentData());
            var board = new MineBoard(MineSystemConfiguration.Current, save, Tools);
            CurrencyType[] currencies = [CurrencyType.Pickaxe, CurrencyType.Drill, CurrencyType.Dynamite, CurrencyType.TalentTicket1, CurrencyType.TalentTicket2, CurrencyType.Diamond, CurrencyType.PetFood];
            Array.ForEach(currencies, currency => game.SetBalance(currency, 50_000));
            var expected = currencies.ToDictionary(static currency => currency, static _ => 50_000f);
            for (int moves = 1; save.TopRowIndex < 2000; moves++)
            {
                DigAtRandom(board, rng, expected);
                if (moves % 500 == 0)
                {
                    string left = JsonConvert.SerializeObject(save);
                    board = new(MineSystemConfiguration.Current, save = JsonConvert.DeserializeObject<MineSystemPersistentData>(left)!, Tools);
                    Assert.Equal(left, JsonConvert.SerializeObject(save));
                }
            }

            Assert.Equal(expected, currencies.ToDictionary(static currency => currency, game.Balance));
        }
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

    private static void DigAtRandom(MineBoard board, Rng rng, Dictionary<CurrencyType, float> expected)
    {
        foreach (var (type, amount) in MineGrid.Positions.Where(board.HasClaimableChest).SelectMany(board.TryClaimChest))
        {
            expected[type.AsCurrencyType()] += amount;
        }

        var lit = MineGrid.Positions.Where(position => position.IsVisible && board.HasInteractableBrick(position)).ToList();
        Assert.NotEmpty(lit);
        var tool = rng.NextInt(8) switch { 0 => MineCellEffector.Drill, 1 => MineCellEffector.Dynamite, _ => MineCellEffector.Pickaxe };
        var move = board.TryMove(tool, tool.IsBooster ? MineGrid.Positions[rng.NextInt(48)] : lit[Math.Max(rng.NextInt(lit.Count), rng.NextInt(lit.Count))])!;
        expected[tool.CurrencyType]--;
        foreach (var hit in move.Steps.SelectMany(static step => step).Where(static hit => hit is { IsBroken: true, Brick.RewardAmount: > 0 }))
        {
            expected[MineUtils.MineBrickTypeToCurrencyType(hit.Brick!.BrickType)] += hit.Brick.RewardAmount;
        }
    }
}
