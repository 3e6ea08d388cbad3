using Game.Data;
using Game.Integration;

namespace Game.Offers;

/// <summary>Stops interstitial and banner ads.</summary>
public sealed class NoAdsItem : NonConsumableProductItem
{
    public override bool CanGrant => AdManager.Instance.HasForcedAds;

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        AdManager.Instance.DisableAds();
        return [];
    }
}
