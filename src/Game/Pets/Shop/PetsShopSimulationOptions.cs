using Game.Debugging;

namespace Game.Pets;

public sealed class PetsShopSimulationOptions() : VaskOptions("Pets Shop")
{
    public ShopReplenishType TargetShopReplenishType { get; set; }

    public void RefreshReplenishTime()
    {
        if (TargetShopReplenishType != ShopReplenishType.Unset)
        {
            PetsManager.Instance.ShopController.RefreshReplenishTime(TargetShopReplenishType);
        }
    }

    public void LogReplenishTimes() => PetsManager.Instance.ShopController.LogShopReplenishTimes();
}
