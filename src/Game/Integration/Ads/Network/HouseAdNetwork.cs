using Engine;

namespace Game;

/// <summary>
/// The game's own advertisements: a rewarded video is a card of a few seconds, always ready. There are no banners
/// and no films between levels.
/// </summary>
public sealed class HouseAdNetwork : IAdNetwork
{
    private RewardedVideoCard? _card;

    public Action<AdNetworkEvent, string>? Reported { get; set; }

    public Action<double>? Paid { get; set; }

    public bool IsInterstitialReady => false;

    public bool IsRewardedVideoReady => true;

    public void Init() => Report(AdNetworkEvent.Initialized);

    public void LoadBanner() { }

    public void ShowBanner() { }

    public void HideBanner() { }

    public void ShowInterstitial() { }

    public void ShowRewardedVideo()
    {
        if (!_card.IsAlive())
        {
            _card = new RewardedVideoCard { Closed = OnClosed };
            Scenes.Add(new Canvas { Name = "Advertisements", Order = CanvasOrder.Advertisements, KeepAcrossScenes = true, Children = [_card] });
        }

        _card.Play();
        Report(AdNetworkEvent.RewardedVideoShown);
    }

    private void OnClosed(bool isWatched)
    {
        if (isWatched)
        {
            Report(AdNetworkEvent.RewardedVideoReceivedReward);
        }

        Report(AdNetworkEvent.RewardedVideoClosed);
    }

    private void Report(AdNetworkEvent what) => Reported?.Invoke(what, "house");
}
