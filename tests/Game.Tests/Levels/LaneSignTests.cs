/*
 * Checks that the signs at the wall behind the finish line tell how many layers a crowd can break
 * in each lane and what it earns there. ApproachWall brings a crowd within sight and returns the
 * signs of the first layer, in lane order. Tests read them, or teleport to the finish line, pick a
 * lane by setting the player's X, let the crowd fight and compare the outcome with the promise.
 * Layers and Coins belong to a sign's own lane, while MostLayers and MostCoins also count what can
 * follow it.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Levels;

public sealed class LaneSignTests
{
    [Fact]
    public void TheLaneThatPaysTheMostCoinsChangesSides()
    {
        // Collects lane indexes. Over eight runs both outer lanes, 0 and 2, have to be the richest
        // at some time and the middle one at no time; that one has to offer diamonds.
        var richest = new HashSet<int>();
        foreach (int run in Enumerable.Range(16, 8))
        {
            using var game = TestGame.OnEmptyRoad(level: 1, era: 3, save: save => save.LevelData.globalLevelIndex = run); // no layer is new yet
            var signs = ApproachWall(game, warriors: 60, fireRate: 10);
            richest.Add(signs.Index().MaxBy(static sign => sign.Item.Coins).Index);
            Assert.True(signs[1].Diamonds > 0);
        }

        Assert.Equal([0, 2], richest.Order());
    }

    [Theory]
    [InlineData(1, 5)]
    [InlineData(2, 30)]
    [InlineData(3, 60)]
    public void TheSignsOfTheLanesSayHowFarTheCrowdWillGet(int era, int warriors)
    {
        using var game = TestGame.OnEmptyRoad(era: era, save: static save => save.LevelData.globalLevelIndex = 10);
        int forecast = ApproachWall(game, warriors)[0].ReachableLayers;
        game.BreakWall(static sign => sign.Layers);
        // A forecast of the whole wall would prove little, since the crowd couldn't break more
        // than that. Below it, a forecast of 8 allows 8 or 9 broken layers.
        Assert.InRange(forecast, 1, game.Wall.Layers.Count - 1);
        Assert.InRange(game.Wall.BrokenLayers, forecast, forecast + 1);
    }

    /// <summary>
    /// Praise needs two things: the crowd took a lane that leads less far than it could have got,
    /// and no earlier crowd was as strong. Each of the last two rows takes one of them away.
    /// </summary>
    [Theory]
    [InlineData(false, 0, true)]
    [InlineData(false, 40, false)] // a crowd before was as strong, though it took a lane that pays as well
    [InlineData(true, 0, false)] // the broken layers tell it
    public void ACrowdThatTookALaneThatPaysIsPraisedForHowFarItCouldHaveGot(bool takesFurthest, int mostBefore, bool isPraised)
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: save =>
        {
            save.LevelData.globalLevelIndex = 10;
            save.PlayerData.highScore = 7; // between what the lanes promise
            save.PlayerData.ReachableLayers = mostBefore;
        });
        ApproachWall(game, warriors: 60, fireRate: 10);
        game.BreakWall(sign => takesFurthest ? sign.Layers : -sign.Layers);
        game.Wait(1);
        // The saved best is kept up without praise too: it rises to what this crowd could reach
        // and doesn't drop below the earlier value.
        Assert.Equal((isPraised, Math.Max(mostBefore, game.Wall.Progress.Reachable)), (game.Wall.Progress.IsStrongest, game.PlayerData.ReachableLayers));
    }

    [Fact]
    public void ALaneThatPaysTakesTheWarriorsThatItsSignNamesAndSoLeadsLessFar()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => save.LevelData.globalLevelIndex = 10);
        var signs = ApproachWall(game, warriors: 60, fireRate: 30);
        var (golden, green) = (signs.MaxBy(static sign => sign.Coins)!, signs.MaxBy(static sign => sign.MostLayers)!);
        Assert.InRange(golden.MostLayers, game.Wall.StageAhead!.Layers.Count, green.MostLayers - 1);
        Assert.Equal(0, green.Toll);
        // Kept in a variable because StageAhead moves on to the next stage, while Taken and
        // IsBroken are asked of this one.
        var stage = game.Wall.StageAhead;
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = golden.FirstBlock.WorldPosition.X };
        game.WaitUntil(() => stage.Taken != null);
        var (warriors, toll) = (game.Crowd.Warriors.Count, golden.Toll);
        Assert.InRange(toll, 1, warriors - 1);
        // These deaths count towards the toll instead of adding to it: with 40 warriors and a toll
        // of 10, three die here, seven more are taken and 30 remain. ToList picks the three before
        // the first death changes the collection.
        game.Crowd.Warriors.Take(3).ToList().ForEach(static warrior => warrior.Die(HitInfo.Lethal(null), playFeedback: false)); // at an earlier block
        game.WaitUntil(() => stage.IsBroken);
        Assert.Equal(warriors - toll, game.Crowd.Warriors.Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheSignOfALaneSaysWhatThoseWhoAreLeftCanStillEarn(int lane)
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => save.LevelData.globalLevelIndex = 10);
        var sign = ApproachWall(game, warriors: 60, fireRate: 40)[lane];
        Assert.StartsWith("Then ", sign.FindInTree<LaneOffer>()!.Children.OfType<Label>().Last().Text);
        // Leaves what can still be earned behind the lane: of 500 in all with 200 in the lane,
        // 300. The best lane of the next stage then has to offer 300 to 360.
        float promised = sign.MostCoins - sign.Coins;
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = sign.FirstBlock.WorldPosition.X };
        // A stage with a previous one is at least the second. It has to be in reach before its
        // signs are read, so that they speak for the warriors who are left.
        game.WaitUntil(() => game.Wall.StageAhead is { Previous: not null, IsInReach: true });
        game.Wait(1);
        Assert.InRange(game.Wall.StageAhead!.Signs.MaxBy(static next => next.MostLayers)!.MostCoins, promised, 1.2f * promised); // never less
    }

    [Fact]
    public void FallingInTheGoldenLanePaysClearlyMoreThanWhatTheWeakestOneBringsUpToTheEnd()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => save.LevelData.globalLevelIndex = 10);
        var signs = ApproachWall(game, warriors: 12, fireRate: 10);
        var (golden, green) = (signs.Single(static sign => sign.FirstBlock.Prize.Lane.IsGolden), signs.MaxBy(static sign => sign.MostLayers)!);
        // Compares the golden lane's own coins with all that the easiest lane can bring, so dying
        // there has to pay at least 45% more than going the longest way.
        Assert.InRange(golden.Coins, 1.45f * green.MostCoins, float.MaxValue);
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = golden.FirstBlock.WorldPosition.X };
        game.WaitUntil(() => game.Player.IsKilled);
        Assert.InRange(game.Player.Statistics.CoinsFromWall, 0.9f * golden.Coins, 1.5f * golden.Coins);
    }

    /// <summary>Or they would cost layers for nothing.</summary>
    [Theory]
    [InlineData(0, 8, 2, 2)]
    [InlineData(0, 20, 4, 2)]
    [InlineData(1, 60, 30, 2)]
    [InlineData(3, 40, 20, 1)]
    public void GoldenLanesBringMoreCoinsThanTheEasiestOneUpToTheEnd(int era, int warriors, float fireRate, int count)
    {
        using var game = TestGame.OnEmptyRoad(level: 3, era: era);
        var signs = ApproachWall(game, warriors, fireRate);
        float easiest = signs.MaxBy(static sign => sign.MostLayers)!.MostCoins;
        // Sorted from poorest to richest, so that each end gets its own bound: 15% more than the
        // easiest lane for the first, 45% for the last. A lone golden lane is both and has to meet
        // the higher one.
        var golden = signs.Where(static sign => sign.FirstBlock.Prize.Lane.IsGolden).Select(static sign => sign.MostCoins).Order().ToList();
        Assert.Equal(count, golden.Count);
        Assert.InRange(golden[0], 1.15f * easiest, float.MaxValue);
        Assert.InRange(golden[^1], 1.45f * easiest, float.MaxValue);
    }

    [Fact]
    public void TheCrowdBreaksWhatTheSignPromisedThoughTheWallIsALittleStronger()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => save.LevelData.globalLevelIndex = 10);
        var lane = ApproachWall(game, warriors: 12, fireRate: 10)[0];
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = lane.FirstBlock.WorldPosition.X };
        // The wall must not change before the promise is made, or the signs would follow the
        // stronger layers and there would be no gap for the crowd to make up.
        game.WaitUntil(() => lane.FirstBlock.IsPromised);
        foreach (var layer in game.Wall.Layers.Where(static layer => !layer.IsAnyHexagonsKilled))
        {
            layer.Crack(1.25f);
        }

        game.WaitUntil(() => game.Player.IsKilled);
        Assert.Equal(lane.Layers, game.Wall.BrokenLayers);
    }

    [Fact]
    public void WhoFollowsTheWayToTheNextEraGetsThereThoughALittleIsMissing()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => save.LevelData.globalLevelIndex = 10);
        int layers = game.Wall.Layers.Count;
        var signs = ApproachWall(game, warriors: 60);
        // Weakens the whole wall step by step until a sign promises all layers. The signs are live
        // objects that follow the wall during each wait, and the limit of 20 rounds ends the
        // search if that point isn't reached.
        for (int i = 0; i < 20 && signs.TrueForAll(sign => sign.MostLayers < layers); i++)
        {
            foreach (var layer in game.Wall.Layers)
            {
                layer.Crack(0.6f);
            }

            game.Wait(0.3f);
        }

        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition = game.Player.WorldPosition with { X = signs.MaxBy(static sign => sign.MostLayers)!.FirstBlock.WorldPosition.X };
        // Ends once the first stage is behind the crowd; the pattern also holds when no stage is
        // ahead. The layers made stronger next thus come after the choice of the first lane.
        game.WaitUntil(() => game.Wall.StageAhead is not { Previous: null });
        foreach (var layer in game.Wall.Layers.TakeLast(5))
        {
            layer.Crack(2.5f);
        }

        game.BreakWall(static sign => sign.MostLayers);
        Assert.Equal(layers, game.Wall.BrokenLayers);
    }

    [Fact]
    public void TheSignOfALanePromisesMoreToACrowdThatShootsTwice()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        var signs = ApproachWall(game, warriors: 12);
        var before = signs.ConvertAll(static sign => sign.Coins);
        game.Crowd.SetShotCount(2);
        game.Wait(0.5f);
        Assert.All(signs.Zip(before), static pair => Assert.True(pair.First.Coins > 1.1f * pair.Second));
    }

    /// <summary>
    /// Twelve warriors arrive in all three cases: as they are, with gear that takes effect at the
    /// finish line, or after losing 6 of 18. The texts must stay the same across the line, so the
    /// first reading already has to include the gear.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(false, 6)]
    public void TheSignsOfTheLanesOnlyChangeWithTheCrowd(bool growsAtTheFinishLine, int losses = 0)
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: static save => save.LevelData.globalLevelIndex = 10);
        if (growsAtTheFinishLine)
        {
            StatsCalculator.Instance.RegisterStatController(new FinishLineGear());
        }

        game.Crowd.IncreaseWarriorCount(12 + losses);
        game.StartRun();
        game.Crowd.ChangeCrowdCount(-losses);
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition -= new Vector3(0, 0, 50);
        game.Wait(0.5f);
        string[] promised = Read();
        // Goes on until the crowd has left the shooter section and also damaged a block of the
        // first layer, so the texts are compared right up to the first damage.
        while (game.Player.SectionType == SectionType.Shooter || game.Wall.Layers[0].Hexagons.TrueForAll(static block => block.BrokenShare == 0))
        {
            game.Wait(0.25f);
            Assert.Equal(promised, Read());
        }

        string[] Read() => [.. game.Wall.Layers[0].Hexagons.Select(static block => block.FindInTree<LaneSign>()!.FindInTree<Label>()!.Text)];
    }

    [Fact]
    public void TheSignOfALaneStandsOnItsFirstWholeBlock()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.StartRun();
        foreach (var layer in game.Wall.Layers.Take(3))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        game.Wait(0.5f);
        // The sign stays a child of the first layer's block even when it stands further back, so
        // its layer is found by the nearest Z. With the middle blocks of layers 0 to 2 gone, that
        // is layer 3.
        Assert.Equal([0, 3, 0], game.Wall.Layers[0].Hexagons.Select((block, lane) =>
        {
            float z = block.FindInTree<LaneSign>()!.WorldPosition.Z;
            return game.Wall.Layers.Index().MinBy(layer => MathF.Abs(layer.Item.Hexagons[lane].WorldPosition.Z - z)).Index;
        }));
    }

    [Fact]
    public void ACrowdGetsTheLastLayerAndTheCoinsThatItsSignPromisedIfLittleWasMissing()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(30);
        game.StartRun();
        game.Player.Upgrade(5, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.Wait(0.3f);
        var lane = game.Wall.Layers.Select(static layer => layer.Hexagons[1]).ToList();
        var sign = lane[0].FindInTree<LaneSign>()!;
        int promised = sign.Layers;
        // With 8 layers promised, the first 7 blocks of the lane are broken outright and the
        // eighth is hit for 70% of its health. The end of the run has to grant that last layer and
        // its coins.
        lane.Take(promised - 1).ToList().ForEach(static block => block.Hit(new HitInfo(1e9f, null)));
        lane[promised - 1].Hit(new HitInfo(0.7f * lane[promised - 1].HexHealth, null));
        game.Crowd.KillAll(playFeedback: false);
        game.Player.Kill();
        Assert.Equal(promised, game.Wall.BrokenLayers);
        Assert.InRange(game.Player.Statistics.CoinsFromWall, 0.99f * sign.Coins, 1.2f * sign.Coins);
    }

    /// <summary>It loses most of its warriors and strength before the last layers.</summary>
    [Fact]
    public void ACrowdThatWasPromisedTheNextEraReachesIt()
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => save.LevelData.globalLevelIndex = 10);
        ApproachWall(game, warriors: 60, fireRate: 600);
        game.Player.TeleportToFinishLine();
        game.WaitUntil(() =>
        {
            // The condition of the wait also steers. It aims for the lane that leads furthest
            // while the first stage is ahead or the stage before is broken; otherwise the crowd
            // keeps the lane it is in.
            if (game.Wall.StageAhead is { Previous: null or { IsBroken: true } } stage)
            {
                game.Player.WorldPosition = game.Player.WorldPosition with { X = stage.Signs.MaxBy(static sign => sign.MostLayers)!.FirstBlock.WorldPosition.X };
            }

            return game.Wall.Layers[^3].IsAnyHexagonsKilled || game.Player.IsKilled;
        });
        game.Crowd.CrowdStatsController.SetMorale(0);
        game.Crowd.Warriors.Skip(5).ToList().ForEach(static warrior => warrior.Die(HitInfo.Lethal(null), playFeedback: false));
        game.WaitUntil(() => game.Player.IsKilled || game.Player.SectionType == SectionType.LevelEnd);
        Assert.False(game.Player.IsKilled);
    }

    /// <summary>Brings the crowd so near that it can read the signs, but doesn't shoot at the wall yet.</summary>
    private static List<LaneSign> ApproachWall(TestGame game, int warriors, float fireRate = 0)
    {
        game.Crowd.IncreaseWarriorCount(warriors);
        game.StartRun();
        game.Player.Upgrade(fireRate, UpgradeType.FireRate);
        // The teleport is taken back by 50 to put the crowd in front of the line, and the half
        // second lets the signs work out their values.
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition -= new Vector3(0, 0, 50);
        game.Wait(0.5f);
        return game.Wall.Layers[0].Hexagons.ConvertAll(static block => block.FindInTree<LaneSign>()!);
    }

    /// <summary>
    /// Bonuses for the finish line that the signs have to foresee; 0 means that this source adds
    /// nothing to a stat.
    /// </summary>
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
