/*
 * Runs the ad network for the game: banners, interstitials and rewarded videos. Init must come
 * first; it builds the ad unit sets and starts the network, and the Initialized event later sets
 * _isReady and starts loading. Network callbacks are posted to the host and end in OnNetworkEvent,
 * which updates state, then calls subscribers, then ends a closed or failed video. A video runs
 * from ShowRewardedVideo to EndVideo, which reports one result; _isVideoShown blocks a second one
 * in between.
 */
using System.Globalization;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>
/// Facade over the ad network. Network callbacks may arrive on any thread;
/// they are forwarded to the main thread between frames.
/// </summary>
public sealed partial class PavlorAdvertisementManager : Singleton<PavlorAdvertisementManager>
{
    private const float MinRetryPeriod = 1;

    /// <summary>
    /// Returned by reference when the remote list has no usable entry, so it must not be modified.
    /// </summary>
    private static readonly List<float> _defaultRetryPeriods = [5, 10, 20, 40, 60];
    private static readonly HostEvent<Action> _crashReportInitialized = new();

    /// <summary>
    /// _isReady stays set after the Initialized event. _isRewardReceived belongs to the current
    /// video and is cleared when the next one starts.
    /// </summary>
    private bool _isReady, _isRewardReceived, _isVideoShown;
    private string _bannerUnit = "";
    /// <summary>
    /// Null until Init has run; the event handlers dereference them without a check.
    /// </summary>
    private AdUnits? _interstitials, _rewardedVideos;
    private int _interstitialCycle = 1;

    /// <summary>Raised when the crash reporting service is ready.</summary>
    public static event Action OnCrashReportInitialized { add => _crashReportInitialized.Add(value); remove => _crashReportInitialized.Remove(value); }

    /// <summary>Replaced only before <see cref="Init"/>.</summary>
    public required IAdNetwork Network { get; set; }

    /// <summary>Called once for each rewarded video that ends.</summary>
    public event Action<PavlorRewardedAdResult>? RewardedAdResultCallback;

    private static LevelMonitor? Monitor => OmbreluxCore.Instance?.LevelMonitor;

    public void Init()
    {
        var settings = ServiceSettings.Current.Advertisements;
        var retryPeriods = ReadRetryPeriods();
        _bannerUnit = RemoteConfig.Get("banner_ad_unit_id", settings.BannerUnit);
        string interstitial = RemoteConfig.Get("interstitial_ad_unit_id", settings.InterstitialUnit);
        string rewarded = RemoteConfig.Get("rewarded_ad_unit_id", settings.RewardedUnit);
        // Both sets must exist before Network.Init, because the Initialized event uses them. The
        // load delegates are bound to the current Network object, so replacing Network later would
        // not reach them.
        _interstitials = new(Network, interstitial, settings.InterstitialTiers, Network.LoadInterstitial, retryPeriods);
        _rewardedVideos = new(Network, rewarded, settings.RewardedTiers, Network.LoadRewardedVideo, retryPeriods);

        // Captured once so that callbacks from any thread post to the host that ran Init.
        var host = Host.Current;
        // An impression without a revenue counts as 0.
        Network.Init(
            settings.NetworkKey,
            (adEvent, unit) => host.Post(() => OnNetworkEvent(adEvent, unit)),
            impression => host.Post(() => LtvManager.GetInstance().UpdateRevenue((float)(impression.revenue ?? 0))));
        host.Post(static () =>
        {
            _crashReportInitialized.Listeners?.Invoke();
            MediationVersionReporter.ReportVersionsToCrashReports();
        });
    }

    public void LoadBanner()
    {
        if (IsMediationReady())
        {
            Network.LoadBanner(_bannerUnit);
        }
    }

    public void ShowBanner() => Network.ShowBanner(_bannerUnit);

    public void HideBanner() => Network.HideBanner(_bannerUnit);

    /// <summary>
    /// Sends an analytics event on each call, ready or not, so it is not suited to polling. Before
    /// Init it returns false and logs an empty ad unit.
    /// </summary>
    public bool IsInterstitialReady()
    {
        string? loaded = _interstitials?.BestLoadedUnit;
        bool isReady = loaded != null && Network.IsReady(loaded);
        Ombrelux.Event("OnInterstitialUserShowCall", Monitor?.Level ?? 0, Params.New()
            .Set("ad_unit", _interstitials?.BestUnit ?? "").Set("is_ready", isReady ? "True" : "False").Set("cycle", _interstitialCycle));
        return isReady;
    }

    /// <summary>Check <see cref="IsInterstitialReady"/> first.</summary>
    public void ShowInterstitial(InterstitialAdSource source)
    {
        VaskLogger.Log($"Show interstitial: {source}", LogCategoryType.Ads);
        string unit = _interstitials!.BestUnit;
        _interstitials.LogSelectedTier("showInterstitial", unit);
        Network.ShowInterstitial(unit);
    }

