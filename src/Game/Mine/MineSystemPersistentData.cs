using Game.Data;

namespace Game.Mine;

/// <summary>Save section: the mine's grid and counters.</summary>
public sealed class MineSystemPersistentData : SaveableData
{
    /// <summary>The number of rows that have scrolled out of view.</summary>
    public int TopRowIndex;
    public MineGridData MineGridData = new();
    public List<ChestRewardData> ClaimedChestRewardDatas = [];

    /// <summary>In UTC. <see cref="DateTime.MinValue"/> means the mine has never been started.</summary>
    public DateTime NextPickaxeRegenerationStartTime;
    public int TotalPickaxeSpentCount;
    public int TotalDrillSpentCount;
    public int TotalDynamiteSpentCount;

    public static MineSystemPersistentData Current => DataManager.Instance.GetSaveableData<MineSystemPersistentData>();

    public override string DataKey => "mine_system_data";

    /// <summary>The lifetime counter of a tool.</summary>
    public ref int TotalSpent(CurrencyType tool) =>
        ref tool == CurrencyType.Pickaxe ? ref TotalPickaxeSpentCount : ref tool == CurrencyType.Drill ? ref TotalDrillSpentCount : ref TotalDynamiteSpentCount;
}

/// <summary>A chest that was opened.</summary>
public sealed class ChestRewardData
{
    public int RewardIndex;

    /// <summary>The chest's row, counted from the top of the whole mine.</summary>
    public int ConfigRowPosition;
}
