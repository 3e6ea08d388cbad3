/*
 * Passes the game's requests to an advertisement network and turns the network's reports into
 * static callbacks. Init hooks up the reports, which are posted to the host and then run through
 * Hear, HearOfInterstitial and HearOfRewardedVideo until one of them knows the event. On the way
 * they update four flags that decide whether something can be shown. A rewarded video opens with
 * ShowRewardedVideo and ends in EndVideo, which gives one result to RewardedAdResultCallback.
 * Until the network has reported Initialized, banners aren't loaded and rewarded videos are
 * refused.
 */
using Engine;

namespace Game;

/// <summary>
/// Stands between the game and the network that shows the advertisements. Whatever thread the network reports on,
/// the game hears of it between two frames.
/// </summary>
public sealed class PavlorAdvertisementManager : Singleton<PavlorAdvertisementManager>
{
    /// <summary>
    /// The reports change these flags; ShowRewardedVideo also resets the last two at the start of a
    /// video. _isVideoShown spans the time from the request to the end, not only the time on
    /// screen.
    /// </summary>
    private bool _isReady, _isInterstitialLoaded, _isRewardReceived, _isVideoShown;

    public static Action? OnPavlorAdsSdkInitializedEvent { get; set; }

    /// <summary>A banner was loaded.</summary>
    public static Action? OnPavlorAdsAdLoadedEvent { get; set; }

    public static Action<string>? OnPavlorAdsAdFailedEvent { get; set; }

    public static Action? OnPavlorAdsAdClickedEvent { get; set; }

    public static Action<string>? OnPavlorAdsAdExpandedEvent { get; set; }

    public static Action<string>? OnPavlorAdsAdCollapsedEvent { get; set; }

    public static Action<string>? OnPavlorAdsInterstitialLoadedEvent { get; set; }

    public static Action<string>? OnPavlorAdsInterstitialFailedEvent { get; set; }

    /// <summary>
    /// Raised when a film is closed; it leaves the loaded flag alone, because that was already
    /// cleared when the film was shown.
    /// </summary>
    public static Action? OnPavlorAdsInterstitialDismissedEvent { get; set; }

    public static Action<string>? OnPavlorAdsInterstitialExpiredEvent { get; set; }

    public static Action? OnPavlorAdsInterstitialShownEvent { get; set; }

    public static Action? OnPavlorAdsInterstitialAdShowFailedEvent { get; set; }

    public static Action? OnPavlorAdsInterstitialClickedEvent { get; set; }

    public static Action<string>? OnPavlorAdsRewardedVideoLoadedEvent { get; set; }

    public static Action<string>? OnPavlorAdsRewardedVideoFailedEvent { get; set; }

    public static Action? OnPavlorAdsRewardedVideoShownEvent { get; set; }

    public static Action? OnPavlorAdsRewardedVideoClickedEvent { get; set; }

    /// <summary>
    /// Raised before the Failed result goes to RewardedAdResultCallback.
    /// </summary>
    public static Action? OnPavlorAdsRewardedVideoFailedToPlayEvent { get; set; }

    /// <summary>
    /// Comes while the video is still open. RewardedService only notes the time here and pays
    /// later, on the result.
    /// </summary>
    public static Action<string>? OnPavlorAdsRewardedVideoReceivedRewardEvent { get; set; }

    /// <summary>
    /// Raised before the result is given and while the video still counts as shown, so a listener
    /// that asks for another video here is refused. RewardedAdResultCallback is the place to ask
    /// for one.
    /// </summary>
    public static Action? OnPavlorAdsRewardedVideoClosedEvent { get; set; }

    public static Action<string>? OnPavlorAdsRewardedVideoLeavingApplicationEvent { get; set; }

    /// <summary>The second analytics service can be used.</summary>
    public static Action? OnCrashReportInitialized { get; set; }

    /// <summary>To be set before <see cref="Init"/>. The game's own advertisements, unless there are others.</summary>
    public IAdNetwork Network { get; set; } = new HouseAdNetwork();

