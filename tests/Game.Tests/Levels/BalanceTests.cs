using System.Globalization;
using Game.Levels;
using Game.Tools;

namespace Game.Tests.Levels;

public sealed class BalanceTests
{
    private const int MaxRuns = 45;

    [Fact]
    public void GoodSteeringGrowsALargeCrowdAndCarelessSteeringCostsRuns()
    {
        var best = Play(Steering.Best, eras: 4);
        Assert.All(best.GroupBy(run => run["era"]), era => Assert.InRange(era.Count(), 4, 8));
        Assert.All(best, run => Assert.InRange(run["seconds"], 18, 40));
        Assert.True(best[0]["warriors"] >= 10, "tutorial crowd");
        Assert.True(best.Select(run => run["warriors"]).Order().ElementAt(best.Count / 2) >= 25, "median crowd");
        Assert.True(best.Max(run => run["warriors"]) >= 40, "largest crowd");

        int bestRuns = best.Count(run => run["era"] <= 2);
        Assert.InRange(Play(Steering.Worst, eras: 2).Count, 1.25 * bestRuns, MaxRuns - 1);
        var unsteered = Play(Steering.None, eras: 2);
        Assert.InRange(unsteered.Count, 1.5 * bestRuns, MaxRuns - 1);
        Assert.True(unsteered.Where(run => run["era"] == 2).Average(run => run["lost"]) >= 1, "warriors lost on the road");
    }

    [Fact]
    public void TheFirstEraCannotBeWonWithoutUpgrades() => Assert.Equal(9, Play(Steering.Best, eras: 1, maxRuns: 9, buys: false).Count);

    [Fact]
    public void NineInTenLevelsHaveTheirOwnSequenceOfObjects()
    {
        using var game = TestGame.Start(level: 1);
        var sequences = GameContent.Current.Timelines.GetActiveTimelineList()
            .SelectMany(timeline => timeline.Eras)
            .SelectMany(era => era.LevelSettings.sortedLevels.Select(level => LevelFiles.GetFullLevelPath(era.GetEraFolderName(), level)))
            .Select(path => string.Join(' ', LevelFiles.Read(path).SpawnDatas.Select(record => record.key).Where(key => key != nameof(LevelEndEnemy))))
            .ToList();
        Assert.InRange(sequences.Distinct().Count(), 0.9 * sequences.Count, sequences.Count);
    }

    /// <summary>Plays a new game without the meta features and returns the numbers of each run's report.</summary>
    private static List<Dictionary<string, double>> Play(Steering steering, int eras, int maxRuns = MaxRuns, bool buys = true)
    {
        var runs = new List<Dictionary<string, double>>();
        using var game = TestGame.Start(level: 1, seed: 1);
        var options = new AutoPlayOptions { Steering = steering, UsesMeta = false, Buys = buys };
        var play = game.Host.Run(AutoPlayer.Play(maxRuns, line => runs.Add(Parse(line)), options));
        game.WaitUntil(() => play.IsDone || (runs.Count > 0 && runs[^1].GetValueOrDefault("era") > eras), timeout: 5000);
        Assert.Null(play.Error);
        return runs.FindAll(run => run.ContainsKey("warriors") && run["era"] <= eras);
    }

    private static Dictionary<string, double> Parse(string line) => line.Split(' ')
        .Select(pair => pair.Split('='))
        .ToDictionary(pair => pair[0], pair => double.TryParse(pair[^1], CultureInfo.InvariantCulture, out double value) ? value : double.NaN);
}
