/*
 * Holds one record per fund, which MineFundController looks up by fund index and creates on
 * demand. Shared fund code sees a record only through IFundProgress, whose members map to the
 * saved fields.
 */
using Game.Data;
using Game.Offers;

namespace Game.Mine;

/// <summary>Save section: claim progress of the mine funds.</summary>
public sealed class MineFundPersistentData : SaveableData
{
    /// <summary>Keyed by fund index.</summary>
    public Dictionary<int, MineFundProgressPersistentData> ProgressData = [];
    public bool ConsecutivePremiumPurchase;
    public DateTime LastPremiumPurchaseTime;

    public static MineFundPersistentData Current => DataManager.Instance.GetSaveableData<MineFundPersistentData>();

    public override string DataKey => "mine_fund_data";
}

public sealed class MineFundProgressPersistentData : IFundProgress
{
    public bool IsPremiumUser;

    /// <summary>Keyed by step index.</summary>
    public Dictionary<int, FundStepStatus> MineFundStepStatus = [];
    public bool activated;

    /// <summary>
    /// Returned by reference, so a write through the interface lands in the saved field itself.
    /// </summary>
    ref bool IFundProgress.IsPremium => ref IsPremiumUser;

    ref bool IFundProgress.IsActivated => ref activated;

    Dictionary<int, FundStepStatus> IFundProgress.Steps => MineFundStepStatus;
}
