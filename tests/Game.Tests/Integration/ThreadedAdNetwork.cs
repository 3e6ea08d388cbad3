namespace Game.Tests;

/// <summary>A network that reports from threads of its own, as real ones do.</summary>
internal sealed class ThreadedAdNetwork : IAdNetwork
{
    public Action<AdNetworkEvent, string>? Reported { get; set; }

    public Action<double>? Paid { get; set; }

    public bool IsInterstitialReady { get; set; } = true;

    public bool IsRewardedVideoReady { get; set; } = true;

    public int Interstitials { get; private set; }

    public int Videos { get; private set; }

    public int Banners { get; private set; }

    public void Init() => Report(AdNetworkEvent.Initialized);

    public void LoadBanner() => Report(AdNetworkEvent.BannerLoaded);

    public void ShowBanner() => Banners++;

    public void HideBanner() => Banners--;

    public void ShowInterstitial()
    {
        Interstitials++;
        Report(AdNetworkEvent.InterstitialShown);
    }

    public void ShowRewardedVideo() => Videos++;

    public void Report(params AdNetworkEvent[] events)
    {
        var thread = new Thread(() => Array.ForEach(events, what => Reported!(what, "unit")));
        thread.Start();
        thread.Join();
    }
}
