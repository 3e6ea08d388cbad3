/*
 * Keeps the subscribers of ad network events in one table, keyed by AdNetworkEvent, instead of a
 * field for each event. The accessors call Listen and StopListening, which combine or remove
 * delegates in _listeners. OnNetworkEvent looks the event up there after UpdateAdState has changed
 * the manager's own state, so subscribers see the new state. For the end of a rewarded video they
 * still run before RewardedAdResultCallback.
 */
using Engine;

namespace Game.Integration;

/// <summary>One static event for each <see cref="AdNetworkEvent"/>. Those with an argument pass the ad unit.</summary>
public sealed partial class PavlorAdvertisementManager
{
    /// <summary>
    /// An entry's delegate type decides the call: OnNetworkEvent invokes an Action without
    /// arguments and an Action&lt;string&gt; with the ad unit. A missing or null entry means nobody
    /// listens.
    /// </summary>
    private static readonly PerHost<Dictionary<AdNetworkEvent, Delegate?>> _listeners = new(static () => []);

    /// <summary>
    /// _isReady is already true here and both ad unit sets have been told to load, so a subscriber
    /// may call LoadBanner at once.
    /// </summary>
    public static event Action OnPavlorAdsSdkInitializedEvent
    {
        add => Listen(AdNetworkEvent.Initialized, value);
        remove => StopListening(AdNetworkEvent.Initialized, value);
    }

    /// <summary>Raised when a banner has loaded.</summary>
    public static event Action OnPavlorAdsAdLoadedEvent
    {
        add => Listen(AdNetworkEvent.BannerLoaded, value);
        remove => StopListening(AdNetworkEvent.BannerLoaded, value);
    }

    /// <summary>
    /// UpdateAdState has no case for banner events, so a failure changes nothing in the manager and
    /// starts no new load.
    /// </summary>
    public static event Action<string> OnPavlorAdsAdFailedEvent
    {
        add => Listen(AdNetworkEvent.BannerFailed, value);
        remove => StopListening(AdNetworkEvent.BannerFailed, value);
    }

    public static event Action OnPavlorAdsAdClickedEvent
    {
        add => Listen(AdNetworkEvent.BannerClicked, value);
        remove => StopListening(AdNetworkEvent.BannerClicked, value);
    }

    public static event Action<string> OnPavlorAdsAdExpandedEvent
    {
        add => Listen(AdNetworkEvent.BannerExpanded, value);
        remove => StopListening(AdNetworkEvent.BannerExpanded, value);
    }

    public static event Action<string> OnPavlorAdsAdCollapsedEvent
    {
        add => Listen(AdNetworkEvent.BannerCollapsed, value);
        remove => StopListening(AdNetworkEvent.BannerCollapsed, value);
    }

    public static event Action<string> OnPavlorAdsInterstitialLoadedEvent
    {
        add => Listen(AdNetworkEvent.InterstitialLoaded, value);
        remove => StopListening(AdNetworkEvent.InterstitialLoaded, value);
    }

    /// <summary>
    /// Runs after SetFailed has been called for the unit.
    /// </summary>
    public static event Action<string> OnPavlorAdsInterstitialFailedEvent
    {
        add => Listen(AdNetworkEvent.InterstitialFailed, value);
        remove => StopListening(AdNetworkEvent.InterstitialFailed, value);
    }

    /// <summary>
    /// The unit's Reload was already called on InterstitialShown, so dismissal itself changes no
    /// state.
    /// </summary>
    public static event Action OnPavlorAdsInterstitialDismissedEvent
    {
        add => Listen(AdNetworkEvent.InterstitialDismissed, value);
        remove => StopListening(AdNetworkEvent.InterstitialDismissed, value);
    }

    public static event Action<string> OnPavlorAdsInterstitialExpiredEvent
    {
        add => Listen(AdNetworkEvent.InterstitialExpired, value);
        remove => StopListening(AdNetworkEvent.InterstitialExpired, value);
    }

    /// <summary>
    /// The cycle counter has already moved on, so IsInterstitialReady called from a subscriber logs
    /// the next cycle.
    /// </summary>
    public static event Action OnPavlorAdsInterstitialShownEvent
    {
        add => Listen(AdNetworkEvent.InterstitialShown, value);
        remove => StopListening(AdNetworkEvent.InterstitialShown, value);
    }

    public static event Action OnPavlorAdsInterstitialAdShowFailedEvent
    {
        add => Listen(AdNetworkEvent.InterstitialShowFailed, value);
        remove => StopListening(AdNetworkEvent.InterstitialShowFailed, value);
    }

    public static event Action OnPavlorAdsInterstitialClickedEvent
    {
        add => Listen(AdNetworkEvent.InterstitialClicked, value);
        remove => StopListening(AdNetworkEvent.InterstitialClicked, value);
    }

    public static event Action<string> OnPavlorAdsRewardedVideoLoadedEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoLoaded, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoLoaded, value);
    }

    public static event Action<string> OnPavlorAdsRewardedVideoFailedEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoFailed, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoFailed, value);
    }

    public static event Action OnPavlorAdsRewardedVideoShownEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoShown, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoShown, value);
    }

    public static event Action OnPavlorAdsRewardedVideoClickedEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoClicked, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoClicked, value);
    }

    /// <summary>
    /// Subscribers run before EndVideo, so while they run the video still counts as shown and
    /// ShowRewardedVideo returns false.
    /// </summary>
    public static event Action OnPavlorAdsRewardedVideoFailedToPlayEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoFailedToPlay, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoFailedToPlay, value);
    }

    /// <summary>
    /// The reward is only noted at this point; the Finished result follows when the video closes.
    /// </summary>
    public static event Action<string> OnPavlorAdsRewardedVideoReceivedRewardEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoReceivedReward, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoReceivedReward, value);
    }

    public static event Action OnPavlorAdsRewardedVideoClosedEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoClosed, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoClosed, value);
    }

    public static event Action<string> OnPavlorAdsRewardedVideoLeavingApplicationEvent
    {
        add => Listen(AdNetworkEvent.RewardedVideoLeavingApplication, value);
        remove => StopListening(AdNetworkEvent.RewardedVideoLeavingApplication, value);
    }

    /// <summary>
    /// Combine accepts null, so the first subscriber needs no special case. It throws on mixed
    /// delegate types, so two events with different signatures must not share a key.
    /// </summary>
    private static void Listen(AdNetworkEvent adEvent, Delegate listener) =>
        _listeners.Value[adEvent] = Delegate.Combine(_listeners.Value.GetValueOrDefault(adEvent), listener);

    /// <summary>
    /// Removing the last subscriber stores null under the key; removing one that was never added
    /// leaves the entry's delegates as they were.
    /// </summary>
    private static void StopListening(AdNetworkEvent adEvent, Delegate listener) =>
        _listeners.Value[adEvent] = Delegate.Remove(_listeners.Value.GetValueOrDefault(adEvent), listener);
}
