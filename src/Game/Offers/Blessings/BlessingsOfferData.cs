using Game.Data;

namespace Game.Offers;

public sealed class BlessingsOfferData : BaseOfferData
{
    public List<BlessingSaveData> BlessingSaveDatas = [];
    public List<StatModification> ActiveStatModifications = [];
    public bool IsAutoBlessActive;
    public bool AutoBlessingCompensationRestored;

    /// <summary>In UTC.</summary>
    public DateTime AutoBlessingActivationTime;
    public int AutoBlessingPurchaseCount;
}

public sealed class BlessingSaveData
{
    public StatType StatType;
    public int BlessingLevel;

    /// <summary>Activations that count towards the next level.</summary>
    public int BlessingLevelProgress;
    public bool IsActive;

    /// <summary>Levels left until the blessing expires.</summary>
    public int RemainingConsumeAmount;
    public bool IsMaxLevel;

    public static BlessingSaveData CreateBlessingSaveData(
        StatType statType, int level, int progress, bool isActive, int remaining, bool isMaxLevel) =>
        new()
        {
            StatType = statType,
            BlessingLevel = level,
            BlessingLevelProgress = progress,
            IsActive = isActive,
            RemainingConsumeAmount = remaining,
            IsMaxLevel = isMaxLevel,
        };

    public BlessingSaveData GetCopy() => (BlessingSaveData)MemberwiseClone();
}
