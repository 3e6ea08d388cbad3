/*
 * Keeps saved purchase counts by product id. OfferManager triggers the reset when a timeline is
 * completed, which clears the timeline count and leaves the total.
 */
using Game.Data;

namespace Game.Offers;

/// <summary>Save section: purchase counts per product.</summary>
public sealed class ProductRepositoryData : SaveableData
{
    public List<IAPProductSaveData> ProductSaveDatas = [];

    public override string DataKey => "iap_product";

    /// <summary>Makes once-per-timeline products purchasable again.</summary>
    public void ResetOnTimelineComplete() => ProductSaveDatas.ForEach(static product => product.purchasedInTimeline = 0);
}

public sealed class IAPProductSaveData
{
    public string id = "";
    public bool isPurchased;
    public int purchasedCount;
    /// <summary>
    /// Above 0, it keeps the timeline pack's popup closed until the reset.
    /// </summary>
    public int purchasedInTimeline;
}
