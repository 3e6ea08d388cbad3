namespace Game;

/// <summary>What the player has taken of the mine's reward tracks.</summary>
public sealed class MineFundPersistentData : SaveableData
{
    /// <summary>By fund.</summary>
    public Dictionary<int, MineFundProgressPersistentData> ProgressData = [];
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public override string DataKey => "mine_fund_data";
}

public sealed class MineFundProgressPersistentData
{
    public bool IsPremiumUser;

    /// <summary>By step.</summary>
    public Dictionary<int, MineFundStepStatus> MineFundStepStatus = [];
    public bool activated;
}

public sealed class MineFundStepStatus
{
    public StepStatus FreeStepStatus;
    public StepStatus PremiumStepStatus;
}
