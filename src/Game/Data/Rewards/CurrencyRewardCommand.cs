/*
 * Turns a promised reward into a balance change and, for some currencies, an analytics event.
 * Execute fixes the sequence, and subclasses replace only its two steps, Grant and Report. The
 * base Grant pays through CurrencyManager, with or without the income multiplier, while mine tools
 * go to the mine's own controller instead. The base Report does nothing, so a plain currency or a
 * mine tool is granted without a report from here.
 */
namespace Game;

/// <summary>Pays a currency. The player is shown the amount as it was promised, whatever a multiplier adds.</summary>
public class CurrencyRewardCommand(CurrencyType currencyType, float amount, RewardSource rewardSource, bool isMultiplied = true) : IRewardCommand
{
    protected CurrencyType CurrencyType { get; } = currencyType;

    protected float Amount { get; } = amount;

    protected RewardSource RewardSource { get; } = rewardSource;

    protected static OmbreluxLogger Analytics => OmbreluxIntegrationManager.Instance.OmbreluxLogger;

    public (RewardType RewardType, float Amount, RewardSource RewardSource) Execute()
    {
        Grant();
        Report();
        return (CurrencyType.AsRewardType(), Amount, RewardSource);
    }

    protected virtual void Grant()
    {
        var operation = new CurrencyOperationData(CurrencyType, Amount, GameMode.Any, RewardSource.AsCurrencyActionSource());
        if (isMultiplied)
        {
            // The multiplied sum that this returns is dropped: Execute and the reports keep using
            // Amount.
            CurrencyManager.Instance.IncreaseCurrency(operation);
        }
        else
        {
            CurrencyManager.Instance.IncreaseCurrencyNonMultiplier(operation);
        }
    }

    protected virtual void Report()
    {
    }
}

public sealed class DiamondRewardCommand(float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(CurrencyType.Diamond, amount, rewardSource)
{
    protected override void Report()
    {
        // Other sources are still reported, but as "unknown"; a new source needs its own case to
        // be told apart.
        string source = RewardSource switch
        {
            RewardSource.TimelinePass => "timeline_pass",
            RewardSource.TowerFund => "tower_fund",
            _ => "unknown",
        };
        // The cast cuts fractions, so 7.9 is reported as 7 although Grant passed on 7.9.
        Analytics.DiamondEarned(source, (int)Amount);
    }
}

/// <summary>Tokens and shards of champions.</summary>
public sealed class ChampionRewardCommand(CurrencyType currencyType, float amount, RewardSource rewardSource, bool isMultiplied)
    : CurrencyRewardCommand(currencyType, amount, rewardSource, isMultiplied)
{
    protected override void Report() => Analytics.ChampionsTokenClaimed(CurrencyType, Amount, RewardSource.AsCurrencyActionSource());
}

public sealed class PetEggRewardCommand(float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(CurrencyType.PetEgg, amount, rewardSource)
{
    protected override void Report() => PetShopUtils.TrySendEggClaimedEvent(CurrencyType, (int)Amount, RewardSource.ToString(), 0);
}

public sealed class MineToolRewardCommand(CurrencyType currencyType, float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(currencyType, amount, rewardSource)
{
    /// <summary>
    /// This replaces the base Grant, so neither CurrencyManager nor isMultiplied plays a part here.
    /// Amounts are cut to whole tools: 2.9 adds 2.
    /// </summary>
    protected override void Grant()
    {
        var tools = MineManager.Instance.MineCellEffectorsController;
        switch (CurrencyType)
        {
            case CurrencyType.Pickaxe:
                tools.AddPickaxe((int)Amount, updateImmediate: true);
                break;
            case CurrencyType.Drill:
                tools.AddDrill((int)Amount, updateImmediate: true);
                break;
            // Any type other than Pickaxe and Drill ends here and adds dynamite, so construct this
            // command only with mine tools.
            default:
                tools.AddDynamite((int)Amount, updateImmediate: true);
                break;
        }
    }
}
