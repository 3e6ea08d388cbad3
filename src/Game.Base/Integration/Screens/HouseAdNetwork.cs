using Engine;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>
/// The built-in ad network. Its rewarded video is a short animated card that is always ready.
/// Banners and interstitials are not supported.
/// </summary>
public sealed class HouseAdNetwork : IAdNetwork
{
    private RewardedVideoCard? _card;
    private string _shownUnit = "";

    public Action<AdNetworkEvent, string>? EventReceived { get; set; }

    public Action<ImpressionData>? ImpressionRecorded { get; set; }

    public void Init(string key) => EventReceived?.Invoke(AdNetworkEvent.Initialized, "");

    public void SetExtraParameter(string unit, string name, string value) { }

    public void LoadBanner(string unit) { }

    public void ShowBanner(string unit) { }

    public void HideBanner(string unit) { }

    /// <summary>Always true: interstitials never report as loaded, so only rewarded units are queried.</summary>
    public bool IsReady(string unit) => true;

    public void LoadInterstitial(string unit) { }

    public void ShowInterstitial(string unit) { }

    public void LoadRewardedVideo(string unit) => EventReceived?.Invoke(AdNetworkEvent.RewardedVideoLoaded, unit);

    public void ShowRewardedVideo(string unit)
    {
        if (!_card.IsAlive())
        {
            _card = new RewardedVideoCard { Closed = OnClosed };
            Scenes.Add(new Canvas { Name = "Advertisements", Order = CanvasOrder.Advertisements, KeepAcrossScenes = true, Children = [_card] });
        }

        _shownUnit = unit;
        _card.Play();
        EventReceived?.Invoke(AdNetworkEvent.RewardedVideoShown, unit);
    }

    private void OnClosed(bool isWatched)
    {
        if (isWatched)
        {
            EventReceived?.Invoke(AdNetworkEvent.RewardedVideoReceivedReward, _shownUnit);
        }

        EventReceived?.Invoke(AdNetworkEvent.RewardedVideoClosed, _shownUnit);
    }
}
