namespace Game;

/// <summary>
/// Loads and shows advertisements, each through a unit that the network knows by its id. It may report from any thread.
/// What it loads once it doesn't load again by itself.
/// </summary>
public interface IAdNetwork
{
    /// <summary>What happened, and to which unit.</summary>
    Action<AdNetworkEvent, string>? Reported { get; set; }

    /// <summary>An advertisement was seen.</summary>
    Action<ImpressionData>? Seen { get; set; }

    /// <summary>Reports <see cref="AdNetworkEvent.Initialized"/> when it can be used.</summary>
    void Init(string key);

    void SetExtraParameter(string unit, string name, string value);

    void LoadBanner(string unit);

    void ShowBanner(string unit);

    void HideBanner(string unit);

    /// <summary>Of films and rewarded videos.</summary>
    bool IsReady(string unit);

    void LoadInterstitial(string unit);

    void ShowInterstitial(string unit);

    void LoadRewardedVideo(string unit);

    /// <summary>Ends with <see cref="AdNetworkEvent.RewardedVideoClosed"/> or <see cref="AdNetworkEvent.RewardedVideoFailedToPlay"/>.</summary>
    void ShowRewardedVideo(string unit);
}
