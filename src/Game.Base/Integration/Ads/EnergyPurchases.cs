using Game.Data;

namespace Game.Integration;

/// <summary>The energy manager's refills, which need the ads above it.</summary>
public static class EnergyPurchases
{
    private static readonly EnergyPurchasePopupController _controller = new();

    extension(EnergyManager manager)
    {
        /// <summary>Null while the energy system is off.</summary>
        public EnergyPurchasePopupController? EnergyPurchasePopupController => manager.EnergyRemoteConfig.UseEnergySystem ? _controller : null;
    }
}
