using Game.Data;

namespace Game.Modes;

/// <summary>Save section: claim progress of the tower funds.</summary>
public sealed class TowerFundPersistentData : SaveableData
{
    /// <summary>Keyed by fund index.</summary>
    public Dictionary<int, TowerFundProgressPersistentData> ProgressData = [];
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public override string DataKey => "tower_fund_data";
}

public sealed class TowerFundProgressPersistentData
{
    public bool IsPremiumUser;

    /// <summary>Keyed by step index.</summary>
    public Dictionary<int, TowerFundStepStatus> TowerFundStepStatus = [];
    public bool activated;
    public StepStatus CompleteRewardStepStatus;
}

public sealed class TowerFundStepStatus
{
    public StepStatus FreeStepStatus;
    public StepStatus PremiumStepStatus;
}
