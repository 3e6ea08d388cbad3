using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The popups of the enabled offers and of the shop's packs, and the way to the shop when diamonds are missing.</summary>
public sealed class OfferPopupSource : IPopupSource
{
    private static IReadOnlyList<Offer> Offers => OfferManager.Instance.EnabledOffers;

    private static PopupRemoteConfig Rules => Settings.Get<PopupRemoteConfig>();

    public void InitActivatedOfferPopups(PopupController controller)
    {
        UIManager.Instance.OnDiamondsMissing += static price => ShopPanel.RequireDiamonds(price);
        foreach (var offer in Offers)
        {
            offer.OnOfferActivate += () => controller.AddPopupToQueue(offer.GetPopupType());
        }
    }

    public IEnumerable<PopupType> GetLevelPopups(int globalLevelIndex) =>
    [
        .. Offers.SelectMany(offer => offer.GetLevelPopups(globalLevelIndex)),
        .. Rules.GetRules().Where(static entry => entry.Rule.CanShow()).Select(static entry => entry.Type),
    ];

    /// <summary>A player who sees ads is offered a product that removes them.</summary>
    public IEnumerable<PopupType> GetSessionPopups()
    {
        var type = LevelData.Current.timelineIndex <= 0 ? PopupType.NoAds : PopupType.StarterPack;
        return (NoAdsRuleConfig.HasAds() ? [type] : Array.Empty<PopupType>()).Concat(Offers.SelectMany(static offer => offer.GetSessionPopups()));
    }
}
