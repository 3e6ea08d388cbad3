namespace Game;

/// <summary>The mine as it was left.</summary>
public sealed class MineSystemPersistentData : SaveableData
{
    /// <summary>Rows that have scrolled away.</summary>
    public int TopRowIndex;
    public MineGridData MineGridData = new();
    public List<ChestRewardData> ClaimedChestRewardDatas = [];

    /// <summary>In UTC; the first date of all means that the mine was never entered.</summary>
    public DateTime NextPickaxeRegenerationStartTime;
    public int TotalPickaxeSpentCount;
    public int TotalDrillSpentCount;
    public int TotalDynamiteSpentCount;

    public override string DataKey => "mine_system_data";
}

/// <summary>A chest that was opened.</summary>
public sealed class ChestRewardData
{
    public int RewardIndex;

    /// <summary>The chest's row, counted from the top of the whole mine.</summary>
    public int ConfigRowPosition;
}
