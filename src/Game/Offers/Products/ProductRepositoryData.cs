using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>Save section: purchase counts per product.</summary>
public sealed class ProductRepositoryData : SaveableData
{
    public List<IAPProductSaveData> ProductSaveDatas = [];

    public static ProductRepositoryData Current => DataManager.Instance.GetSaveableData<ProductRepositoryData>();

    public override string DataKey => "iap_product";

    /// <summary>Creates and saves the record on first use. To merely test ownership, use <see cref="IsPurchased"/>.</summary>
    public IAPProductSaveData GetIAPProductSaveData(string id) => Find(id) ?? CreateIAPProductSaveData(id);

    /// <exception cref="InvalidOperationException">The record exists already.</exception>
    public IAPProductSaveData CreateIAPProductSaveData(string id)
    {
        if (IsIAPProductSaveDataExists(id))
        {
            throw new InvalidOperationException(id + "is already allocated in save");
        }

        var record = new IAPProductSaveData { id = id };
        ProductSaveDatas.Add(record);
        DataManager.Instance.Save();
        return record;
    }

    public bool IsIAPProductSaveDataExists(string id) => Find(id) != null;

    public bool IsPurchased(string id) => Find(id) is { isPurchased: true };

    public bool IsPurchasedInTimeline(string id) => Find(id) is { purchasedInTimeline: > 0 };

    /// <summary>True if the product can be bought only once and has been.</summary>
    public bool IsSoldOut(IAPProduct product) => product.IsOnceOnly && IsPurchased(product.id);

    /// <summary>Grants the product, counts the purchase and saves.</summary>
    /// <param name="granted">Empty if the product is sold out or every item failed; nothing is counted then.</param>
    public IAPProductSaveData PurchaseProduct(IAPProduct product, out List<GrantedItem> granted)
    {
        var record = GetIAPProductSaveData(product.id);
        granted = IsSoldOut(product) ? [] : product.Purchase();
        return granted.Count > 0 ? Count(record) : record;
    }

    public IAPProductSaveData RestoreProduct(IAPProduct product)
    {
        product.Restore();
        return Count(GetIAPProductSaveData(product.id));
    }

    /// <summary>Marks the product as owned without granting anything.</summary>
    public void SetAsPurchased(IAPProduct product) => Count(GetIAPProductSaveData(product.id));

    /// <summary>Makes once-per-timeline products purchasable again.</summary>
    public void ResetOnTimelineComplete() => ProductSaveDatas.ForEach(static product => product.purchasedInTimeline = 0);

    private static IAPProductSaveData Count(IAPProductSaveData record)
    {
        record.isPurchased = true;
        record.purchasedCount++;
        record.purchasedInTimeline++;
        DataManager.Instance.Save();
        return record;
    }

    private IAPProductSaveData? Find(string id) => ProductSaveDatas.Find(id, static (record, id) => record.id == id);
}
