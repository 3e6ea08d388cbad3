using Game.Integration;

namespace Game.Offers;

/// <summary>Offers a product that removes ads, but only to a player who sees them.</summary>
public sealed class NoAdsRuleConfig : GlobalLevelBasedPopupRuleConfig
{
    public static bool HasAds() => AdData.Current.isAdsEnabled && AdManager.Instance.CanShowForcedAds();

    public override bool CanShow() => HasAds() && base.CanShow();
}
