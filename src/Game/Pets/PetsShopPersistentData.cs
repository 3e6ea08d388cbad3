using Engine;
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
        [ShopReplenishType.Daily] = GetMidnightInDays(DayInterval),
        [ShopReplenishType.Weekly] = GetMidnightInDays(WeekInterval),
        [ShopReplenishType.Monthly] = GetMidnightInDays(MonthInterval),
    };

    /// <summary>Keyed by shop element ID.</summary>
    public Dictionary<string, PetShopElementPersistentData> PetShopElementPersistentDatas = [];

    public override string DataKey => "pets_shop_save";

    private static DateTime GetMidnightInDays(int days) => Time.ToLocal(Time.UtcNow.UtcDateTime).Date.AddDays(days);
}

public sealed class PetShopElementPersistentData
{
    public Dictionary<ShopReplenishType, int> PurchaseCounts = [];
}
