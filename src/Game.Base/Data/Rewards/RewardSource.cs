namespace Game.Data;

/// <summary>The feature that grants a reward.</summary>
public enum RewardSource
{
    Unset,
    TimelinePass,
    TowerFund,
    MineFund,
    IAPItem,
}
