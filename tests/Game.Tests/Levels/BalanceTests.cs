/*
 * Guards the balance of the game by letting automatic players play it and checking the numbers
 * they report. Each report is a line of key=value pairs, which Parse turns into a dictionary; the
 * tests then bound the runs per era, the crowd sizes and the shares of damage. Play covers new
 * games without meta features, while other tests prepare a save that is typical of a later point.
 * A few tests play nothing and only read the level files and timelines.
 */
using System.Globalization;
using Game.Champions;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Progression;
using Game.Tools;

namespace Game.Tests.Levels;

public sealed class BalanceTests
{
    /// <summary>
    /// MaxRuns ends a play that gets nowhere. Players is the number of seeds over which luck is
    /// evened out.
    /// </summary>
    private const int MaxRuns = 45, Players = 6;

    [Fact]
    public void GoodSteeringGrowsALargeCrowdAndCarelessSteeringCostsRuns()
    {
        var best = Play(Steering.Best, eras: 4);
        // Counts the runs needed in each era, since every report carries the era it was played in.
        Assert.All(best.GroupBy(run => run["era"]), era => Assert.InRange(era.Count(), 4, 20)); // cards and gear would save some
        Assert.All(best, run => Assert.InRange(run["seconds"], 18, 55));
        Assert.True(best[0]["warriors"] >= 10, "tutorial crowd");
        Assert.Equal(0, best[0]["coins"]); // the tutorial takes them away
        // Sorted and taken at half the count, which is the upper of the two middle values when the
        // count is even.
        Assert.True(best.Select(run => run["warriors"]).Order().ElementAt(best.Count / 2) >= 20, "median crowd");
        Assert.True(best.Max(run => run["warriors"]) >= 40, "largest crowd");

        // One lucky run can end an era, so several players count.
        int bestRuns = best.Count(run => run["era"] <= 2) + Enumerable.Range(2, Players - 1).Sum(seed => Play(Steering.Best, eras: 2, seed: seed).Count);
        // Uses seeds 1 to 6, the same as the good players: their seed 1 is the play above, cut to
        // two eras, and seeds 2 to 6 are added to it.
        int carelessRuns = Enumerable.Range(1, Players).Sum(seed => Play(Steering.Worst, eras: 2, seed: seed).Count);
        // Six players who all ran into the limit would make 6 * 45 = 270 runs. The upper bound of
        // 264 therefore demands that careless players get through the two eras too.
        Assert.InRange(carelessRuns, 1.25 * bestRuns, Players * (MaxRuns - 1));
        var unsteered = Play(Steering.None, eras: 2);
        Assert.InRange(unsteered.Count(run => run["era"] == 1), 1.5 * best.Count(run => run["era"] == 1), 32);
        Assert.True(unsteered.Where(run => run["era"] == 2).Average(run => run["lost"]) >= 1, "warriors lost on the road");
    }

    [Fact]
    public void APlayerWhoUsesEveryFeatureStillNeedsSeveralRunsAnEra()
    {
        var lines = new List<string>();
        using var game = TestGame.Start(level: 1, offerPopups: true);
        var play = game.Host.Run(new Playthrough().Play(MaxRuns + 15, lines.Add, new AutoPlayOptions()));
        // Ends once the second timeline and the tower have both been reported, in whichever order
        // they come.
        game.WaitUntil(() => play.IsDone || (lines.Exists(static line => line.Contains(" timeline=2")) && lines.Exists(static line => line.Contains("mode=tower"))), timeout: 5000);
        Assert.Null(play.Error);

        // Only these lines are reports made of pairs; the others would not parse into anything
        // useful.
        lines.RemoveAll(static line => !line.StartsWith("day=", StringComparison.Ordinal));
        var reports = lines.ConvertAll(Parse);
        // A report without a timeline yields 0 here and drops out, which leaves the runs on the
        // road.
        var runs = reports.FindAll(static run => run.GetValueOrDefault("timeline") == 1);
        Assert.InRange(runs.Count, 20, 40); // of six eras; luck with cards and gear spreads the single ones
        Assert.InRange(runs.Where(static run => run["era"] >= 5).Average(static run => run["by_skills"]), 0.3, 25);

        Assert.All(reports.Where(static line => line.ContainsKey("popups")), static line => Assert.True(line["minute"] >= 5 && line["popups"] <= 2));
        // Looks at the text and not at the parsed reports, because Parse turns words such as true
        // into NaN. Only the first line of each mode has to be a win.
        Assert.All(["mode=battle", "mode=dungeon", "mode=tower"], mode => Assert.Contains("won=true", lines.First(line => line.Contains(mode))));
        Assert.Contains(lines, static line => line.Contains("champion=Archer unlocked=true")); // in time for the second slot
    }

