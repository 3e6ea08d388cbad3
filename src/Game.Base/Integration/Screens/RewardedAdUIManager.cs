using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>Shows what the ad services report: rewards, the space of the banner, and that no video is available.</summary>
public sealed class RewardedAdUIManager : Component
{
    private const float RiseDuration = 0.7f, HoldDuration = 2, FadeDuration = 0.3f, RiseDistance = 100;

    private static readonly List<RewardType> _withoutExitParticles = [RewardType.Energy];

    private BannerPlaceholder? _bannerPlaceholder;
    private Element? _adsNotReadyCanvasGroup;
    private Sequence _adNotReadyTextSequence;

    /// <summary>Restarts the toast if it is already visible.</summary>
    public void ShowAdsNotReadyText()
    {
        if (!_adsNotReadyCanvasGroup.IsAlive())
        {
            _adsNotReadyCanvasGroup = CreateToast();
            Scenes.Add(new Canvas { Name = "Ads not ready", Order = CanvasOrder.Notifications, KeepAcrossScenes = true, Children = [_adsNotReadyCanvasGroup] });
        }

        var toast = _adsNotReadyCanvasGroup;
        _adNotReadyTextSequence.Kill();
        toast.Active = true;
        toast.Alpha = 1;
        toast.Position = default;
        _adNotReadyTextSequence = Sequence.Of(toast)
            .Append(toast.SlideTo(new(0, RiseDistance), RiseDuration))
            .Join(toast.ScaleTo(1, RiseDuration).From(0))
            .Interval(HoldDuration)
            .Append(toast.FadeTo(0, FadeDuration))
            .OnComplete(() => toast.Active = false);
    }

    protected override void OnEnabled()
    {
        var ads = AdManager.Instance;
        ads.BannerService.VisibilityChanged += ShowBannerSpace;
        ads.RewardedService.NoVideoAvailable += ShowAdsNotReadyText;
        ads.RewardedService.Rewarded += ShowRewards;
        PavlorAdvertisementManager.OnPavlorAdsInterstitialDismissedEvent += RefreshEnergy;
        PavlorAdvertisementManager.OnPavlorAdsRewardedVideoClosedEvent += RefreshEnergy;
    }

    private static void ShowRewards(List<(RewardType Type, float Amount)> rewards) =>
        UIManager.Instance.RewardDisplayController.DisplayRewards(rewards, _withoutExitParticles);

    private static void RefreshEnergy() => UIManager.Instance.MainCanvas.FindInTree<EnergyLabel>()?.RefreshCounter();

    private void ShowBannerSpace(bool isShown)
    {
        if (isShown)
        {
            _bannerPlaceholder ??= UIManager.Instance.MainCanvas.Add(new BannerPlaceholder());
            _bannerPlaceholder.Init();
        }
        else
        {
            _bannerPlaceholder?.Hide();
        }
    }

    private static Kit.Panel CreateToast() => new("row_dark")
    {
        Size = new(760, 130),
        Children = [new Kit.Text("video".SpriteName() + " No video right now", 50) { Anchor = Anchor.Fill, Size = new(-60, -20) }],
    };
}
