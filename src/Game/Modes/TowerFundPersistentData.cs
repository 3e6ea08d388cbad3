namespace Game;

/// <summary>What the player has taken of the tower's reward tracks.</summary>
public sealed class TowerFundPersistentData : SaveableData
{
    /// <summary>By fund.</summary>
    public Dictionary<int, TowerFundProgressPersistentData> ProgressData = [];
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public override string DataKey => "tower_fund_data";
}

public sealed class TowerFundProgressPersistentData
{
    public bool IsPremiumUser;

    /// <summary>By step.</summary>
    public Dictionary<int, TowerFundStepStatus> TowerFundStepStatus = [];
    public bool activated;
    public StepStatus CompleteRewardStepStatus;
}

public sealed class TowerFundStepStatus
{
    public StepStatus FreeStepStatus;
    public StepStatus PremiumStepStatus;
}
