using Game.Data;
using Game.Integration;

namespace Game.Offers;

/// <summary>Offers a product that removes ads, but only to a player who sees them.</summary>
public class NoAdsRuleConfig : GlobalLevelBasedPopupRuleConfig
{
    public bool HasAds() => DataManager.Instance.GetSaveableData<AdData>().isAdsEnabled && AdManager.Instance.CanShowForcedAds();

    public override bool CanShow() => HasAds() && base.CanShow();
}