    /// <summary>Each line-up is played in the middle of the era in which it is typical; the third pet comes with the monthly card.</summary>
    [Theory]
    [InlineData(1, 2, 2, 6e5f)]
    [InlineData(2, 3, 2, 4e7f)]
    [InlineData(3, 3, 3, 3e8f)]
    public void PetsCountButLeaveMostOfTheDamageToTheCrowd(int pets, int timeline, int era, float coins)
    {
        var runs = new List<Dictionary<string, double>>();
        using var game = TestGame.Start(timeline: timeline, era: era, save: save =>
        {
            save.PlayerData.money = coins;
            (save.PlayerData.rangeLevel, save.PlayerData.range) = (21, save.PlayerData.range + 0.3f); // carried over from earlier eras
            save.HeroesData.UnlockHero();
            ChampionSaves.Own(save, ChampionType.Viking, level: 2, slot: 0);
            ChampionSaves.Own(save, ChampionType.Archer, level: 2, slot: 1);
            // Takes the first one, two or three of the list, so each case adds a pet to the
            // line-up before it.
            PetSaves.Equip(save.PetsData, [.. new[] { (PetType.Cat, 2), (PetType.Owl, 2), (PetType.Bat, 2) }.Take(pets)]);
        });
        HeroSaves.Wear("swift");
        // Gives 0, 12 and 24 cards for timelines 1, 2 and 3. It works on the running game and not
        // on the save, so it has to come after the start.
        CollectCards(12 * (timeline - 1)); // also stands in for talents and blessings
        // The third road doubles the crowd's shots.
        var play = game.Host.Run(AutoPlayer.Play(2, line => runs.Add(Parse(line)), new AutoPlayOptions { UsesMeta = false }));
        game.WaitUntil(() => play.IsDone, timeout: 500);
        // Reports without a share for pets are left out, so they do not pull the average down.
        Assert.InRange(runs.Where(static run => run.ContainsKey("by_pets")).Average(static run => run["by_pets"]), 4, 30);
    }

    /// <summary>For players who neglect their collections.</summary>
    [Theory]
    [InlineData(5, RarityQuality.Legendary, 5, 60)]
    [InlineData(7, RarityQuality.Legendary, 6, 100)]
    [InlineData(16, RarityQuality.Legendary, 8, 170)]
    public void AStandardEraOfALaterTimelineTakesAWhileButEnds(int timeline, RarityQuality gear, int level, int cards)
    {
        // One lucky run can end an era, so several players count.
        var counts = Enumerable.Range(1, Players).Select(CountRuns).ToList();
        Assert.True(counts.Average() >= 3, "mean runs");
        // A player who never finishes the era is stopped after 45 runs, which is above this bound
        // and so fails the test.
        Assert.True(counts.Max() <= 30, "most runs");

        int CountRuns(int seed)
        {
            var runs = new List<Dictionary<string, double>>();
            using var game = TestGame.Start(timeline: timeline, seed: seed, save: save =>
            {
                (save.PlayerData.rangeLevel, save.PlayerData.range) = (21, save.PlayerData.range + 0.3f);
                save.HeroesData.UnlockHero();
                ChampionSaves.Own(save, ChampionType.Viking, level, slot: 0);
                ChampionSaves.Own(save, ChampionType.Archer, level, slot: 1);
                PetSaves.Equip(save.PetsData, (PetType.Cat, level), (PetType.Owl, level));
            });
            HeroSaves.Wear("swift", gear);
            CollectCards(cards);
            var play = game.Host.Run(AutoPlayer.Play(MaxRuns, line => runs.Add(Parse(line)), new AutoPlayOptions { UsesMeta = false }));
            // Stops at the first report from a later era. That run is in the list by then, so the
            // count below takes only those of era 1.
            game.WaitUntil(() => play.IsDone || (runs.Count > 0 && runs[^1].GetValueOrDefault("era") > 1), timeout: 5000);
            return runs.Count(static run => run.GetValueOrDefault("era") == 1);
        }
    }

    public static TheoryData<ChampionType> ChampionsForWalls() =>
        [.. Enum.GetValues<ChampionType>().Where(static type => type is not (ChampionType.None or ChampionType.Jungle))]; // a vine grows for too long

    /// <summary>Slow skills and those for a single target once did nothing at all to a wall.</summary>
    [Theory]
    [MemberData(nameof(ChampionsForWalls))]
    public void EveryChampionsSkillCountsAgainstAWall(ChampionType champion)
    {
        var runs = new List<Dictionary<string, double>>();
        using var game = TestGame.Start(timeline: 3, era: 2, save: save =>
        {
            save.PlayerData.money = 2e9f;
            // The champion under test is the only one given to the save, so the share of skills is
            // not carried by another.
            ChampionSaves.Own(save, champion, level: 4, slot: 0);
        });
        HeroSaves.Wear("swift");
        CollectCards(18);
        var play = game.Host.Run(AutoPlayer.Play(4, line => runs.Add(Parse(line)), new AutoPlayOptions { UsesMeta = false }));
        game.WaitUntil(() => play.IsDone, timeout: 500);
        Assert.InRange(runs.Where(static run => run.ContainsKey("by_skills")).Average(static run => run["by_skills"]), 1, 50);
    }

