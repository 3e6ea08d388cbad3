using Game.Data;

namespace Game.Mine;

/// <summary>Save section: claim progress of the mine funds.</summary>
public sealed class MineFundPersistentData : SaveableData
{
    /// <summary>Keyed by fund index.</summary>
    public Dictionary<int, MineFundProgressPersistentData> ProgressData = [];
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public override string DataKey => "mine_fund_data";
}

public sealed class MineFundProgressPersistentData
{
    public bool IsPremiumUser;

    /// <summary>Keyed by step index.</summary>
    public Dictionary<int, MineFundStepStatus> MineFundStepStatus = [];
    public bool activated;
}

public sealed class MineFundStepStatus
{
    public StepStatus FreeStepStatus;
    public StepStatus PremiumStepStatus;
}
