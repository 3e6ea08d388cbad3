using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>Has no popups, but holds those of others for a while after a video.</summary>
internal sealed class AdPopupSource : IPopupSource
{
    public void InitActivatedOfferPopups(PopupController controller) => RewardedService.OnRWAdWatched += (_, _) => controller.HoldOffers();
}
