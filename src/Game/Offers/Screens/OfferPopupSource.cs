using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Feeds the enabled offers' popups into the menu's popup flow.</summary>
public sealed class OfferPopupSource : IPopupSource
{
    private static IReadOnlyList<Offer> Offers => OfferManager.Instance.EnabledOffers;

    public void InitActivatedOfferPopups(PopupController controller)
    {
        foreach (var offer in Offers)
        {
            offer.OnOfferActivate += () => controller.AddPopupToQueue(offer.GetPopupType());
        }
    }

    public IEnumerable<PopupType> GetLevelPopups(int globalLevel) => [.. Offers.SelectMany(offer => offer.GetLevelPopups(globalLevel))];

    public IEnumerable<PopupType> GetSessionPopups() => [.. Offers.SelectMany(static offer => offer.GetSessionPopups())];
}
