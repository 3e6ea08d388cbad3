namespace Game.Data;

/// <summary>The member names are sent to analytics.</summary>
public enum EnergySource
{
    Default,
    Card,
    EraComplete,
    TimelineComplete,
    IAP,
    RW,
    TimelinePass,
    chain_offer_free,
    one_plus_one_offer_free,
    TowerFund,
    MineFund,
}
