using Engine;
using Game.Offers;

namespace Game.Modes;

/// <summary>The tower's funds; their unit is a floor.</summary>
public sealed class TowerFundConfig : FundConfig
{
    /// <summary>By fund index.</summary>
    public List<FundCompleteReward> CompleteRewards = [];

    public static TowerFundConfig Current => Tables.Get<TowerFundConfig>("modes/tower_fund");
}
