using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Energy refills: by rewarded ad with a daily limit, or for diamonds at a rising price.</summary>
public sealed class EnergyPurchasePopupController
{
    public int PurchasedEnergyCountToday => SaveData.dailyEnergyFromDiamond;

    /// <summary>False if no prices or amounts are configured.</summary>
    public bool CanPurchaseByDiamond => Refills.EnergyDailyDiamondPrice.Count > 0 && Refills.DailyEnergyFromDiamond.Count > 0;

    private static EnergyPopupRemoteData Refills => EnergyRemoteConfig.Current.EnergyPopupRemoteConfig.data;

    private static EnergyPopupSaveData SaveData => EnergyPopupSaveData.Current;

    public int GetEnergyAmountFromDiamond() => GetCurrentStepValue(Refills.DailyEnergyFromDiamond);

    public int GetDiamondAmount() => GetCurrentStepValue(Refills.EnergyDailyDiamondPrice);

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
            EnergyManager.Instance.EnergyController.IncrementEnergy(energy, EnergySource.Default);
            CurrencyType.Diamond.Pay(price, GameMode.MainGame, CurrencyActionSource.InLevel);
            var analytics = OmbreluxLogger.Current;
            analytics.DiamondSpent("energy_purchase", price);
            analytics.EnergyPurchasedByDiamond(energy, price, PurchasedEnergyCountToday + 1);
            SaveData.dailyEnergyFromDiamond++;
            return [(RewardType.Energy, energy)];
        });
    }

    /// <summary>Can be negative if the limit was lowered today.</summary>
    public int GetEnergyRWDailyRemainingAmount()
    {
        var placement = RwSourcesContainer.Current.AddEnergyV2;
        return placement.DailyLimit - AdData.Current.GetDataByGUID(placement.Guid).DailyCount;
    }

    private int GetCurrentStepValue(List<int> steps) => steps.Count == 0 ? 0 : steps[Math.Min(PurchasedEnergyCountToday, steps.Count - 1)];
}
