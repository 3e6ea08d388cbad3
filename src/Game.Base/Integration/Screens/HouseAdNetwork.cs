using Engine;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>
/// The built-in ad network. Its rewarded video is a short animated card that is always ready. Banners and interstitials, which
/// also present the game itself, exist only if <see cref="AdSettings.ShowsHouseAds"/> asks for them.
/// </summary>
public sealed class HouseAdNetwork : IAdNetwork
{
    private Canvas? _canvas;
    private RewardedVideoCard? _card;
    private HouseBanner? _banner;
    private Action<bool>? _closed;

    public Action<AdNetworkEvent, string>? EventReceived { get; set; }

    public Action<ImpressionData>? ImpressionRecorded { get; set; }

    public bool HasForcedAds => ServiceSettings.Current.Advertisements.ShowsHouseAds;

    private Canvas Canvas => _canvas.IsAlive()
        ? _canvas
        : _canvas = Scenes.Add(new Canvas { Name = "Advertisements", Order = CanvasOrder.Advertisements, KeepAcrossScenes = true });

    public void Init(string key) => EventReceived?.Invoke(AdNetworkEvent.Initialized, "");

    public void SetExtraParameter(string unit, string name, string value) { }

    public void LoadBanner(string unit) => ReportLoaded(AdNetworkEvent.BannerLoaded, unit);

    public void ShowBanner(string unit)
    {
        _banner = _banner.IsAlive() ? _banner : Canvas.Add(new HouseBanner());
        _banner.Show();
    }

    public void HideBanner(string unit) => _banner?.Active = false;

    /// <summary>Always true: an interstitial is asked for only after it has reported itself as loaded.</summary>
    public bool IsReady(string unit) => true;

    public void LoadInterstitial(string unit) => ReportLoaded(AdNetworkEvent.InterstitialLoaded, unit);

    public void ShowInterstitial(string unit)
    {
        Play(isRewarded: false, _ => EventReceived?.Invoke(AdNetworkEvent.InterstitialDismissed, unit));
        EventReceived?.Invoke(AdNetworkEvent.InterstitialShown, unit);
    }

    public void LoadRewardedVideo(string unit) => EventReceived?.Invoke(AdNetworkEvent.RewardedVideoLoaded, unit);

    public void ShowRewardedVideo(string unit)
    {
        Play(isRewarded: true, isWatched =>
        {
            if (isWatched)
            {
                EventReceived?.Invoke(AdNetworkEvent.RewardedVideoReceivedReward, unit);
            }

            EventReceived?.Invoke(AdNetworkEvent.RewardedVideoClosed, unit);
        });
        EventReceived?.Invoke(AdNetworkEvent.RewardedVideoShown, unit);
    }

    private void Play(bool isRewarded, Action<bool> closed)
    {
        _closed = closed;
        _card = _card.IsAlive() ? _card : Canvas.Add(new RewardedVideoCard { Closed = isWatched => _closed(isWatched) });
        _card.Play(isRewarded);
    }

    private void ReportLoaded(AdNetworkEvent loaded, string unit)
    {
        if (HasForcedAds)
        {
            EventReceived?.Invoke(loaded, unit);
        }
    }
}
