/*
 * Checks how rank XP turns into levels and rewards, and how a rank maps to the level limit of idle
 * buttons.
 */
using Game.Data;
using Game.Extras;
using Game.Levels;

namespace Game.Tests.Extras;

public sealed class RankTests
{
    [Fact]
    public void RankXpGainsSeveralLevelsAndStopsAtATableThatAsksNothing()
    {
        using var game = TestGame.Start();
        var save = new RankSaveData();
        var config = RankConfig.Current;
        float diamonds = game.Balance(CurrencyType.Diamond);
        config.RankLevelUpConfig.data.XpIncreasePerLevelConfig = [new(0, 1, 100), new(1, 2, 0)];
        new RankManager(save, config, useRankSystem: false).IncreaseXp(350);
        // Two levels cost 100 each, so 350 leaves 150 at rank 3, where the entry asking 0 ends the
        // climb.
        Assert.Equal((3, 150f, diamonds + 50), (save.data.RankLevel, save.data.RankXp, game.Balance(CurrencyType.Diamond)));

        RankConfig.Current.IdleButtonsMaxPerLevelsPerRank[GameplayRuntimeConfig.CurrentEra.EraType] = [new() { Rank = 5, IdleMaxLevel = 20 }, new() { Rank = 10, IdleMaxLevel = 40 }];
        // A limit holds only below its rank: rank 4 gets 20, rank 5 already 40, and rank 10 has
        // none.
        Assert.Equal([20, 40, RankConfig.NoLimit], new[] { 4, 5, 10 }.Select(config.GetIdleButtonMaxLevel));
        Assert.Equal([5, 10, RankConfig.NoLimit], new[] { 3, 7, 10 }.Select(config.GetNextRankLevelToIncreaseIdleButtonLimit));
    }
}
