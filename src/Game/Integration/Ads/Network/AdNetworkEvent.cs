/*
 * Names what a network reports through IAdNetwork.Reported; PavlorAdvertisementManager raises a
 * callback of its own for each.
 */
namespace Game;

/// <summary>What a network can report.</summary>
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
    /// <summary>
    /// Has to arrive before RewardedVideoClosed, or the video counts as skipped.
    /// </summary>
    RewardedVideoReceivedReward,
    RewardedVideoClosed,
    RewardedVideoLeavingApplication,
}
