using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>Multiplies the coins of a finished run, for a video or for diamonds.</summary>
public static class LevelSuccessMultiplier
{
    public const CurrencyType Currency = CurrencyType.Coin;

    public static RWAdSource AdSource => RwSourcesContainer.Current.MultiplyCurrency;

    /// <summary>Holds the multiplier that a claim pays.</summary>
    public static RwMultiplyCurrencyCommandConfig Command => AdSource.GetCommandConfig<RwMultiplyCurrencyCommandConfig>();

    public static float DiamondPrice => Config.GetCurrentMultiplierDiamondAmount(PlayerData.Current.LevelSuccessMultiplyWithDiamondUsageCount);

    private static LevelSuccessPanelConfig Config => Settings.Get<LevelSuccessPanelConfig>();

    public static bool TryBuy()
    {
        float price = DiamondPrice;
        if (!CurrencyType.Diamond.CanPay(price))
        {
            return false;
        }

        RewardGranter.Grant(() =>
        {
            CurrencyManager.Instance.DecreaseCurrency(new(CurrencyType.Diamond, price, GameMode.MainGame, CurrencyActionSource.LevelComplete));
            PlayerData.Current.LevelSuccessMultiplyWithDiamondUsageCount++;
            new RWAdCommandExecutor().Execute(AdSource, sourceRect: null);
            GrantEnergy(EnergySource.RW);
        });
        AdManager.Instance.AdRuntimeConfig.lastTimeAdDisplayed = AdRuntimeConfig.SecondsSinceStart;
        OmbreluxLogger.Current.DiamondSpent("coin_multiply", (int)price);
        return true;
    }

    /// <summary>The energy that comes with every multiplication.</summary>
    public static void GrantEnergy(EnergySource source)
    {
        var energy = EnergyManager.Instance.EnergyController;
        if (energy.EnergyRemoteConfig.UseLevelEndClaimEnergyReward)
        {
            RewardGranter.Grant(() => energy.IncrementEnergy(Config.EnergyReward, source));
        }
    }
}
