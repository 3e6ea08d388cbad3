namespace Game;

/// <summary>Loads and shows advertisements. It may report from any thread.</summary>
public interface IAdNetwork
{
    /// <summary>What happened, and for some of it which advertisement.</summary>
    Action<AdNetworkEvent, string>? Reported { get; set; }

    /// <summary>What an advertisement that was seen brought, in dollars.</summary>
    Action<double>? Paid { get; set; }

    bool IsInterstitialReady { get; }

    bool IsRewardedVideoReady { get; }

    /// <summary>Reports <see cref="AdNetworkEvent.Initialized"/> when it can be used.</summary>
    void Init();

    void LoadBanner();

    void ShowBanner();

    void HideBanner();

    void ShowInterstitial();

    /// <summary>Ends with <see cref="AdNetworkEvent.RewardedVideoClosed"/> or <see cref="AdNetworkEvent.RewardedVideoFailedToPlay"/>.</summary>
    void ShowRewardedVideo();
}

public enum AdNetworkEvent
{
    Initialized,
    BannerLoaded,
    BannerFailed,
    BannerClicked,
    BannerExpanded,
    BannerCollapsed,
    InterstitialLoaded,
    InterstitialFailed,
    InterstitialShown,
    InterstitialShowFailed,
    InterstitialClicked,
    InterstitialDismissed,
    InterstitialExpired,
    RewardedVideoLoaded,
    RewardedVideoFailed,
    RewardedVideoShown,
    RewardedVideoClicked,
    RewardedVideoFailedToPlay,
    RewardedVideoReceivedReward,
    RewardedVideoClosed,
    RewardedVideoLeavingApplication,
}
