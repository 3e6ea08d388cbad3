using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Levels;

/// <summary>Multiplies the coins of a finished run, for a video or for diamonds.</summary>
public static class LevelSuccessMultiplier
{
    public const CurrencyType Currency = CurrencyType.Coin;

    public static RWAdSource AdSource => RwSourcesContainer.Current.MultiplyCurrency;

    public static float DiamondPrice => Config.GetCurrentMultiplierDiamondAmount(PlayerData.Current.LevelSuccessMultiplyWithDiamondUsageCount);

    private static LevelSuccessPanelConfig Config => Settings.Get<LevelSuccessPanelConfig>();

    /// <summary>Sets what the next video pays.</summary>
    /// <returns>The coins that the multiplication adds to those of the run.</returns>
    public static float Offer(float multiplier)
    {
        var command = AdSource.GetCommandConfig<RwMultiplyCurrencyCommandConfig>();
        command.SetDynamicFields(Currency, CurrencyManager.Instance.GetCollectedAmountInLevel(Currency));
        command.multiplier = multiplier;
        return command.Money * (multiplier - 1);
    }

    /// <summary>Pays the same for diamonds.</summary>
    public static bool TryBuy(float multiplier)
    {
        float price = DiamondPrice;
        if (!CurrencyType.Diamond.CanPay(price))
        {
            return false;
        }

        Offer(multiplier);
        RewardGranter.Grant(() =>
        {
            CurrencyType.Diamond.Pay(price, GameMode.MainGame, CurrencyActionSource.LevelComplete);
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
