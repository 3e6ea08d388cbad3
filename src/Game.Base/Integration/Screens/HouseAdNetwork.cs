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
    private Action<AdNetworkEvent, string>? _eventReceived;

    public bool HasForcedAds => ServiceSettings.Current.Advertisements.ShowsHouseAds;

    private Canvas Canvas => _canvas.IsAlive()
        ? _canvas
        : _canvas = Scenes.Add(new Canvas { Name = "Advertisements", Order = CanvasOrder.Advertisements, KeepAcrossScenes = true });

    public void Init(string key, Action<AdNetworkEvent, string> eventReceived, Action<ImpressionData> impressionRecorded)
    {
        _eventReceived = eventReceived;
        eventReceived(AdNetworkEvent.Initialized, "");
    }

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
        Play(isRewarded: false, _ => _eventReceived?.Invoke(AdNetworkEvent.InterstitialDismissed, unit));
        _eventReceived?.Invoke(AdNetworkEvent.InterstitialShown, unit);
    }

    public void LoadRewardedVideo(string unit) => _eventReceived?.Invoke(AdNetworkEvent.RewardedVideoLoaded, unit);

    public void ShowRewardedVideo(string unit)
    {
        Play(isRewarded: true, isWatched =>
        {
            if (isWatched)
            {
                _eventReceived?.Invoke(AdNetworkEvent.RewardedVideoReceivedReward, unit);
            }

            _eventReceived?.Invoke(AdNetworkEvent.RewardedVideoClosed, unit);
        });
        _eventReceived?.Invoke(AdNetworkEvent.RewardedVideoShown, unit);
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
            _eventReceived?.Invoke(loaded, unit);
        }
    }
}
