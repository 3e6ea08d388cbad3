/*
 * Checks which tokens reach the attribution service for ad revenue, for conditions on player
 * statistics, and how failed levels are counted. Start builds a game on the test's own store and
 * collects the tokens raised in it. Store and token list outlive a single game, so a test can run
 * several sessions in a row and see what is remembered.
 */
using Engine;
using Game.Integration;

namespace Game.Tests.Integration;

/// <summary>Revenue and rule-based events sent to the attribution service.</summary>
public sealed class AttributionTests
{
    private readonly MemoryStore _store = new();
    private readonly List<string> _tokens = [];

    [Theory]
    [InlineData(0.99f, "")]
    [InlineData(1, "one")]
    [InlineData(5, "five")]
    [InlineData(50, "ten")]
    public void AdRevenueSendsOnlyTheHighestTokenReached(float revenue, string tokens)
    {
        // Settings go into the store before Start, so the new game finds them there. Revenue of 50
        // passes all three thresholds, yet just the token for 10 is expected.
        _store.Write(ServiceSettings.FileName, """{"Revenue_1":"one","Revenue_5":"five","Revenue_10":"ten"}""");
        using var game = Start();
        LtvManager.GetInstance().UpdateRevenue(revenue);
        Assert.Equal(tokens, string.Join(' ', _tokens));
    }

    /// <summary>A condition that cannot be parsed evaluates to false.</summary>
    [Theory]
    [InlineData("level >= 7 && ltv > 1 || totalRewardedCount > 1", true)]
    [InlineData("level >= 8 && ltv > 1 || totalRewardedCount > 4", false)]
    [InlineData("timespend > 1.9 && timespend <= 2.1 && totalInterstitialCount != 0", true)]
    [InlineData("level", false)]
    [InlineData("level > many", false)]
    [InlineData("", false)]
    public void ADynamicEventFiresOnceAcrossSessions(string condition, bool isTrue)
    {
        using (var first = Start())
        {
            // These 120 seconds belong to an earlier session, yet the later ones expect timespend
            // between 1.9 and 2.1: it counts minutes and carries over.
            first.Wait(120);
            Desktop.ChangeFocus(false);
        }

        for (int start = 0; start < 2; start++)
        {
            // Each pass is a session of its own on the same store. Both meet a true condition, so
            // a second token would mean that the first firing was forgotten.
            using var game = Start();
            var core = OmbreluxCore.Instance!;
            core.OpenResponse.internal_config = new() { dynamic_events_enabled = true };
            PavlorEventUtils.GetInstance().DynamicEvents = [new() { token = "worth", condition = condition }];
            core.LevelMonitor.OnLevelStarted(7, "7");
            core.LevelMonitor.OnRewardedAdWatched();
            core.LevelMonitor.OnRewardedAdWatched();
            core.LevelMonitor.OnInterstitialShown();
            LtvManager.GetInstance().UpdateRevenue(0.8f);
            LtvManager.GetInstance().UpdateRevenue(0.8f);
        }

        Assert.Equal(isTrue ? ["worth"] : [], _tokens);
    }

    [Fact]
    public void TheFailuresOfTheLastTenLevelsAreCounted()
    {
        using var game = Start();
        var monitor = OmbreluxCore.Instance!.LevelMonitor;
        // Twelve failures and one success make 13 results. The last ten are nine failures and the
        // success, hence 9.
        for (int i = 0; i < 12; i++)
        {
            monitor.OnLevelFailed(7, "7");
        }

        monitor.OnLevelCompleted(7, "7");
        Assert.Equal(9, Preferences.Get("ombrelux_last_levels_fail_count", 0));
    }

    private TestGame Start()
    {
        var game = TestGame.WithoutBoot(_store);
        Ombrelux.Init();
        // Subscribed anew for every game, while the list belongs to the test and keeps the tokens
        // of earlier sessions.
        PavlorEventUtils.GetInstance().Attribution += _tokens.Add;
        return game;
    }
}
