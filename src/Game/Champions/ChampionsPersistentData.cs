using Game.Data;

namespace Game.Champions;

public enum ChampionGroup
{
    None,
    Ancient,
    Modern,
    Future,
}

/// <summary>Save section: owned champions and their slots.</summary>
public sealed class ChampionsPersistentData : SaveableData
{
    /// <summary>Keyed by slot index.</summary>
    public Dictionary<int, ChampionType> ActiveChampions = [];
    public Dictionary<ChampionGroup, int> ActiveChampionGroups = [];
    public List<ChampionPersistentData> ChampionPersistentDatas = [];
    public List<StatModification> StatModifications = [];
    public Dictionary<ChampionGroup, List<StatModification>> ChampionGroupStatModifications = [];

    /// <summary>Legacy field, migrated to <see cref="SlotStates"/>.</summary>
    public int UnlockedSlotCount = 1;
    public Dictionary<int, bool> SlotStates = new() { [0] = true, [1] = false, [2] = false };
    public bool IsSlotMigrationDone;

    public static ChampionsPersistentData Current => DataManager.Instance.GetSaveableData<ChampionsPersistentData>();

    public override string DataKey => "champion_save";

    public override void Repair(RepairLog log)
    {
        log.RemoveAll(ChampionPersistentDatas, static record => record.ChampionType == ChampionType.None, "unknown champions");
        log.RemoveDuplicates(ChampionPersistentDatas, static record => record.ChampionType, "champions");
        HashSet<ChampionType> unplaced = [.. ChampionPersistentDatas.Where(static record => record.IsUnlocked).Select(static record => record.ChampionType)];
        foreach (var (slot, type) in ActiveChampions.ToList())
        {
            if (!SlotStates.ContainsKey(slot) || !unplaced.Remove(type))
            {
                ActiveChampions.Remove(slot);
                log.Report($"{type} could not stand in slot {slot}");
            }
        }
    }

    public override void Migrate(Version pastVersion)
    {
        const int MaxSlots = 16; // bounds the loop if the saved count is corrupt
        for (int slot = 0; !IsSlotMigrationDone && slot < Math.Min(UnlockedSlotCount, MaxSlots); slot++)
        {
            SlotStates[slot] = true;
        }

        IsSlotMigrationDone = true;
    }
}

public sealed class ChampionPersistentData
{
    public ChampionType ChampionType;
    public bool IsUnlocked;
    [ValidRange(1, 99)] public int Level = 1;

    public static ChampionPersistentData CreateChampionPersistentData(ChampionType championType, bool isUnlocked, int level) =>
        new() { ChampionType = championType, IsUnlocked = isUnlocked, Level = level };
}
