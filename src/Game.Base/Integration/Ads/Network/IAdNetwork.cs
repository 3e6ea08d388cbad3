namespace Game.Integration;

/// <summary>
/// Loads and shows ads by ad unit id. Callbacks may arrive on any thread.
/// Implementations don't reload ads automatically.
/// </summary>
public interface IAdNetwork
{
    /// <summary>False if the network has only rewarded videos, so that there is nothing to remove.</summary>
    bool HasForcedAds => true;

    /// <summary>Reports <see cref="AdNetworkEvent.Initialized"/> when the network is ready.</summary>
    /// <param name="eventReceived">Called with the event and the ad unit id.</param>
    void Init(string key, Action<AdNetworkEvent, string> eventReceived, Action<ImpressionData> impressionRecorded);

    void SetExtraParameter(string unit, string name, string value);

    void LoadBanner(string unit);

    void ShowBanner(string unit);

    void HideBanner(string unit);

    /// <summary>Applies to interstitial and rewarded units.</summary>
    bool IsReady(string unit);

    void LoadInterstitial(string unit);

    void ShowInterstitial(string unit);

    void LoadRewardedVideo(string unit);

    /// <summary>Ends with <see cref="AdNetworkEvent.RewardedVideoClosed"/> or <see cref="AdNetworkEvent.RewardedVideoFailedToPlay"/>.</summary>
    void ShowRewardedVideo(string unit);
}
