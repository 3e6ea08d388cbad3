using Engine;

namespace Game.Tests;

/// <summary>What tells the attribution service that this player is worth something.</summary>
public sealed class AttributionTests
{
    private readonly MemoryStore _store = new();
    private readonly List<string> _tokens = [];

    [Theory]
    [InlineData(0.99f, "")]
    [InlineData(1, "one")]
    [InlineData(5, "five")]
    [InlineData(50, "ten")]
    public void AnAdvertisementIsWorthOneToken(float revenue, string tokens)
    {
        _store.Write(ServiceSettings.FileName, """{"Revenue_1":"one","Revenue_5":"five","Revenue_10":"ten"}""");
        using var run = Start();
        LtvManager.GetInstance().UpdateRevenue(revenue);
        Assert.Equal(tokens, string.Join(' ', _tokens));
    }

    /// <summary>Also rules that can't be understood are only wrong.</summary>
    [Theory]
    [InlineData("level >= 7 && ltv > 1 || totalRewardedCount > 1", true)]
    [InlineData("level >= 8 && ltv > 1 || totalRewardedCount > 4", false)]
    [InlineData("timespend > 1.9 && timespend <= 2.1 && totalInterstitialCount != 0", true)]
    [InlineData("level", false)]
    [InlineData("level > many", false)]
    [InlineData("", false)]
    public void ARuleOfThePublisherCountsOnceOverAllStarts(string condition, bool isTrue)
    {
        using (var first = Start())
        {
            first.Host.Run(120);
            Desktop.FocusChanged!(false);
        }

        for (int start = 0; start < 2; start++)
        {
            using var run = Start();
            var core = OmbreluxCore.Instance!;
            core.OpenResponse.internal_config = new() { dynamic_events_enabled = true };
            PavlorEventUtils.GetInstance().DynamicEvents = [new() { token = "worth", condition = condition }];
            core.LevelMonitor.Started(7, "7");
            core.LevelMonitor.VideoWatched();
            core.LevelMonitor.VideoWatched();
            core.LevelMonitor.InterstitialShown();
            LtvManager.GetInstance().UpdateRevenue(0.8f);
            LtvManager.GetInstance().UpdateRevenue(0.8f);
        }

        Assert.Equal(isTrue ? ["worth"] : [], _tokens);
    }

    private DataRun Start()
    {
        var run = new DataRun(_store);
        Ombrelux.Init();
        PavlorEventUtils.GetInstance().Attribution = _tokens.Add;
        return run;
    }
}