    /// <summary>Called once for each rewarded video that ends.</summary>
    public Action<PavlorRewardedAdResult>? RewardedAdResultCallback { get; set; }

    /// <summary>
    /// The handlers are attached before the network starts, because it may report Initialized from
    /// within its own start, as HouseAdNetwork does. Attached later, they would miss that report
    /// and _isReady would stay false.
    /// </summary>
    public void Init()
    {
        var host = Host.Current;
        Network.Reported = (what, detail) => host.Post(() => Hear(what, detail));
        Network.Paid = revenue => host.Post(() => LtvManager.GetInstance().UpdateRevenue((float)revenue));
        Network.Init();
        // Posted without waiting for the network's Initialized report.
        host.Post(static () => OnCrashReportInitialized?.Invoke());
    }

    /// <summary>
    /// Does nothing but write a log line while the network isn't initialized; the request isn't
    /// kept for later.
    /// </summary>
    public void LoadBanner()
    {
        if (IsMediationReady())
        {
            Network.LoadBanner();
        }
    }

    public void ShowBanner() => Network.ShowBanner();

    public void HideBanner() => Network.HideBanner();

    /// <summary>
    /// Needs both the loaded report and the network's own word at this moment. The flag is tested
    /// first, so without a loaded report the network isn't asked.
    /// </summary>
    public bool IsInterstitialReady() => _isInterstitialLoaded && Network.IsInterstitialReady;

    /// <summary>The caller has asked whether one is ready.</summary>
    public void ShowInterstitial(InterstitialAdSource source)
    {
        VaskLogger.Log($"Show interstitial: {source}", LogCategoryType.Ads);
        Network.ShowInterstitial();
    }

    /// <summary>
    /// False from the moment a video is requested until EndVideo, so two can't overlap. Asking
    /// before initialization also writes a log line, which matters to callers that poll.
    /// </summary>
    public bool IsRewardedVideoAvailable() => IsMediationReady() && !_isVideoShown && Network.IsRewardedVideoReady;

    /// <returns>Whether a video has begun. Only then its result follows.</returns>
    public bool ShowRewardedVideo(RewardedAdCategory category, RewardedAdSource source, string item)
    {
        if (!IsRewardedVideoAvailable())
        {
            return false;
        }

        VaskLogger.Log($"Show rewarded video: {category}, {source}, {item}", LogCategoryType.Ads);
        (_isRewardReceived, _isVideoShown) = (false, true);
        // The flags are set before this call, since EndVideo ignores an end that arrives while
        // _isVideoShown is false. Clearing _isRewardReceived keeps the reward of an earlier video
        // from paying for this one.
        Network.ShowRewardedVideo();
        return true;
    }

    /// <summary>
    /// Answers and also logs when the answer is no.
    /// </summary>
    private bool IsMediationReady()
    {
        if (!_isReady)
        {
            Log.Write("PavlorAdvertisementManager is not initialized properly! Please make sure that you registered OnSdkInitializedEvent event");
        }

        return _isReady;
    }

    /// <summary>
    /// First of three switches in a row. An event without a case here goes on to the interstitial
    /// switch and from there to the rewarded one, which ignores what it doesn't know. A new event
    /// therefore needs a case in one of them to have an effect.
    /// </summary>
    private void Hear(AdNetworkEvent what, string detail)
    {
        switch (what)
        {
            case AdNetworkEvent.Initialized:
                // Set before the callback, so that a listener can load a banner at once.
                _isReady = true;
                OnPavlorAdsSdkInitializedEvent?.Invoke();
                break;
            case AdNetworkEvent.BannerLoaded:
                OnPavlorAdsAdLoadedEvent?.Invoke();
                break;
            case AdNetworkEvent.BannerFailed:
                OnPavlorAdsAdFailedEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.BannerClicked:
                OnPavlorAdsAdClickedEvent?.Invoke();
                break;
            case AdNetworkEvent.BannerExpanded:
                OnPavlorAdsAdExpandedEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.BannerCollapsed:
                OnPavlorAdsAdCollapsedEvent?.Invoke(detail);
                break;
            default:
                HearOfInterstitial(what, detail);
                break;
        }
    }

