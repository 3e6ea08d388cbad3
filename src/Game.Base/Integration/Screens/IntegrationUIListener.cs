using Game.Data;
using Game.Ui;

namespace Game.Integration.Screens;

public sealed class IntegrationUIListener : IUIListener
{
    private readonly RewardedAdUIManager _rwUIManager = new();

    public void Listen(UIManager ui)
    {
        ui.OnMenuEntered += static () => AppRatingManager.Instance.TryTriggerRateUs();
        var banner = ui.MainCanvas.Add(new BannerPlaceholder());
        AdManager.Instance.BannerService.OnBannerShown += banner.Init;
        AdManager.Instance.BannerService.OnBannerHidden += banner.Hide;
        AdManager.Instance.RewardedService.OnAdsNotReady += _rwUIManager.ShowAdsNotReadyText;
        AdManager.Instance.RewardedService.OnRewardsGranted += rewards =>
            ui.RewardDisplayController.DisplayRewards(rewards, excludeFromExitParticles: [RewardType.Energy]);
        PavlorAdvertisementManager.OnPavlorAdsInterstitialDismissedEvent += () => ui.GetScreen<EnergyLabel>().RefreshCounter();
        PavlorAdvertisementManager.OnPavlorAdsRewardedVideoClosedEvent += () => ui.GetScreen<EnergyLabel>().RefreshCounter();
    }
}
