using Game.Integration;

namespace Game.Offers;

/// <summary>The shop entry of the free daily diamonds.</summary>
public sealed class RWShopItemConfig : BaseShopItemConfig
{
    public override bool HasNotification => !AdData.Current.IsReachedDailyLimit(RwSourcesContainer.Current.AddDiamond);
}