    private void HearOfInterstitial(AdNetworkEvent what, string detail)
    {
        switch (what)
        {
            case AdNetworkEvent.InterstitialLoaded:
                // Set before the callback, so that a listener that asks IsInterstitialReady finds
                // the flag already up.
                _isInterstitialLoaded = true;
                OnPavlorAdsInterstitialLoadedEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.InterstitialFailed:
                OnPavlorAdsInterstitialFailedEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.InterstitialShown:
                // One load serves one showing: IsInterstitialReady stays false until the next
                // InterstitialLoaded.
                _isInterstitialLoaded = false;
                OmbreluxCore.Instance?.LevelMonitor.InterstitialShown();
                OnPavlorAdsInterstitialShownEvent?.Invoke();
                break;
            case AdNetworkEvent.InterstitialShowFailed:
                OnPavlorAdsInterstitialAdShowFailedEvent?.Invoke();
                break;
            case AdNetworkEvent.InterstitialClicked:
                OnPavlorAdsInterstitialClickedEvent?.Invoke();
                break;
            case AdNetworkEvent.InterstitialDismissed:
                OnPavlorAdsInterstitialDismissedEvent?.Invoke();
                break;
            case AdNetworkEvent.InterstitialExpired:
                // An expired film can't be offered any more, so a new loaded report is needed here
                // too.
                _isInterstitialLoaded = false;
                OnPavlorAdsInterstitialExpiredEvent?.Invoke(detail);
                break;
            default:
                HearOfRewardedVideo(what, detail);
                break;
        }
    }

    /// <summary>
    /// Last of the three switches. Only Closed and FailedToPlay end the video; the other events
    /// leave it open.
    /// </summary>
    private void HearOfRewardedVideo(AdNetworkEvent what, string detail)
    {
        switch (what)
        {
            case AdNetworkEvent.RewardedVideoLoaded:
                OnPavlorAdsRewardedVideoLoadedEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.RewardedVideoFailed:
                OnPavlorAdsRewardedVideoFailedEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.RewardedVideoShown:
                OnPavlorAdsRewardedVideoShownEvent?.Invoke();
                break;
            case AdNetworkEvent.RewardedVideoClicked:
                OnPavlorAdsRewardedVideoClickedEvent?.Invoke();
                break;
            case AdNetworkEvent.RewardedVideoLeavingApplication:
                OnPavlorAdsRewardedVideoLeavingApplicationEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.RewardedVideoReceivedReward:
                // Only remembered here. The result is decided when the video closes, so the player
                // is paid after the advertisement is gone.
                _isRewardReceived = true;
                OnPavlorAdsRewardedVideoReceivedRewardEvent?.Invoke(detail);
                break;
            case AdNetworkEvent.RewardedVideoClosed:
                OnPavlorAdsRewardedVideoClosedEvent?.Invoke();
                // Shown, ReceivedReward, Closed gives Finished; Shown, Closed gives Skipped.
                EndVideo(_isRewardReceived ? PavlorRewardedAdResult.Finished : PavlorRewardedAdResult.Skipped);
                break;
            case AdNetworkEvent.RewardedVideoFailedToPlay:
                OnPavlorAdsRewardedVideoFailedToPlayEvent?.Invoke();
                // Failed whatever _isRewardReceived says.
                EndVideo(PavlorRewardedAdResult.Failed);
                break;
        }
    }

    /// <summary>A network may report one end twice; it counts once.</summary>
    private void EndVideo(PavlorRewardedAdResult result)
    {
        // If Closed is followed by FailedToPlay, the first clears the flag and the second stops
        // here, unless a new video was begun in between.
        if (_isVideoShown)
        {
            // Cleared before the callback, so that its listener can start the next video.
            _isVideoShown = false;
            if (result == PavlorRewardedAdResult.Finished)
            {
                OmbreluxCore.Instance?.LevelMonitor.VideoWatched();
            }

            RewardedAdResultCallback?.Invoke(result);
        }
    }
}
