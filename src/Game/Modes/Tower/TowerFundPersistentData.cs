using Game.Data;
using Game.Offers;

namespace Game.Modes;

/// <summary>Save section: claim progress of the tower funds.</summary>
public sealed class TowerFundPersistentData : SaveableData
{
    /// <summary>Keyed by fund index.</summary>
    public Dictionary<int, TowerFundProgressPersistentData> ProgressData = [];
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public static TowerFundPersistentData Current => DataManager.Instance.GetSaveableData<TowerFundPersistentData>();

    public override string DataKey => "tower_fund_data";
}

public sealed class TowerFundProgressPersistentData : IFundProgress
{
    public bool IsPremiumUser;

    /// <summary>Keyed by step index.</summary>
    public Dictionary<int, FundStepStatus> TowerFundStepStatus = [];
    public bool activated;

    /// <summary>Claimed or not: whether the reward can be claimed follows from the progress. Older versions also saved Claimable.</summary>
    public StepStatus CompleteRewardStepStatus;

    ref bool IFundProgress.IsPremium => ref IsPremiumUser;

    ref bool IFundProgress.IsActivated => ref activated;

    Dictionary<int, FundStepStatus> IFundProgress.Steps => TowerFundStepStatus;
}
