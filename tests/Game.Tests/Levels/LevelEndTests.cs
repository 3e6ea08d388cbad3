using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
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
            game.Wall.Layers[^1].Hexagons[0].Hit(new HitInfo(1e9f, null));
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
    [InlineData(3, 32)]
    public void TheVeryFirstLevelEndsOnAResultAndPaysForAnUpgrade(float collected, float kept)
    {
        using var game = TestGame.OnEmptyRoad(level: 1);
        game.StartRun();
        game.PlayerData.money = collected;
        game.PlayerData.highScore = 6;
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        game.WaitFor(State.LevelSuccess);
        Assert.Equal((kept, 1, 0), (game.PlayerData.money, game.LevelData.currentLevelIndex, game.PlayerData.highScore));
        Assert.Equal(kept - collected, game.Player.Statistics.GiftedCoins);
        var upgrades = GameplayRuntimeConfig.Instance.CurrentEra.IdlePanelData.Upgrades.Values;
        Assert.True(upgrades.Count(upgrade => upgrade.GetPriceValue(upgrade.GetNextLevel(1)) <= kept) >= 2, "a choice between two");
    }

    [Fact]
    public void TheTutorialsWallIsForgottenSoItsResultsPromiseNoWeakerLayers()
    {
        using var game = TestGame.OnEmptyRoad(level: 1);
        game.StartRun();
        game.Wall.Layers[0].Hexagons[0].Hit(new HitInfo(1e9f, null));
        GameManager.Instance.EndGame(SectionType.LevelEnd, 1);
        game.WaitFor(State.LevelSuccess);
        Assert.Equal((1, false), (game.Wall.Progress.Broken, game.Wall.Progress.HasWeakenedWall));
    }

    [Theory]
    [InlineData(20, 16, 4, 20, "Only 1 layer left to Egypt!")]
    [InlineData(10, 4, 4, 20, "6 further than last time!")]
    [InlineData(4, 10, 8, 20, "6 short of last time")]
    [InlineData(4, 10, 2, 20, "Only 2 joined you: use the time machines")]
    [InlineData(0, null, 0, 20, "Nobody joined you: use the time machines")]
    [InlineData(0, null, 8, 20, "Upgrade, and break them all to reach Egypt")]
    [InlineData(3, null, 8, 20, "Broken ones stay weaker. Break all to reach Egypt!")]
    [InlineData(0, 3, null, 20, "Lost on the road: avoid enemies and traps")]
    [InlineData(4, 10, 8, 20, "7 fell on the road: avoid enemies and traps", 7)]
    public void TheResultsTellWhyARunFellShort(int broken, int? last, int? recruits, int possible, string expected, int fallen = 0)
    {
        var progress = new WallProgress(broken, 21)
        {
            Gain = broken - last,
            HasWeakenedWall = last == null && broken > 0,
            IsReached = recruits != null,
            Recruits = recruits ?? 0,
            Fallen = fallen,
            PossibleRecruits = possible,
        };
        Assert.Equal(expected, progress.GetComment("Egypt"));
    }

    [Theory]
    [InlineData(0, 17, 0, "Strong enough for layer 17 in the green lane", false)]
    [InlineData(0, 17, 13, "The green lane led to layer 17. Further than ever!", true)]
    [InlineData(0, 30, 30, "Strong enough for Egypt in the green lane!", false)]
    [InlineData(0, 10, 0, "Upgrade, and break them all to reach Egypt", false)]
    [InlineData(8, 17, 17, "New best: 8 further than ever!", false)]
    public void TheResultsTellHowStrongACrowdWasThatTookALaneThatPays(int recordBy, int reachable, int mostBefore, string expected, bool isStrongest)
    {
        var progress = new WallProgress(9, 30) { RecordBy = recordBy, Reachable = reachable, MostReachableBefore = mostBefore, IsReached = true };
        Assert.Equal((expected, isStrongest), (progress.GetComment("Egypt"), progress.IsProudlyStrongest));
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
            foreach (var layer in game.Wall.Layers.Take(layers))
            {
                layer.Hexagons[0].Hit(new HitInfo(1e9f, null));
            }

            CurrencyManager.Instance.IncreaseCurrency(new(CurrencyType.Coin, coins, GameMode.MainGame, CurrencyActionSource.InLevel));
            GameManager.Instance.EndGame(SectionType.LevelEnd, 0);
            return game.Wall.Progress.IsRichest;
        }
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0.5f, 0, true)]
    [InlineData(0.2f, 0, false)]
    [InlineData(0.5f, 17, false)]
    public void ARecordForLittlePayOrWithHeavyLossesIsMentionedButNotTheHeadline(float coinGain, int fallen, bool isProud)
    {
        var progress = new WallProgress(9, 21) { RecordBy = 1, Gain = 3, CoinGain = coinGain, Fallen = fallen, Arrived = 11 };
        Assert.Equal((isProud, "New best: 1 further than ever!"), (progress.IsProudRecord, progress.GetComment("Egypt")));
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
        Assert.Equal(fallen > progress.Arrived, progress.GetComment("Egypt").Contains("fell", StringComparison.Ordinal));
    }

    [Fact]
    public void LayersThatNoRunHasBrokenPayThreeTimesTheCoinsOnce()
    {
        using var game = TestGame.OnEmptyRoad(level: 2, era: 2, save: static save => save.PlayerData.highScore = 5);
        int best = game.Wall.BestLayers!.Value;
        var values = GetValues();
        game.StartRun();
        foreach (var layer in game.Wall.Layers.Take(best + 3))
        {
            layer.Hexagons[0].Hit(new HitInfo(1e9f, null));
        }

        GameManager.Instance.EndGame(SectionType.LevelEnd, 0);
        var level = game.Level;
        game.LevelData.globalLevelIndex--; // the same offers as before
        LevelManager.Instance.LoadNextLevel();
        game.WaitUntil(() => game.Level != level && !LevelManager.Instance.IsLoading);
        Assert.Equal(Enumerable.Range(0, values.Count).Select(index => index >= best && index < best + 3 ? 3 : 1f), values.Zip(GetValues(), static (old, now) => MathF.Round(old / now)));

        List<float> GetValues() => [.. game.Wall.Layers.Select(static layer => layer.Hexagons[0].Prize.Coins)];
    }

    /// <summary>Otherwise they would pay again after each run that breaks fewer than the one before.</summary>
    [Fact]
    public void ThePreviousErasLayersAreNeverNew()
    {
        using var game = TestGame.Start(level: 2, era: 2, save: static save => save.PlayerData.LastBrokenLayers = 1);
        List<float> coins = [.. game.Wall.Layers.Select(static layer => layer.Hexagons.Sum(static hexagon => hexagon.Prize.Coins))];
        Assert.Equal(GameContent.Current.Balance.PreviousHexLayers, Enumerable.Range(1, coins.Count - 1).MaxBy(index => coins[index] / coins[index - 1]));
    }

    /// <summary>The first layers are the previous era's, but count as well. The banner at the wall and the results agree.</summary>
    [Fact]
    public void ARunIsComparedWithTheLastOneAndTheBestOfTheSameEra()
    {
        using var game = TestGame.OnEmptyRoad(level: 1, era: 2);
        Assert.Equal((null, false, ""), Play(brokenLayers: 0));
        Assert.Equal((2, true, "New best! +2"), Play(brokenLayers: 2));
        Assert.Equal((-2, false, ""), Play(brokenLayers: 0));
        Assert.Equal((1, false, "2 to a new best"), Play(brokenLayers: 1));
        Assert.Equal((4, true, "New best! +3"), Play(brokenLayers: 5));
        Assert.Equal((-5, false, ""), Play(brokenLayers: 0));
        Assert.Equal((5, false, "1 to a new best"), Play(brokenLayers: 5));
        Assert.Equal((1, true, "New best! +1"), Play(brokenLayers: 6));

        game.PlayerData.highScore = 5;
        game.PlayerData.ResetOnEraComplete();
        Assert.Equal((0, 0), (game.PlayerData.highScore, game.PlayerData.LastBrokenLayers));

        (int? Gain, bool IsRecord, string Banner) Play(int brokenLayers)
        {
            game.StartRun();
            foreach (var layer in game.Wall.Layers.Take(brokenLayers))
            {
                layer.Hexagons[0].Hit(new HitInfo(1e9f, null));
            }

            game.Wait(0.1f);
            string banner = game.Find<WallGoalLabel>().Text;
            GameManager.Instance.EndGame(SectionType.LevelEnd, 0);
            game.WaitFor(State.LevelSuccess);
            var result = (game.Wall.Gain, game.Wall.Progress.IsRecord, banner);
            Assert.Equal(game.Wall.Progress.IsProudRecord, game.Find<LevelEndPanel>().FindInTree<Kit.Ribbon>()!.Text == "NEW BEST!");
            var level = game.Level;
            LevelManager.Instance.LoadNextLevel();
            game.WaitUntil(() => game.Level != level && !LevelManager.Instance.IsLoading);
            return result;
        }
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(2, 60)]
    public void ACrowdThatHasBrokenALaneVanishesInTheNextErasGateWithoutALoss(int lane, int warriors)
    {
        using var game = TestGame.OnEmptyRoad(era: 3);
        game.Crowd.IncreaseWarriorCount(warriors);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = game.Wall.Layers[0].Hexagons[lane].WorldPosition.X };
        foreach (var layer in game.Wall.Layers)
        {
            layer.Hexagons[lane].Hit(HitInfo.Lethal(null));
        }

        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEnd);
        var crowd = game.Crowd.Warriors.ToList();
        game.Wait(1.1f);
        Assert.InRange(crowd.Count, warriors, int.MaxValue);
        Assert.Equal(crowd, game.Crowd.Warriors);
        Assert.All(crowd, static warrior => Assert.False(warrior.Active));
        game.WaitFor(State.EraUnlock);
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
}
