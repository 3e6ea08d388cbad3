/*
 * Lets the auto player play up to nine runs with a fixed seed and reads the balance of the first
 * era from the text line of each run.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests;

public sealed class BalanceTests
{
    /// <summary>Whoever buys upgrades leaves the first era in 4 to 8 runs; without them nobody does.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void TheFirstEraIsWonByBuyingUpgrades(int seed, bool buys)
    {
        var runs = new List<string>();
        using var host = new Host(new HostOptions { Seed = seed, Clock = new SteppedClock(DataRun.Start), Game = typeof(GameProgram).Assembly });
        GameProgram.Start(host);
        var play = host.Run(AutoPlayer.Play(9, runs.Add, buys));
        // Stops at the first run in era 2, or when the nine runs are over.
        host.RunUntil(() => play.IsDone || runs.Any(run => run.Contains("era=2")), atMost: 1000);

        int needed = runs.TakeWhile(run => run.Contains("era=1")).Count();
        // Without upgrades all nine runs must stay in era 1, hence exactly 9.
        Assert.InRange(needed, buys ? 4 : 9, buys ? 8 : 9);
        Assert.All(runs, run => Assert.InRange(double.Parse(Regex.Match(run, @"seconds=([\d.]+)").Groups[1].Value), 18, 40));
    }
}
