using Engine;

namespace Game;

[Table]
public sealed class EnergyPopupRemoteConfig : BaseRemoteSO<EnergyPopupRemoteData>;

/// <summary>What a refill gives and costs.</summary>
public sealed class EnergyPopupRemoteData
{
    /// <summary>Offer the refills when a level can't start for want of energy.</summary>
    public bool UseNewPopup;

    /// <summary>Videos a day.</summary>
    public int EnergyRWDailyLimit = 2;
    public int DailyEnergyFromRW = 5;

    /// <summary>Of the first, second, … purchase of the day; the last price goes on.</summary>
    public List<int> EnergyDailyDiamondPrice = [];
    public List<int> DailyEnergyFromDiamond = [];
}
