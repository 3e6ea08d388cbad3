/*
 * Stands in for an ad network so that tests decide when each ad event happens. Init keeps the
 * callback; most load and show calls only record what was asked, and the test raises the outcome
 * through Report or ReportForUnit. Those two call back on a new thread but return only when it has
 * finished, so a test can check the effects right after.
 */
using Game.Integration;

namespace Game.Tests.Integration;

/// <summary>A fake ad network that raises its callbacks on other threads, as real ones do.</summary>
internal sealed class ThreadedAdNetwork : IAdNetwork
{
    /// <summary>
    /// Set by Init, which has to come first: an event reported earlier would throw on the worker
    /// thread.
    /// </summary>
    private Action<AdNetworkEvent, string>? _eventReceived;

    /// <summary>
    /// Affects only units whose name contains "rewarded"; the others depend on Empty alone.
    /// </summary>
    public bool IsRewardedVideoReady { get; set; } = true;

    /// <summary>Ad units with no fill.</summary>
    public HashSet<string> Empty { get; } = [];

    /// <summary>Ad units in the order they were asked to load.</summary>
    public List<string> Loads { get; } = [];

    public List<string> Parameters { get; } = [];

    /// <summary>The unit shown last.</summary>
    public string Shown { get; private set; } = "";

    public int Interstitials { get; private set; }

    public int Videos { get; private set; }

    /// <summary>
    /// Banners shown minus banners hidden, so it returns to 0 when the calls are balanced.
    /// </summary>
    public int Banners { get; private set; }

    public void Init(string key, Action<AdNetworkEvent, string> eventReceived, Action<ImpressionData> impressionRecorded)
    {
        _eventReceived = eventReceived;
        Report(AdNetworkEvent.Initialized);
    }

    public void SetExtraParameter(string unit, string name, string value) => Parameters.Add($"{unit} {name}={value}");

    public bool IsReady(string unit) => !Empty.Contains(unit) && (IsRewardedVideoReady || !unit.Contains("rewarded"));

    public void LoadBanner(string unit) => Report(AdNetworkEvent.BannerLoaded);

    public void ShowBanner(string unit) => Banners++;

    public void HideBanner(string unit) => Banners--;

    /// <summary>
    /// Only notes the request. No loaded or failed event follows until the test reports one.
    /// </summary>
    public void LoadInterstitial(string unit) => Loads.Add(unit);

    public void ShowInterstitial(string unit)
    {
        Interstitials++;
        Shown = unit;
        // Raised after the counter and Shown are set, so a listener sees the new values.
        ReportForUnit(unit, AdNetworkEvent.InterstitialShown);
    }

    public void LoadRewardedVideo(string unit) => Loads.Add(unit);

    /// <summary>
    /// Unlike an interstitial, raises no event: the test chooses whether the video is shown,
    /// rewarded or closed.
    /// </summary>
    public void ShowRewardedVideo(string unit)
    {
        Videos++;
        Shown = unit;
    }

    /// <summary>
    /// One event whose name starts with "Rewarded" sends the whole batch to the "rewarded" unit;
    /// anything else, Initialized included, goes to "interstitial".
    /// </summary>
    public void Report(params AdNetworkEvent[] events) =>
        ReportForUnit(Array.Exists(events, static what => what.ToString().StartsWith("Rewarded", StringComparison.Ordinal)) ? "rewarded" : "interstitial", events);

    /// <summary>
    /// Raises all events in order on one thread. Join blocks the caller, so a listener that waits
    /// for the calling thread would hang.
    /// </summary>
    public void ReportForUnit(string unit, params AdNetworkEvent[] events)
    {
        var thread = new Thread(() => Array.ForEach(events, what => _eventReceived!(what, unit)));
        thread.Start();
        thread.Join();
    }
}
