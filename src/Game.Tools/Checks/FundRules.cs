using Game.Data;
using Game.Offers;

namespace Game.Tools;

/// <summary>The content rules that the funds of the mine and of the tower share.</summary>
internal static class FundRules
{
    public static IEnumerable<string> Check(FundConfig config, HashSet<string> products)
    {
        if (config.UnitsPerStep < 1 || config.TotalStepPerFund < 1)
        {
            yield return "UnitsPerStep and TotalStepPerFund must be positive.";
        }

        foreach (var (index, fund) in config.Funds.Index())
        {
            if (!products.Remove(fund.FundPremiumProduct))
            {
                yield return $"Funds[{index}].FundPremiumProduct is unknown or used twice.";
            }

            if (fund.RewardSteps.Count != config.TotalStepPerFund ||
                !fund.RewardSteps.SelectMany(static step => step.FreeRewards.Concat(step.PremiumRewards)).All(RewardFactory.CanGrant))
            {
                yield return $"Funds[{index}].RewardSteps needs {config.TotalStepPerFund} steps with rewards that a track can pay.";
            }
        }
    }
}
