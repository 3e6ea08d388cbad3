using Engine;
using Game.Core;
using Game.Data;

namespace Game.Pets;

public enum ShopReplenishType
{
    Unset,
    Daily,
    Weekly,
    Monthly,
}

/// <summary>Save section: pet shop restock times and purchase counts.</summary>
public sealed class PetsShopPersistentData : SaveableData
{
    public const int DayInterval = 1;
    public const int WeekInterval = 7;
    public const int MonthInterval = 30;

    /// <summary>The next restock of each type, at local midnight.</summary>
    public Dictionary<ShopReplenishType, DateTime> ShopReplenishTimes = new()
    {
        [ShopReplenishType.Daily] = GetFirstReplenishTime(DayInterval),
        [ShopReplenishType.Weekly] = GetFirstReplenishTime(WeekInterval),
        [ShopReplenishType.Monthly] = GetFirstReplenishTime(MonthInterval),
    };

    /// <summary>Keyed by shop element ID.</summary>
    public Dictionary<string, PetShopElementPersistentData> PetShopElementPersistentDatas = [];

    public static PetsShopPersistentData Current => DataManager.Instance.GetSaveableData<PetsShopPersistentData>();

    public override string DataKey => "pets_shop_save";

    /// <summary>A midnight that was saved in another time zone counts as the nearest one here.</summary>
    public DateTime GetShopReplenishTime(ShopReplenishType type) => ShopReplenishTimes.GetValueOrDefault(type).AddHours(12).Date;

    /// <summary>Restocks a period. The next restock counts from today, however long ago this one was due.</summary>
    public void RefreshReplenishTime(ShopReplenishType replenishType)
    {
        ShopReplenishTimes[replenishType] = GetNextReplenishTime(replenishType);
        foreach (var element in PetShopElementPersistentDatas.Values)
        {
            element.PurchaseCounts[replenishType] = 0;
        }
    }

    /// <summary>Brings a restock closer that is missing or too far ahead to wait for. One day more is left alone, for a flight west.</summary>
    public void CapReplenishTime(ShopReplenishType type)
    {
        var latest = GetNextReplenishTime(type);
        if (!ShopReplenishTimes.ContainsKey(type) || GetShopReplenishTime(type) > latest.AddDays(1))
        {
            ShopReplenishTimes[type] = latest;
        }
    }

    public int GetPurchasedCount(string id, ShopReplenishType type) => PetShopElementPersistentDatas.GetValueOrDefault(id)?.PurchaseCounts.GetValueOrDefault(type) ?? 0;

    public void IncreasePurchaseCount(string id, ShopReplenishType type)
    {
        PetShopElementPersistentDatas.TryAdd(id, new());
        PetShopElementPersistentDatas[id].PurchaseCounts[type] = GetPurchasedCount(id, type) + 1;
    }

    private static DateTime GetNextReplenishTime(ShopReplenishType replenishType) => DateTime.SpecifyKind(GameClock.Today, DateTimeKind.Local).AddDays(replenishType switch
    {
        ShopReplenishType.Daily => DayInterval,
        ShopReplenishType.Weekly => WeekInterval,
        ShopReplenishType.Monthly => MonthInterval,
        _ => throw new ArgumentOutOfRangeException(nameof(replenishType)),
    });

    /// <summary>A new game is created before the game's clock.</summary>
    private static DateTime GetFirstReplenishTime(int days) => Time.ToLocal(Time.UtcNow.UtcDateTime).Date.AddDays(days);
}

public sealed class PetShopElementPersistentData
{
    public Dictionary<ShopReplenishType, int> PurchaseCounts = [];
}
