/*
 * Tests what GameManager.EndGame makes of a run: the level, era and timeline that follow, the
 * currencies paid or lost, and the next screen. The section passed in says where the run ended,
 * and together with the state of the wall it decides how far progress goes. Saved data is checked
 * at once or after RestartAfterKill, while the result screens need a wait of about a second. The
 * last test stands apart and checks how levels and timelines are looked up.
 */
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Ui;

namespace Game.Tests.Levels;

public sealed class LevelEndTests
{
    /// <summary>Winning an era requires breaking the wall's last layer and getting through alive.</summary>
    [Theory]
    [InlineData(1, true, SectionType.LevelEnd, 0, 1)]
    [InlineData(1, true, SectionType.LevelEndShooter, 2, 0)]
    [InlineData(1, false, SectionType.LevelEnd, 2, 0)]
    [InlineData(3, false, SectionType.LevelEnd, 2, 2)]
    public void EndingARunAdvancesProgress(int era, bool isWallBroken, SectionType section, int level, int nextEra)
    {
        using var game = TestGame.OnEmptyRoad(era: era, isHard: era == 3);
        game.StartRun();
        game.PlayerData.range = 1.5f;
        game.PlayerData.fireRate = 3;
        game.PlayerData.money = 70;
        if (isWallBroken)
        {
            game.Wall.Layers[^1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        }

        // Read after the wall was hit, so that coins from the broken block don't count as a change
        // made by EndGame.
        float money = game.PlayerData.money;
        GameManager.Instance.EndGame(section, 1);
        Assert.Equal(
            (level, level + 1, nextEra, 3), (game.LevelData.currentLevelIndex, game.LevelData.displayLevelIndex, game.LevelData.eraIndex, game.LevelData.globalLevelIndex));
        // The parameter era counts from 1 and nextEra from 0, so equal numbers mean that an era
        // was won: era 1 has index 0 and is followed by index 1. Then the fire rate falls back to
        // 1, while range and money stay.
        Assert.Equal((1.5f, nextEra == era ? 1 : 3, money), (game.PlayerData.range, game.PlayerData.fireRate, game.PlayerData.money));
        game.Wait(1.1f);
        Assert.Equal(nextEra == era ? State.EraUnlock : State.LevelSuccess, UIManager.Instance.CurrentState);
    }

    /// <summary>
    /// In the last row, level 5 of era 6 completes the timeline although the wall is whole.
    /// </summary>
    [Theory]
    [InlineData(2, 1, false, 2, 0, 0)]
    [InlineData(2, 1, true, 0, 1, 0)]
    [InlineData(5, 6, false, 0, 0, 1)]
    public void AWonLevelIsSavedImmediately(int level, int era, bool isWallBroken, int levelIndex, int eraIndex, int timelineIndex)
    {
        using var game = TestGame.OnEmptyRoad(level, era);
        game.StartRun();
        game.SetBalance(CurrencyType.Diamond, 70);
        if (isWallBroken)
        {
            game.Wall.Layers[^1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        }

        // Worked out before EndGame, which moves CurrentEra on. A level index of 0 marks the rows
        // in which an era ends; the other expects no reward.
        float eraReward = levelIndex == 0 ? GameplayRuntimeConfig.CurrentEra.GetDiamondReward() : 0;
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        // No wait comes between the end of the run and the restart, so progress and diamonds have
        // to be saved within EndGame itself.
        game.RestartAfterKill();
        Assert.Equal((levelIndex, eraIndex, timelineIndex), (game.LevelData.currentLevelIndex, game.LevelData.eraIndex, game.LevelData.timelineIndex));
        Assert.Equal(70 + eraReward, game.PlayerData.Diamond);
    }

    [Fact]
    public void TheVeryFirstLevelCostsItsCoinsAndLeadsStraightToTheNextOne()
    {
        using var game = TestGame.OnEmptyRoad(level: 1);
        var states = new List<State>();
        EventChannels.StateEntered.OnValueChanged += states.Add;
        game.StartRun();
        game.PlayerData.money = 50;
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        // The coins are gone at once, but the level index has yet to move on, which it does by the
        // time the menu opens.
        Assert.Equal((0, 0), (game.PlayerData.money, game.LevelData.currentLevelIndex));
        game.WaitFor(State.Menu);
        Assert.Equal((1, 2), (game.LevelData.currentLevelIndex, game.LevelData.globalLevelIndex));
        Assert.Equal([State.InGame, State.Menu], states);
    }

    [Fact]
    public void TheLastHardLevelCompletesTheTimeline()
    {
        using var game = TestGame.OnEmptyRoad(level: 5, era: 6);
        game.StartRun();
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        Assert.Equal((0, 0, 1), (game.LevelData.currentLevelIndex, game.LevelData.eraIndex, game.LevelData.timelineIndex));
    }

    [Fact]
    public void AFailedHardLevelIsRepeated()
    {
        using var game = TestGame.OnEmptyRoad(level: 3, isHard: true);
        game.StartRun();
        // Stays null if the event doesn't come, which tells a missing event from a reported loss.
        bool? result = null;
        EventChannels.LevelCompleted.OnValueChanged += won => result = won;
        GameManager.Instance.EndGame(SectionType.Shooter, 1);
        game.Wait(1.1f);
        Assert.Equal((false, 2, State.LevelFail), (result, game.LevelData.currentLevelIndex, UIManager.Instance.CurrentState));
    }

    /// <summary>The screen that pays the bonus opens a second after the run, in which the game may be killed.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatARunHasEarnedIsPaidWithItsBonusHoweverItEnds(bool isWon)
    {
        using var game = TestGame.Start(level: 2, era: 6);
        var bonus = StatModification.CreateStatModification(StatType.LevelEndDiamondMultiplier, 0.5f);
        PetsManager.Instance.BuildStatsController.ReplaceBuildSlotStat(0, RarityQuality.Mythic, bonus);
        float before = game.PlayerData.Diamond;
        game.StartRun();
        CurrencyType.Diamond.Receive(10, GameMode.MainGame, CurrencyActionSource.InLevel);
        GameManager.Instance.EndGame(isWon ? SectionType.LevelEnd : SectionType.Shooter, 1);
        game.RestartAfterKill();
        // 10 diamonds with a bonus of 0.5 make 15, won or lost. The exact sum also rules out that
        // the restart pays them twice.
        Assert.Equal((isWon ? 2 : 1, before + 15), (game.LevelData.currentLevelIndex, game.PlayerData.Diamond));
    }

    [Fact]
    public void AnErasLevelsArePlayedInOrderAndThenDrawnAndTheLastTimelineReturnsAsItWas()
    {
        using var game = TestGame.WithoutBoot();
        var levels = new LevelSettings { sortedLevels = [1, 4, 3], randomLevels = [7, 8] };
        Assert.Equal([1, 4, 3], Enumerable.Range(0, 3).Select(levels.GetLevelIndex));
        var drawn = Enumerable.Range(3, 40).Select(levels.GetLevelIndex).ToList();
        Assert.Equal([7, 8], drawn.Distinct().Order());
        // The same level may come twice in a row, so the draws don't just alternate between 7 and
        // 8.
        Assert.Contains(drawn.Zip(drawn.Skip(1)), static pair => pair.First == pair.Second);
        // Without random levels, an index past the end gives the last sorted level, 3, and doesn't
        // wrap round to 1.
        Assert.Equal(3, new LevelSettings { sortedLevels = [1, 4, 3] }.GetLevelIndex(9));

        var timelines = GameContent.Current.Timelines;
        Assert.Same(timelines.GetActiveTimelineList()[^1], timelines.GetTimelineByIndex(timelines.GetActiveTimelineList().Count + 5));
    }
}
