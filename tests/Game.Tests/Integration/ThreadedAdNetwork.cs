namespace Game.Tests;

/// <summary>A network that reports from threads of its own, as real ones do.</summary>
internal sealed class ThreadedAdNetwork : IAdNetwork
{
    public Action<AdNetworkEvent, string>? Reported { get; set; }

    public Action<ImpressionData>? Seen { get; set; }

    public bool IsRewardedVideoReady { get; set; } = true;

    /// <summary>Units that have nothing to show.</summary>
    public HashSet<string> Empty { get; } = [];

    /// <summary>Every unit that was asked to load, in this order.</summary>
    public List<string> Loads { get; } = [];

    public List<string> Parameters { get; } = [];

    /// <summary>The unit shown last.</summary>
    public string Shown { get; private set; } = "";

    public int Interstitials { get; private set; }

    public int Videos { get; private set; }

    public int Banners { get; private set; }

    public void Init(string key) => Report(AdNetworkEvent.Initialized);

    public void SetExtraParameter(string unit, string name, string value) => Parameters.Add($"{unit} {name}={value}");

    public bool IsReady(string unit) => !Empty.Contains(unit) && (IsRewardedVideoReady || !unit.Contains("rewarded"));

    public void LoadBanner(string unit) => Report(AdNetworkEvent.BannerLoaded);

    public void ShowBanner(string unit) => Banners++;

    public void HideBanner(string unit) => Banners--;

    public void LoadInterstitial(string unit) => Loads.Add(unit);

    public void ShowInterstitial(string unit)
    {
        (Interstitials, Shown) = (Interstitials + 1, unit);
        ReportOf(unit, AdNetworkEvent.InterstitialShown);
    }

    public void LoadRewardedVideo(string unit) => Loads.Add(unit);

    public void ShowRewardedVideo(string unit) => (Videos, Shown) = (Videos + 1, unit);

    public void Report(params AdNetworkEvent[] events) =>
        ReportOf(Array.Exists(events, static what => what.ToString().StartsWith("Rewarded", StringComparison.Ordinal)) ? "rewarded" : "interstitial", events);

    public void ReportOf(string unit, params AdNetworkEvent[] events)
    {
        var thread = new Thread(() => Array.ForEach(events, what => Reported!(what, unit)));
        thread.Start();
        thread.Join();
    }
}