    /// <summary>
    /// The readiness check comes first because _rewardedVideos is null before Init.
    /// </summary>
    public bool IsRewardedVideoAvailable() => IsMediationReady() && !_isVideoShown && Network.IsReady(_rewardedVideos!.BestUnit);

    /// <returns>True if the video started; the result callback is only invoked in that case.</returns>
    public bool ShowRewardedVideo(RewardedAdCategory category, RewardedAdSource source, string item)
    {
        if (!IsMediationReady() || _isVideoShown)
        {
            return false;
        }

        string unit = _rewardedVideos!.FindReadyUnit();
        // Asked before any flag changes, so a refusal leaves the state as it was.
        if (!Network.IsReady(unit))
        {
            return false;
        }

        VaskLogger.Log($"Show rewarded video: {category}, {source}, {item}", LogCategoryType.Ads);
        _rewardedVideos.LogSelectedTier("showRewardedVideo", unit);
        // Set before the network call: EndVideo ignores an end event while _isVideoShown is false,
        // and a reward left from the last video would turn a skip into Finished.
        _isRewardReceived = false;
        _isVideoShown = true;
        Network.ShowRewardedVideo(unit);
        return true;
    }

    /// <summary>Parses a remote list of seconds, such as "[5, 10, 30]".</summary>
    private static List<float> ReadRetryPeriods()
    {
        var periods = new List<float>();
        // "[5, 0.5, x, 30]" splits into four parts and gives 5 and 30: 0.5 is below MinRetryPeriod
        // and x is not a number. An empty setting has no parts.
        foreach (string part in RemoteConfig.Get("retry_periods", "").Split(['[', ']', ',', ' '], StringSplitOptions.RemoveEmptyEntries))
        {
            if (float.TryParse(part, CultureInfo.InvariantCulture, out float seconds) && seconds >= MinRetryPeriod)
            {
                periods.Add(seconds);
            }
        }

        return periods.Count > 0 ? periods : _defaultRetryPeriods;
    }

    private bool IsMediationReady()
    {
        if (!_isReady)
        {
            Log.Write("PavlorAdvertisementManager is not initialized properly! Please make sure that you registered OnSdkInitializedEvent event");
        }

        return _isReady;
    }

    private void OnNetworkEvent(AdNetworkEvent adEvent, string unit)
    {
        UpdateAdState(adEvent, unit);
        // A null entry, left by the last unsubscribe, matches neither case.
        switch (_listeners.Value.GetValueOrDefault(adEvent))
        {
            case Action plain:
                plain();
                break;
            case Action<string> detailed:
                detailed(unit);
                break;
        }

        // Reward then close gives Finished; close alone gives Skipped. Subscribers of the event
        // itself have already run.
        if (adEvent == AdNetworkEvent.RewardedVideoClosed)
        {
            EndVideo(unit, _isRewardReceived ? PavlorRewardedAdResult.Finished : PavlorRewardedAdResult.Skipped);
        }
        else if (adEvent == AdNetworkEvent.RewardedVideoFailedToPlay)
        {
            EndVideo(unit, PavlorRewardedAdResult.Failed);
        }
    }

    private void UpdateAdState(AdNetworkEvent adEvent, string unit)
    {
        switch (adEvent)
        {
            case AdNetworkEvent.Initialized:
                _isReady = true;
                _interstitials!.Load();
                _rewardedVideos!.Load();
                break;
            case AdNetworkEvent.InterstitialLoaded:
                _interstitials!.SetLoaded(unit);
                break;
            case AdNetworkEvent.InterstitialFailed:
                _interstitials!.SetFailed(unit);
                break;
            case AdNetworkEvent.InterstitialShown:
                _interstitialCycle++;
                Monitor?.OnInterstitialShown();
                // Reload is called as soon as the ad is shown and does not wait for its dismissal.
                _interstitials!.Reload(unit);
                break;
            case AdNetworkEvent.InterstitialShowFailed or AdNetworkEvent.InterstitialExpired:
                _interstitials!.Reload(unit);
                break;
            case AdNetworkEvent.RewardedVideoLoaded:
                _rewardedVideos!.SetLoaded(unit);
                break;
            case AdNetworkEvent.RewardedVideoFailed:
                _rewardedVideos!.SetFailed(unit);
                break;
            case AdNetworkEvent.RewardedVideoReceivedReward:
                _isRewardReceived = true;
                break;
        }
    }

    /// <summary>Ignores duplicates: a network may report the end of a video twice.</summary>
    private void EndVideo(string unit, PavlorRewardedAdResult result)
    {
        if (_isVideoShown)
        {
            // Cleared before the callback so that a handler can start the next video at once, and
            // so that a second end event does nothing.
            _isVideoShown = false;
            _rewardedVideos!.Reload(unit);
            if (result == PavlorRewardedAdResult.Finished)
            {
                Monitor?.OnRewardedAdWatched();
            }

            RewardedAdResultCallback?.Invoke(result);
        }
    }
}
