using Game.Data;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>Shows what the ad services report: granted rewards, and that no video is ready.</summary>
public sealed class AdPopupSource : IPopupSource
{
    private readonly RewardedAdUIManager _rwUIManager = new();

    public void InitActivatedOfferPopups(PopupController controller)
    {
        var rewarded = AdManager.Instance.RewardedService;
        rewarded.OnAdsNotReady += _rwUIManager.ShowAdsNotReadyText;
        rewarded.OnRewardsGranted += static rewards =>
            UIManager.Instance.RewardDisplayController.DisplayRewards(rewards, excludeFromExitParticles: [RewardType.Energy]);
    }
}
