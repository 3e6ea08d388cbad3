using Engine;

namespace Game.Data;

[Table]
public sealed class EnergyPopupRemoteConfig : BaseRemoteSO<EnergyPopupRemoteData>;

/// <summary>Amounts and prices of energy refills.</summary>
public sealed class EnergyPopupRemoteData
{
    /// <summary>Shows the refill popup when the player lacks the energy to start a level.</summary>
    public bool UseNewPopup;

    /// <summary>Maximum rewarded ads per day.</summary>
    public int EnergyRWDailyLimit = 2;
    public int DailyEnergyFromRW = 5;

    /// <summary>Price of each successive purchase in a day; the last price repeats.</summary>
    public List<int> EnergyDailyDiamondPrice = [];
    public List<int> DailyEnergyFromDiamond = [];
}
