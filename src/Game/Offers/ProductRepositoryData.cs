namespace Game;

/// <summary>What was bought in the shop, and how often.</summary>
public sealed class ProductRepositoryData : SaveableData
{
    public List<IAPProductSaveData> ProductSaveDatas = [];

    public override string DataKey => "iap_product";
}

public sealed class IAPProductSaveData
{
    public string id = "";
    public bool isPurchased;
    public int purchasedCount;
    public int purchasedInTimeline;
}
