using Game.Data;

namespace Game.Offers;

/// <summary>One fund of a track.</summary>
public sealed class FundLevelConfig
{
    /// <summary>The id of the product that opens the premium lane.</summary>
    public string FundPremiumProduct = "";
    public List<RewardStep> RewardSteps = [];
}
