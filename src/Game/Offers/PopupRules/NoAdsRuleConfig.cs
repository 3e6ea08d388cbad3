using Game.Integration;

namespace Game.Offers;

/// <summary>Offers a product that removes ads, but only to a player who sees them.</summary>
public class NoAdsRuleConfig : GlobalLevelBasedPopupRuleConfig
{
    /// <summary>True if the product has something to give to this player.</summary>
    public virtual bool IsUseful() => AdData.Current.isAdsEnabled && AdManager.Instance.CanShowForcedAds();

    public override bool CanShow() => IsUseful() && base.CanShow();
}
