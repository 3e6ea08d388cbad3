using Engine;
using Game.Core;

namespace Game.Pets;

[WarmUp("pets/shop")]
public sealed class PetsShopConfig
{
    /// <summary>Multiplies the video rewards while the monthly card is active.</summary>
    public float MonthlyCardPetsRwRewardMultiplier = 2;

    /// <summary>Placements are counted per day, so they belong to the daily period.</summary>
    public List<PetsShopRwElement> RwElements = [];
    public Dictionary<ShopReplenishType, List<PetsShopInGameCurrencyElement>> InGameCurrencyElements = [];
    public Dictionary<ShopReplenishType, List<PetsShopIAPElement>> IAPElements = [];

    public static PetsShopConfig Current => Tables.Get<PetsShopConfig>("pets/shop");

    public List<PetsShopInGameCurrencyElement> GetInGameCurrencyElements(ShopReplenishType type) => InGameCurrencyElements.GetValueOrDefault(type) ?? [];

    public List<PetsShopIAPElement> GetIAPElements(ShopReplenishType type) => IAPElements.GetValueOrDefault(type) ?? [];

    public List<PetsShopRwElement> GetRwElements(ShopReplenishType type) => type == ShopReplenishType.Daily ? RwElements : [];
}