    /// <summary>
    /// Nine runs are allowed and only those of era 1 are counted. All nine are left only if no
    /// report came from a later era.
    /// </summary>
    [Fact]
    public void TheFirstEraCannotBeWonWithoutUpgrades() => Assert.Equal(9, Play(Steering.Best, eras: 1, maxRuns: 9, buys: false).Count);

    [Fact]
    public void NineInTenLevelsHaveTheirOwnSequenceOfObjects()
    {
        using var game = TestGame.Start(level: 1);
        // Describes each level by the keys of its objects in their order, leaving out the enemies
        // at the end. Positions and values do not count, so two levels that differ only in those
        // are the same sequence.
        var sequences = GameContent.Current.Timelines.Eras
            .SelectMany(era => era.LevelSettings.sortedLevels.Select(era.GetLevelPath))
            .Select(path => string.Join(' ', LevelFiles.Read(path).SpawnDatas.Select(record => record.key).Where(key => key != nameof(LevelEndEnemy))))
            .ToList();
        Assert.InRange(sequences.Distinct().Count(), 0.9 * sequences.Count, sequences.Count);
    }

    /// <summary>The larger number is the better gift.</summary>
    [Fact]
    public void TwoGatesSideBySideCanBeToldApart()
    {
        using var game = TestGame.Start(level: 1);
        // A pair is two gates of one road at exactly the same Z. Gates with a random value are
        // left out, since their number is not known from the file.
        var pairs = ReadStandardRoads()
            .SelectMany(static road => road.SpawnDatas.OfType<GateSpawnData>().Where(static gate => !gate.IsRandomValue).GroupBy(static gate => gate.position.Z))
            .Where(static row => row.Count() == 2)
            .ToList();
        // Without this, an empty list would pass the check below.
        Assert.True(pairs.Count > 100);
        // The larger number must be at least half as large again: 6 beside 4 passes, 5 beside 4
        // does not.
        Assert.All(pairs, static row => Assert.True(row.Max(static gate => gate.DisplayValue) >= 1.5f * row.Min(static gate => gate.DisplayValue)));
    }

    [Fact]
    public void EachTimelineAsksForMoreThanTheOneBefore()
    {
        using var game = TestGame.Start(level: 1);
        var timelines = GameContent.Current.Timelines.GetActiveTimelineList();
        // Pairs each timeline with its successor and compares the strength of their first eras;
        // equal strength fails too.
        Assert.All(timelines.Zip(timelines.Skip(1)), static pair => Assert.True(pair.Second.Eras[0].Strength > pair.First.Eras[0].Strength));
    }

    /// <summary>
    /// Adds the cards and then upgrades all of them, in the running game. A count of 0 is used for
    /// a first timeline.
    /// </summary>
    private static void CollectCards(int count)
    {
        var cards = new CardsSimulationOptions { CardAmountToAdd = count };
        cards.AddCard();
        cards.AutoUpgradeAllCards();
    }

    /// <summary>Of all standard eras after the first.</summary>
    private static List<LevelSpawnData> ReadStandardRoads() => GameContent.Current.Timelines.Eras
        .Skip(1)
        .Where(static era => era.EraDifficulty.DifficultyType != EraDifficultyType.Hard)
        .SelectMany(static era => era.LevelSettings.sortedLevels.Select(level => LevelFiles.Read(era.GetLevelPath(level))))
        .ToList();

    /// <summary>Plays a new game without the meta features and returns the numbers of each run's report.</summary>
    private static List<Dictionary<string, double>> Play(Steering steering, int eras, int maxRuns = MaxRuns, bool buys = true, int seed = 1)
    {
        var runs = new List<Dictionary<string, double>>();
        using var game = TestGame.Start(level: 1, seed: seed);
        var options = new AutoPlayOptions { Steering = steering, UsesMeta = false, Buys = buys };
        var play = game.Host.Run(AutoPlayer.Play(maxRuns, line => runs.Add(Parse(line)), options));
        // The run that shows that the wanted eras are over is already in the list at this point;
        // the filter at the end removes it.
        game.WaitUntil(() => play.IsDone || (runs.Count > 0 && runs[^1].GetValueOrDefault("era") > eras), timeout: 5000);
        // An error in the play would otherwise show up only as a strangely low number of runs.
        Assert.Null(play.Error);
        return runs.FindAll(run => run.ContainsKey("warriors") && run["era"] <= eras);
    }

    /// <summary>
    /// Turns "day=3 mode=tower won=true" into 3 for day and NaN for the other two, so words keep
    /// their key but lose their value. The same key twice in a line throws. Numbers are read with a
    /// point whatever the culture of the machine.
    /// </summary>
    private static Dictionary<string, double> Parse(string line) => line.Split(' ')
        .Select(pair => pair.Split('='))
        .ToDictionary(pair => pair[0], pair => double.TryParse(pair[^1], CultureInfo.InvariantCulture, out double value) ? value : double.NaN);
}
