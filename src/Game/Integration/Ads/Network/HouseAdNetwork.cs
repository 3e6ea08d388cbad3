using Engine;

namespace Game;

/// <summary>
/// The game's own advertisements: a rewarded video is a card of a few seconds, always ready. There are no banners
/// and no films between levels.
/// </summary>
public sealed class HouseAdNetwork : IAdNetwork
{
    private RewardedVideoCard? _card;
    private string _shownUnit = "";

    public Action<AdNetworkEvent, string>? Reported { get; set; }

    public Action<ImpressionData>? Seen { get; set; }

    public void Init(string key) => Reported?.Invoke(AdNetworkEvent.Initialized, "");

    public void SetExtraParameter(string unit, string name, string value) { }

    public void LoadBanner(string unit) { }

    public void ShowBanner(string unit) { }

    public void HideBanner(string unit) { }

    /// <summary>Nobody asks for a film that was never loaded.</summary>
    public bool IsReady(string unit) => true;

    public void LoadInterstitial(string unit) { }

    public void ShowInterstitial(string unit) { }

    public void LoadRewardedVideo(string unit) => Reported?.Invoke(AdNetworkEvent.RewardedVideoLoaded, unit);

    public void ShowRewardedVideo(string unit)
    {
        if (!_card.IsAlive())
        {
            _card = new RewardedVideoCard { Closed = OnClosed };
            Scenes.Add(new Canvas { Name = "Advertisements", Order = CanvasOrder.Advertisements, KeepAcrossScenes = true, Children = [_card] });
        }

        _shownUnit = unit;
        _card.Play();
        Reported?.Invoke(AdNetworkEvent.RewardedVideoShown, unit);
    }

    private void OnClosed(bool isWatched)
    {
        if (isWatched)
        {
            Reported?.Invoke(AdNetworkEvent.RewardedVideoReceivedReward, _shownUnit);
        }

        Reported?.Invoke(AdNetworkEvent.RewardedVideoClosed, _shownUnit);
    }
}
