using Game.Integration;

namespace Game.Offers;

/// <summary>Stops interstitial and banner ads.</summary>
public sealed class NoAdsItem : NonConsumableProductItem
{
    public override void Purchase() => AdManager.Instance.DisableAds();
}
