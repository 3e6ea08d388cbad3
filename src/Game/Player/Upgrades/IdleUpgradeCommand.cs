using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;

namespace Game.Player;

/// <summary>Buys one level of an idle upgrade.</summary>
public sealed class IdleUpgradeCommand(int targetLevel, UpgradeCardDataSettings settings, float price, CurrencyType currencyType)
{
    private UpgradeType Type => settings.data.upgradeType;

    /// <summary>An upgrade's level in the saved game.</summary>
    public static ref int GetSavedLevel(PlayerData player, UpgradeType type)
    {
        switch (type)
        {
            case UpgradeType.FireRate: return ref player.fireRateLevel;
            case UpgradeType.Range: return ref player.rangeLevel;
            case UpgradeType.Income: return ref player.incomeLevel;
            case UpgradeType.TimeMachine: return ref player.TimeMachineLevel;
            case UpgradeType.AddWarrior: return ref player.AddPeopleLevel;
            case UpgradeType.Evolve: return ref player.EvolveLevel;
            default: throw new ArgumentOutOfRangeException(nameof(type), type, null);
        }
    }

    /// <returns>False if the price is too high or the highest level is reached; nothing has changed then.</returns>
    public bool Execute()
    {
        if (!currencyType.CanPay(price) || settings.IsMaxLevel(targetLevel - 1))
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
            PlayerData.Current.IdleUpgradeTokenLastUsedToLevelIndex = LevelData.Current.globalLevelIndex;
        }

        currencyType.Pay(price, GameMode.MainGame, CurrencyActionSource.InLevel);
        CurrencyManager.Instance.ResetIncomeMultipliers();
        OmbreluxLogger.Current.SendIdleUpgradeEvent(Type.ToString());
        PlayerManager.ReportIdleUpgrade();
        EventBusManager.Raise(new IdleUpgradeEventContext(GameMode.MainGame, Type, targetLevel));
    }

    private void Apply()
    {
        var player = PlayerData.Current;
        float value = settings.GetIncreaseValue(targetLevel);
        GetSavedLevel(player, Type) = targetLevel;
        switch (Type)
        {
            case UpgradeType.FireRate:
                player.fireRate += value;
                break;
            case UpgradeType.Range:
                player.range += value;
                break;
            case UpgradeType.Income:
                player.incomeMultiplier += value;
                break;
            case UpgradeType.TimeMachine:
                player.TimeMachineXp += (long)MathF.Round(LevelManager.Instance.CurrentLevel!.TimeMachineManager.Threshold * value);
                break;
        }
    }
}
