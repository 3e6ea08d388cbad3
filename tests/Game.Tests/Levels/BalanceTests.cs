using System.Text.RegularExpressions;
using Game.Tools;

namespace Game.Tests.Levels;

public sealed class BalanceTests
{
    /// <summary>A player who buys upgrades finishes the first era in 4 to 8 runs; one who doesn't is still there after 9.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void TheFirstEraIsWonByBuyingUpgrades(int seed, bool buys)
    {
        var runs = new List<string>();
        using var game = TestGame.Start(level: 1, seed: seed);
        var play = game.Host.Run(AutoPlayer.Play(9, runs.Add, new AutoPlayOptions { Buys = buys }));
        game.WaitUntil(() => play.IsDone || runs.Any(run => run.Contains("era=2")), timeout: 1000);

        int needed = runs.TakeWhile(run => run.Contains("era=1")).Count();
        Assert.InRange(needed, buys ? 4 : 9, buys ? 8 : 9);
        Assert.All(runs, run => Assert.InRange(double.Parse(Regex.Match(run, @"seconds=([\d.]+)").Groups[1].Value), 18, 40));
    }
}
