using Game.Core;
using Game.Integration;

namespace Game.Data;

/// <summary>Energy refills: by rewarded ad with a daily limit, or for diamonds at a rising price.</summary>
public sealed class EnergyPurchasePopupController
{
    private readonly EnergyController _energyController;
    private readonly RWAdSource _rwAddEnergySource;
    private readonly List<int> _energyDailyDiamondPrice;
    private readonly List<int> _dailyEnergyFromDiamond;

    public EnergyPurchasePopupController(
        EnergyController energyController, EnergyRemoteConfig energyRemoteConfig, RWAdSource rwAddEnergySource, RwAddEnergyCommandConfig rwAddEnergyCommandConfig)
    {
        var record = energyRemoteConfig.EnergyPopupRemoteConfig.data;
        (_energyController, _rwAddEnergySource) = (energyController, rwAddEnergySource);
        _energyDailyDiamondPrice = record.EnergyDailyDiamondPrice;
        _dailyEnergyFromDiamond = record.DailyEnergyFromDiamond;
        DailyEnergyFromRW = record.DailyEnergyFromRW;

        // Keep the ad's limit and reward in sync with the popup's values.
        rwAddEnergySource.DailyLimit = record.EnergyRWDailyLimit;
        rwAddEnergyCommandConfig.Amount = record.DailyEnergyFromRW;
        rwAddEnergySource.RWCommands = [rwAddEnergyCommandConfig];
    }

    public int DailyEnergyFromRW { get; }

    public int PurchasedEnergyCountToday => SaveData.dailyEnergyFromDiamond;

    /// <summary>False if no prices or amounts are configured.</summary>
    public bool CanPurchaseByDiamond => _energyDailyDiamondPrice.Count > 0 && _dailyEnergyFromDiamond.Count > 0;

    private static EnergyPopupSaveData SaveData => DataManager.Instance.GetSaveableData<EnergyPopupSaveData>();

    public int GetEnergyAmountFromDiamond() => GetCurrentStepValue(_dailyEnergyFromDiamond);

    public int GetDiamondAmount() => GetCurrentStepValue(_energyDailyDiamondPrice);

    /// <summary>The caller must check that the player can afford the price.</summary>
    public void PurchaseEnergyByDiamond()
    {
        if (!CanPurchaseByDiamond)
        {
            return;
        }

        int energy = GetEnergyAmountFromDiamond();
        int price = GetDiamondAmount();
        RewardGranter.GrantAndShow(() =>
        {
            _energyController.IncrementEnergy(energy, EnergySource.Default);
            CurrencyManager.Instance.DecreaseCurrency(new(CurrencyType.Diamond, price, GameMode.MainGame, CurrencyActionSource.InLevel));
            var analytics = OmbreluxIntegrationManager.Instance.OmbreluxLogger;
            analytics.DiamondSpent("energy_purchase", price);
            analytics.EnergyPurchasedByDiamond(energy, price, PurchasedEnergyCountToday + 1);
            SaveData.dailyEnergyFromDiamond++;
            return [(RewardType.Energy, energy)];
        });
    }

    /// <summary>Can be negative if the limit was lowered today.</summary>
    public int GetEnergyRWDailyRemainingAmount() =>
        _rwAddEnergySource.DailyLimit - DataManager.Instance.GetSaveableData<AdData>().GetDataByGUID(_rwAddEnergySource.Guid).DailyCount;

    private int GetCurrentStepValue(List<int> steps) => steps.Count == 0 ? 0 : steps[Math.Min(PurchasedEnergyCountToday, steps.Count - 1)];
}
