using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Player;

/// <summary>Buys an idle upgrade up to a level.</summary>
public sealed class IdleUpgradeCommand(
    int targetLevel,
    UpgradeCardDataSettings settings,
    PlayerData playerData,
    float price,
    CurrencyType currencyType,
    LevelData levelData)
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
        Apply();
        if (currencyType == CurrencyType.Diamond)
        {
            OmbreluxLogger.Current.DiamondSpent("idle_upgrade", (int)MathF.Round(price));
        }
        else if (currencyType == CurrencyType.IdleUpgradeToken)
        {
            playerData.IdleUpgradeTokenLastUsedToLevelIndex = levelData.globalLevelIndex;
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
        switch (settings.data.upgradeType)
        {
            case UpgradeType.FireRate:
                playerData.fireRate += settings.GetIncreaseValue(playerData.fireRateLevel, targetLevel);
                playerData.fireRateLevel = targetLevel;
                break;
            case UpgradeType.Range:
                playerData.range += settings.GetIncreaseValue(playerData.rangeLevel, targetLevel);
                playerData.rangeLevel = targetLevel;
                break;
            case UpgradeType.Income:
                playerData.incomeMultiplier += settings.GetIncreaseValue(playerData.incomeLevel, targetLevel);
                playerData.incomeLevel = targetLevel;
                break;
            case UpgradeType.TimeMachine:
                float thresholds = settings.GetIncreaseValue(playerData.TimeMachineLevel, targetLevel);
                playerData.TimeMachineXp += (int)MathF.Round(LevelManager.Instance.CurrentLevel!.TimeMachineManager.Threshold * thresholds);
                playerData.TimeMachineLevel = targetLevel;
                break;
            case UpgradeType.AddWarrior:
                playerData.AddPeopleLevel = targetLevel;
                break;
            case UpgradeType.Evolve:
                playerData.EvolveLevel = targetLevel;
                break;
        }
    }
}
