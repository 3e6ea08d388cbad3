namespace Game;

/// <summary>What was bought in the shop, and how often.</summary>
public sealed class ProductRepositoryData : SaveableData
{
    public List<IAPProductSaveData> ProductSaveDatas = [];

    public override string DataKey => "iap_product";

    /// <summary>What can be bought once a timeline can be bought again.</summary>
    public void ResetOnTimelineComplete() => ProductSaveDatas.ForEach(static product => product.purchasedInTimeline = 0);
}

public sealed class IAPProductSaveData
{
    public string id = "";
    public bool isPurchased;
    public int purchasedCount;
    public int purchasedInTimeline;
}
