/*
 * Checks what the end of a run does to the wall of blocks, the player's progress and the saved
 * stats. RunGame sets up a game at a chosen level and era; tests then damage the wall or call
 * EndGame directly with the section where the run ended. The level and era passed in count from 1,
 * the saved indexes from 0. Panels appear after a delay, so the tests run about a second before
 * they check the UI state.
 */
using Engine;

namespace Game.Tests;

public sealed class LevelEndTests
{
    /// <summary>
    /// Looked up on each use, because the controller belongs to the era that is loaded at that
    /// moment.
    /// </summary>
    private static HexagonLevelEndController Wall => (HexagonLevelEndController)GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController;

    [Fact]
    public void TheWallGetsHarderLayerByLayerAndPaysForEachBlockOnce()
    {
        using var game = new RunGame(era: 2);
        var content = GameContent.Current.Timelines.GetTimelineByIndex(0).Eras;
        // In the second era the wall is made of the first era's layers followed by its own.
        Assert.Equal(content[0].LevelEndHexData.length + content[1].LevelEndHexData.length, Wall.Layers.Count);
        var healths = Wall.Layers.Select(layer => layer.Hexagons[0].HexHealth).ToList();
        // Sorting and removing duplicates changes nothing only if each layer is strictly harder
        // than the one before.
        Assert.Equal(healths.Order().Distinct(), healths);

        var hexagon = Wall.Layers[0].Hexagons[1];
        hexagon.Hit(new HitInfo(healths[0] - 1, null));
        Assert.False(hexagon.IsKilled);
        hexagon.Hit(new HitInfo(0.1f, null));
        hexagon.Hit(new HitInfo(99, null), punchMultiplier: 3);
        // However far the last hit overshoots, the block pays its reward just once.
        Assert.Equal((true, content[0].LevelEndHexData.hexReward), (hexagon.IsKilled, game.Saved.money));

        Wall.Layers[4].Hexagons[0].Interact(game.Player);
        Wall.Layers[2].Hexagons[0].Interact(game.Player);
        // Touching layer 2 after layer 4 must not lower the high score.
        Assert.Equal(4, game.Saved.highScore);
    }

    /// <summary>An era is won only by who breaks into the last layer and also gets through alive.</summary>
    [Theory]
    [InlineData(1, true, SectionType.LevelEnd, 0, 1)]
    [InlineData(1, true, SectionType.LevelEndShooter, 2, 0)]
    [InlineData(1, false, SectionType.LevelEnd, 2, 0)]
    [InlineData(3, false, SectionType.LevelEnd, 2, 2)]
    public void TheEndOfARunMovesTheProgress(int era, bool isWallBroken, SectionType section, int level, int nextEra)
    {
        // Only era 3 is played as a hard level. There, not breaking the wall leaves the progress
        // at level index 2 and era index 2.
        using var game = new RunGame(era: era, isHard: era == 3);
        game.Start();
        (game.Saved.range, game.Saved.fireRate, game.Saved.money) = (1.5f, 3, 70);
        if (isWallBroken)
        {
            Wall.Layers[^1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        }

        // Read after the wall was hit, as broken blocks may pay; EndGame itself must not change
        // it.
        float money = game.Saved.money;
        GameManager.Instance.EndGame(section, 1);
        Assert.Equal((level, level + 1, nextEra, 3), (game.Progress.currentLevelIndex, game.Progress.displayLevelIndex, game.Progress.eraIndex, game.Progress.globalLevelIndex));
        // nextEra counts from 0 and era from 1, so equal numbers mean that the era was won. A win
        // resets the fire rate from 3 to 1, while range and money stay.
        Assert.Equal((1.5f, nextEra == era ? 1 : 3, money), (game.Saved.range, game.Saved.fireRate, game.Saved.money));
        game.Run(1.1f);
        Assert.Equal(nextEra == era ? State.EraUnlock : State.LevelSuccess, UIManager.Instance.CurrentState);
    }

    [Fact]
    public void TheVeryFirstLevelLeadsStraightToTheNext()
    {
        using var game = new RunGame(level: 1);
        var first = game.Level;
        game.Start();
        game.Saved.money = 50;
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        // EndGame alone changes neither money nor level; both change when the next level loads,
        // which happens here without a tap on a success panel.
        Assert.Equal((50, 0), (game.Saved.money, game.Progress.currentLevelIndex));
        game.Host.RunUntil(() => game.Level != first && !LevelManager.Instance.IsLoading, atMost: 3);
        Assert.Equal((0, 1, State.Menu), (game.Saved.money, game.Progress.currentLevelIndex, UIManager.Instance.CurrentState));
    }

    [Fact]
    public void TheLastHardLevelCompletesTheTimeline()
    {
        using var game = new RunGame(level: 5, era: 6);
        game.Start();
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        // Winning the last era sets level and era back to 0 and moves on to the second timeline.
        Assert.Equal((0, 0, 1), (game.Progress.currentLevelIndex, game.Progress.eraIndex, game.Progress.timelineIndex));
    }

    [Fact]
    public void AFailedHardLevelComesAgain()
    {
        using var game = new RunGame(level: 3, isHard: true);
        game.Start();
        bool? result = null;
        // Subscribed before the run ends, as the result is announced only once.
        EventChannels.LevelCompleted.OnValueChanged += won => result = won;
        GameManager.Instance.EndGame(SectionType.Shooter, 1);
        game.Run(1.1f);
        // Level 3 has index 2, so an unchanged 2 means that the same level will be played again.
        Assert.Equal((false, 2, State.LevelFail), (result, game.Progress.currentLevelIndex, UIManager.Instance.CurrentState));
    }
}
