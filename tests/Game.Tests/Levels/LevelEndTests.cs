using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Tests.Levels;

public sealed class LevelEndTests
{
    private static HexagonLevelEndController Wall => (HexagonLevelEndController)GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController;

    [Fact]
    public void TheWallGetsHarderLayerByLayerAndPaysForEachBlockOnce()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var content = GameContent.Current.Timelines.GetTimelineByIndex(0).Eras;
        int previous = GameContent.Current.Balance.PreviousHexLayers;
        Assert.Equal(previous + content[1].LevelEndHexData.length, Wall.Layers.Count);
        var healths = Wall.Layers.Select(layer => layer.Hexagons[1].HexHealth).ToList();
        Assert.Equal(healths.Order().Distinct(), healths);

        var hexagon = Wall.Layers[0].Hexagons[1];
        hexagon.Hit(new HitInfo(healths[0] - 1, null));
        Assert.False(hexagon.IsKilled);
        hexagon.Hit(new HitInfo(0.1f, null));
        hexagon.Hit(new HitInfo(99, null), punchMultiplier: 3);
        Assert.Equal((true, hexagon.Value), (hexagon.IsKilled, game.PlayerData.money));
    }

    [Fact]
    public void TheNumberOfABlockUnderFireCountsDownToTheLastHit()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var block = Wall.Layers[^1].Hexagons[1];
        var label = block.FindInTree<Label>()!;
        Assert.EndsWith("K", label.Text);
        foreach (int health in (ReadOnlySpan<int>)[950, 120, 7])
        {
            block.Hit(new HitInfo(block.HexHealth - health, null));
            Assert.Equal($"{health}", label.Text);
        }
    }

    [Fact]
    public void TheBrokenPartOfTheNextLayerPaysItsShareOnceWhenTheRunEnds()
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        game.StartRun();
        var block = Wall.Layers[0].Hexagons[2];
        block.Hit(new HitInfo(block.HexHealth * 0.75f, null));
        Assert.Equal(0, game.PlayerData.money);
        GameManager.Instance.EndGame(SectionType.LevelEndShooter, 0);
        Assert.Equal((int)(0.75f * block.Value), game.PlayerData.money);
        Assert.Equal(game.PlayerData.money, CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin));
        block.Hit(new HitInfo(1e9f, null)); // a skill that was already under way
        Assert.Equal(block.Value, game.PlayerData.money);
    }

    [Fact]
    public void LayersThatARunBrokeOrFellAtAreWeakerForTheNextOne()
    {
        var (fresh, cracked) = (GetHealths(highScore: 0), GetHealths(highScore: 4));
        Assert.All(fresh.Zip(cracked).Take(5), static layer => Assert.InRange(layer.Second, 1, 0.9 * layer.First));
        Assert.Equal(fresh.Skip(5), cracked.Skip(5));

        static List<float> GetHealths(int highScore)
        {
            using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.PlayerData.highScore = highScore);
            return [.. Wall.Layers.Skip(GameContent.Current.Balance.PreviousHexLayers).Select(static layer => layer.Hexagons[1].HexHealth)];
        }
    }

    [Fact]
    public void OneSideOfTheWallIsTheWeakestAllTheWayAndTheLanesChangeFromRunToRun()
    {
        var runs = Enumerable.Range(10, 8).Select(static run =>
        {
            using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.LevelData.globalLevelIndex = run);
            int weakest = Assert.Single(Wall.Layers.Select(static layer => layer.Hexagons.Index().MinBy(static hexagon => hexagon.Item.HexHealth).Index).Distinct());
            return (Weakest: weakest, Lanes: string.Join(' ', Wall.Layers[^1].Hexagons.Select(static hexagon => hexagon.HexHealth)));
        }).ToList();
        Assert.Equal([0, 2], runs.Select(static run => run.Weakest).Distinct().Order());
        Assert.All(runs.Zip(runs.Skip(1)), static pair => Assert.NotEqual(pair.First.Lanes, pair.Second.Lanes));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HarderLanesPayMoreAndSoDoDeeperLayers(bool hasFewerDiamonds)
    {
        foreach (int run in Enumerable.Range(10, 8))
        {
            using var game = TestGame.Start(
                level: 2, era: 3, save: save => save.LevelData.globalLevelIndex = run, remote: new() { ["level_end_hex_layer_diamond_reduced"] = $"{hasFewerDiamonds}" });
            var lanes = GameContent.Current.Balance.HexLanes[run % GameContent.Current.Balance.HexLanes.Count];
            int soft = lanes.FindIndex(static lane => lane is { Coins: 1, Diamonds: 0 });
            for (int lane = 0; lane < lanes.Count; lane++)
            {
                var (nearCoins, nearDiamonds) = Break(Wall.Layers[3].Hexagons[lane]);
                var (farCoins, farDiamonds) = Break(Wall.Layers[^1].Hexagons[lane]);
                Assert.True(farCoins > 2 * nearCoins);
                Assert.Equal(lanes[lane].Diamonds, farDiamonds);
                Assert.Equal(hasFewerDiamonds ? 0 : farDiamonds, nearDiamonds);
                Assert.Equal(lanes[lane].IsGolden ? lanes[lane].Coins : 1, farCoins / Wall.Layers[^1].Hexagons[soft].Value, tolerance: 0.01f);
            }

            (float Coins, float Diamonds) Break(Hexagon block)
            {
                var (coins, diamonds) = (game.PlayerData.money, game.PlayerData.Diamond);
                block.Hit(new HitInfo(1e9f, null));
                return (game.PlayerData.money - coins, game.PlayerData.Diamond - diamonds);
            }
        }
    }

    [Theory]
    [InlineData(0, -1.8f)]
    [InlineData(1, 1.6f)]
    [InlineData(2, 1.8f)]
    public void ACrowdThatMissesItsLaneSlidesIntoIt(int lane, float x)
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(50);
        game.StartRun();
        foreach (var layer in Wall.Layers)
        {
            layer.Hexagons[lane].Hit(new HitInfo(1e9f, null));
        }

        int warriors = game.Crowd.Warriors.Count;
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition += new Vector3(x, 0, 0);
        game.WaitUntil(() => game.Player.WorldPosition.Z > Wall.Layers[8].WorldPosition.Z);
        Assert.Equal(warriors, game.Crowd.Warriors.Count);
        Assert.All(Wall.Layers[7].Hexagons, block => Assert.Equal(block == Wall.Layers[7].Hexagons[lane], block.IsAhead));
        Assert.All(Wall.Layers[^1].Hexagons, static block => Assert.True(block.IsAhead));
    }

    [Theory]
    [InlineData(1, 0, 5)]
    [InlineData(2, 2, 30)]
    [InlineData(3, 0, 60)]
    public void TheSignOfALaneSaysHowFarTheCrowdWillGet(int era, int lane, int warriors)
    {
        using var game = TestGame.OnEmptyRoad(era: era, save: static save => save.LevelData.globalLevelIndex = 10);
        game.Crowd.IncreaseWarriorCount(warriors);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = Wall.Layers[0].Hexagons[lane].WorldPosition.X };
        game.Wait(0.5f);
        int forecast = Wall.Layers[0].Hexagons[lane].FindInTree<LaneSign>()!.Layers;
        game.WaitUntil(() => game.Player.IsKilled);
        Assert.InRange(forecast, 1, Wall.Layers.Count - 1);
        Assert.InRange(Wall.Layers.Count(layer => layer.Hexagons[lane].IsKilled), forecast, forecast + 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSignsOfTheLanesOnlyChangeWithTheCrowd(bool growsAtTheFinishLine)
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: static save => save.LevelData.globalLevelIndex = 10);
        if (growsAtTheFinishLine)
        {
            StatsCalculator.Instance.RegisterStatController(new FinishLineGear());
        }

        game.Crowd.IncreaseWarriorCount(12);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition -= new Vector3(0, 0, 50);
        game.Wait(0.5f);
        string[] promised = Read();
        while (game.Player.SectionType == SectionType.Shooter || Wall.Layers[0].Hexagons.TrueForAll(static block => block.BrokenShare == 0))
        {
            game.Wait(0.25f);
            Assert.Equal(promised, Read());
        }

        static string[] Read() => [.. Wall.Layers[0].Hexagons.Select(static block => block.FindInTree<LaneSign>()!.FindInTree<Label>()!.Text)];
    }

    [Fact]
    public void TheSignOfALaneStandsOnItsFirstWholeBlock()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.StartRun();
        foreach (var layer in Wall.Layers.Take(3))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        game.Wait(0.5f);
        Assert.Equal([0, 3, 0], Wall.Layers[0].Hexagons.Select(static (block, lane) =>
        {
            float z = block.FindInTree<LaneSign>()!.WorldPosition.Z;
            return Wall.Layers.Index().MinBy(layer => MathF.Abs(layer.Item.Hexagons[lane].WorldPosition.Z - z)).Index;
        }));
    }

    [Theory]
    [InlineData(4, 3, "2 to a new best")]
    [InlineData(4, 6, "New best! +2")]
    [InlineData(0, 6, "")]
    [InlineData(0, -2, "2 to the portal!")]
    public void TheNextGoalAtTheWallIsCountedDown(int highScore, int broken, string text)
    {
        using var game = TestGame.OnEmptyRoad(save: save => save.PlayerData.highScore = highScore);
        game.StartRun();
        game.Wait(0.1f);
        foreach (var layer in broken > 0 ? Wall.Layers.Take(broken) : Wall.Layers.SkipLast(-broken))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        game.Wait(0.1f);
        Assert.Equal(text, game.Find<WallGoalLabel>().Text);
    }

    [Fact]
    public void AFallenCrowdLearnsHowMuchOfTheNextLayerItBroke()
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.PlayerData.highScore = 6);
        game.StartRun();
        foreach (var layer in Wall.Layers.Take(4))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        var next = Wall.Layers[4].Hexagons[1];
        next.Hit(new HitInfo(next.HexHealth * 0.7f, null));
        game.Player.Kill();
        game.Wait(0.1f);
        Assert.Equal("Layer 5: 70% broken", game.Find<WallGoalLabel>().Text);
    }

    [Fact]
    public void TheLastShotsOfAFallenCrowdStillEarnCoinsFromTheWall()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.StartRun();
        Wall.Layers[0].Hexagons[0].Hit(new HitInfo(1e9f, null));
        game.Player.Kill();
        Wall.Layers[1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        Assert.InRange(game.Player.CoinsFromWall, 1, float.MaxValue);
        Assert.Equal(CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin), game.Player.CoinsFromWall);
    }

    [Fact]
    public void ACrowdAtTheWallAllocatesNothing()
    {
        using var game = TestGame.OnEmptyRoad(era: 4);
        game.StartRun();
        foreach (var warrior in game.Crowd.Warriors)
        {
            warrior.WarriorShooterController.WeaponDefinition = null;
        }

        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEndShooter);
        game.StopMoving();
        game.Wait(6);

        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Wait(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal((SectionType.LevelEndShooter, false), (game.Player.SectionType, game.Player.IsKilled));
    }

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
            Wall.Layers[^1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        }

        float money = game.PlayerData.money;
        GameManager.Instance.EndGame(section, 1);
        Assert.Equal(
            (level, level + 1, nextEra, 3), (game.LevelData.currentLevelIndex, game.LevelData.displayLevelIndex, game.LevelData.eraIndex, game.LevelData.globalLevelIndex));
        Assert.Equal((1.5f, nextEra == era ? 1 : 3, money), (game.PlayerData.range, game.PlayerData.fireRate, game.PlayerData.money));
        game.Wait(1.1f);
        Assert.Equal(nextEra == era ? State.EraUnlock : State.LevelSuccess, UIManager.Instance.CurrentState);
    }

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
            Wall.Layers[^1].Hexagons[0].Hit(new HitInfo(1e9f, null));
        }

        float eraReward = levelIndex == 0 ? GameplayRuntimeConfig.Instance.CurrentEra.GetDiamondReward() : 0;
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        game.RestartAfterKill();
        Assert.Equal((levelIndex, eraIndex, timelineIndex), (game.LevelData.currentLevelIndex, game.LevelData.eraIndex, game.LevelData.timelineIndex));
        Assert.Equal(70 + eraReward, game.PlayerData.Diamond);
    }

    /// <summary>Its result shows what the player keeps, which is enough for an upgrade.</summary>
    [Theory]
    [InlineData(50, 50)]
    [InlineData(3, 10)]
    public void TheVeryFirstLevelEndsOnAResultAndPaysForAnUpgrade(float collected, float kept)
    {
        using var game = TestGame.OnEmptyRoad(level: 1);
        game.StartRun();
        game.PlayerData.money = collected;
        game.PlayerData.highScore = 6;
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        game.WaitFor(State.LevelSuccess);
        Assert.Equal((kept, 1, 0), (game.PlayerData.money, game.LevelData.currentLevelIndex, game.PlayerData.highScore));
        Assert.Equal(kept - collected, game.Player.GiftedCoins);
    }

    [Theory]
    [InlineData(20, 16, 4, 20, "Only 1 layer left to Egypt!")]
    [InlineData(10, 4, 4, 20, "6 further than last time!")]
    [InlineData(4, 10, 8, 20, "6 short of last time")]
    [InlineData(4, 10, 2, 20, "Only 2 joined you: use the time machines")]
    [InlineData(0, null, 0, 20, "Nobody joined you: use the time machines")]
    [InlineData(0, null, 8, 20, "Upgrade, and break them all to reach Egypt")]
    [InlineData(0, 3, null, 20, "Lost on the road: avoid enemies and traps")]
    [InlineData(4, 10, 8, 20, "7 fell on the road: avoid enemies and traps", 7)]
    public void TheResultsTellWhyARunFellShort(int broken, int? last, int? recruits, int possible, string expected, int fallen = 0)
    {
        var progress = new WallProgress(broken, 21)
        {
            Gain = broken - last,
            IsReached = recruits != null,
            Recruits = recruits ?? 0,
            Fallen = fallen,
            PossibleRecruits = possible,
        };
        Assert.Equal(expected, progress.GetComment("Egypt"));
    }

    /// <summary>A run in a lane that pays gets less far, so that layers alone would never praise it.</summary>
    [Fact]
    public void ARunThatEarnsMoreThanAnyBeforeInItsEraIsPraisedForIt()
    {
        using var game = TestGame.OnEmptyRoad(level: 2, era: 2);
        Assert.False(Play(layers: 2, coins: 10_000));
        Assert.False(Play(layers: 2, coins: 9_000));
        Assert.True(Play(layers: 2, coins: 13_000));
        Assert.False(Play(layers: 0, coins: 90_000));
        game.LevelData.eraIndex++;
        Assert.False(Play(layers: 2, coins: 100_000));

        bool Play(int layers, float coins)
        {
            LevelManager.Instance.LoadNextLevel();
            game.WaitFor(State.Menu);
            game.StartRun();
            foreach (var layer in Wall.Layers.Take(layers))
            {
                layer.Hexagons[0].Hit(new HitInfo(1e9f, null));
            }

            CurrencyManager.Instance.IncreaseCurrency(new(CurrencyType.Coin, coins, GameMode.MainGame, CurrencyActionSource.InLevel));
            GameManager.Instance.EndGame(SectionType.LevelEnd, 0);
            return Wall.Progress.IsRichest;
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.5f, true)]
    [InlineData(0.2f, false)]
    public void ARecordForLittlePayIsMentionedButNotTheHeadline(float coinGain, bool isProud)
    {
        var progress = new WallProgress(9, 21) { RecordBy = 1, Gain = 3, CoinGain = coinGain };
        Assert.Equal((isProud, "New best: 1 further than ever!"), (progress.IsProudRecord, progress.GetComment("Egypt")));
    }

    [Fact]
    public void ALayerThatItsSignPromisedBreaksIfLittleWasMissing()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(30);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Wait(0.3f);
        var lane = Wall.Layers.Select(static layer => layer.Hexagons[1]).ToList();
        int promised = lane[0].FindInTree<LaneSign>()!.Layers;
        lane.Take(promised - 1).ToList().ForEach(static block => block.Hit(new HitInfo(1e9f, null)));
        lane[promised - 1].Hit(new HitInfo(0.7f * lane[promised - 1].HexHealth, null));
        game.Crowd.KillAll(playFeedback: false);
        game.Player.Kill();
        Assert.Equal((promised, 0f), (Wall.BrokenLayers, Wall.NextLayerCoins));
    }

    [Theory]
    [InlineData(2.5f, 34, 5, true, true)]
    [InlineData(1.5f, 34, 5, true, false)]
    [InlineData(2.5f, 25, 5, true, false)]
    [InlineData(2.5f, 20, 5, false, false)] // as many join a crowd that nobody steers
    [InlineData(2.5f, 34, 20, false, false)]
    public void ARichRunIsPraisedForTheWarriorsThatItFoundAndKept(float coinGain, int recruits, int fallen, bool isProud, bool isGreat)
    {
        var progress = new WallProgress(9, 21) { CoinGain = coinGain, Recruits = recruits, PossibleRecruits = 45, Fallen = fallen, Arrived = recruits + 3 - fallen };
        Assert.Equal((isProud, isGreat), (progress.IsProudlyRichest, progress.IsGreatRun));
    }

    /// <summary>The first layers are the previous era's, but count as well. The banner at the wall and the results agree.</summary>
    [Fact]
    public void ARunIsComparedWithTheLastOneAndTheBestOfTheSameEra()
    {
        using var game = TestGame.OnEmptyRoad(level: 1, era: 2);
        Assert.Equal((null, false, ""), Play(brokenLayers: 0));
        Assert.Equal((2, true, "New best! +2"), Play(brokenLayers: 2));
        Assert.Equal((3, true, "New best! +3"), Play(brokenLayers: 5));
        Assert.Equal((-5, false, ""), Play(brokenLayers: 0));
        Assert.Equal((5, false, "1 to a new best"), Play(brokenLayers: 5));
        Assert.Equal((1, true, "New best! +1"), Play(brokenLayers: 6));

        game.PlayerData.highScore = 5;
        game.PlayerData.ResetOnEraComplete();
        Assert.Equal((0, 0), (game.PlayerData.highScore, game.PlayerData.LastBrokenLayers));

        (int? Gain, bool IsRecord, string Banner) Play(int brokenLayers)
        {
            game.StartRun();
            foreach (var layer in Wall.Layers.Take(brokenLayers))
            {
                layer.Hexagons[0].Hit(new HitInfo(1e9f, null));
            }

            game.Wait(0.1f);
            string banner = game.Find<WallGoalLabel>().Text;
            GameManager.Instance.EndGame(SectionType.LevelEnd, 0);
            game.WaitFor(State.LevelSuccess);
            var result = (Wall.Gain, Wall.Progress.IsRecord, banner);
            Assert.Equal(Wall.Progress.IsProudRecord, game.Find<LevelEndPanel>().FindInTree<Kit.Ribbon>()!.Text == "NEW BEST!");
            var level = game.Level;
            LevelManager.Instance.LoadNextLevel();
            game.WaitUntil(() => game.Level != level && !LevelManager.Instance.IsLoading);
            return result;
        }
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
        bool? result = null;
        EventChannels.LevelCompleted.OnValueChanged += won => result = won;
        GameManager.Instance.EndGame(SectionType.Shooter, 1);
        game.Wait(1.1f);
        Assert.Equal((false, 2, State.LevelFail), (result, game.LevelData.currentLevelIndex, UIManager.Instance.CurrentState));
    }

    private sealed class FinishLineGear : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Other;

        public override float GetStat(StatType statType) => statType switch
        {
            StatType.FinishLineWarriorUpgrade => 1,
            StatType.LevelEndCrowdDamageMultiplier => 0.15f,
            StatType.LevelEndCrowdFireRateMultiplier => 0.05f,
            StatType.LevelEndCrowdRangeMultiplier => 0.03f,
            _ => 0,
        };
    }
}
