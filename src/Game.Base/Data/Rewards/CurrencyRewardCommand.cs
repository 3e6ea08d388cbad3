/*
 * Pays a currency through CurrencyManager in a fixed order: Execute calls Grant, then
 * SendAnalytics, and returns what to display. Subclasses can override either step but not the
 * order, so analytics run only after Grant has returned without an exception.
 */
using Game.Core;

namespace Game.Data;

/// <summary>Grants a currency. The displayed amount excludes any income multiplier.</summary>
public class CurrencyRewardCommand(CurrencyType currencyType, float amount, RewardSource rewardSource, bool isMultiplied = true) : IRewardCommand
{
    protected CurrencyType CurrencyType { get; } = currencyType;

    protected float Amount { get; } = amount;

    protected RewardSource RewardSource { get; } = rewardSource;

    public (RewardType RewardType, float Amount, RewardSource RewardSource) Execute()
    {
        Grant();
        SendAnalytics();
        return (CurrencyType.AsRewardType(), Amount, RewardSource);
    }

    protected virtual void Grant()
    {
        var operation = new CurrencyOperationData(CurrencyType, Amount, GameMode.Any, RewardSource.AsCurrencyActionSource());
        // RewardFactory passes false for CommonKey, while its other currency rewards keep the
        // default and take the multiplied path.
        if (isMultiplied)
        {
            CurrencyManager.Instance.IncreaseCurrency(operation);
        }
        else
        {
            CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(operation);
        }
    }

    protected virtual void SendAnalytics()
    {
    }
}
