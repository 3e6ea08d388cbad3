using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Player;

/// <summary>Buys an idle upgrade up to a level.</summary>
public sealed class IdleUpgradeCommand(int targetLevel, UpgradeCardDataSettings settings, float price, CurrencyType currencyType)
{
    private readonly EventBus<IdleUpgradeEventContext> _eventBus = EventBusManager.Instance.GetEventBus<IdleUpgradeEventContext>();

    /// <summary>The upgrade's name in analytics.</summary>
    public string Source { get; set; } = settings.data.upgradeType.ToString();

    /// <returns>False if the price is too high or the highest level is reached; nothing has changed then.</returns>
    public bool Execute()
    {
        if (!currencyType.CanPay(price) || IdleUpgradeRules.IsMaxLevel(settings, targetLevel - 1))
        {
            return false;
        }

        RewardGranter.Grant(Buy);
        return true;
    }

    private void Buy()
    {
        if (!PlayerData.Current.HasBoughtUpgrades())
        {
            LevelData.Current.StartPower = CrowdPower.Calculate();
        }

        Apply();
        if (currencyType == CurrencyType.Diamond)
        {
            OmbreluxLogger.Current.DiamondSpent("idle_upgrade", (int)MathF.Round(price));
        }
        else if (currencyType == CurrencyType.IdleUpgradeToken)
        {
            PlayerData.Current.IdleUpgradeTokenLastUsedToLevelIndex = LevelData.Current.globalLevelIndex;
        }

        var currencies = CurrencyManager.Instance;
        currencies.DecreaseCurrency(new CurrencyOperationData(currencyType, price, GameMode.MainGame, CurrencyActionSource.InLevel));
        currencies.ResetIncomeMultipliers();
        OmbreluxLogger.Current.SendIdleUpgradeEvent(Source);
        PlayerManager.ReportIdleUpgrade();
        _eventBus.Raise(new IdleUpgradeEventContext(GameMode.MainGame, settings.data.upgradeType, targetLevel));
    }

    private void Apply()
    {
        var player = PlayerData.Current;
        switch (settings.data.upgradeType)
        {
            case UpgradeType.FireRate:
                player.fireRate += settings.GetIncreaseValue(player.fireRateLevel, targetLevel);
                player.fireRateLevel = targetLevel;
                break;
            case UpgradeType.Range:
                player.range += settings.GetIncreaseValue(player.rangeLevel, targetLevel);
                player.rangeLevel = targetLevel;
                break;
            case UpgradeType.Income:
                player.incomeMultiplier += settings.GetIncreaseValue(player.incomeLevel, targetLevel);
                player.incomeLevel = targetLevel;
                break;
            case UpgradeType.TimeMachine:
                float thresholds = settings.GetIncreaseValue(player.TimeMachineLevel, targetLevel);
                player.TimeMachineXp += (int)MathF.Round(LevelManager.Instance.CurrentLevel!.TimeMachineManager.Threshold * thresholds);
                player.TimeMachineLevel = targetLevel;
                break;
            case UpgradeType.AddWarrior:
                player.AddPeopleLevel = targetLevel;
                break;
            case UpgradeType.Evolve:
                player.EvolveLevel = targetLevel;
                break;
        }
    }
}
