/*
 * Defines the saved state of talents and researches. A talent's record holds its level and status,
 * while each research has a record of its own with times, status and queue, linked by the talent's
 * key. Records without a configuration stay saved, but TalentManager creates no Talent for them.
 */
using Game.Core;
using Game.Data;

namespace Game.Progression;

public enum TalentStatus
{
    /// <summary>
    /// Being the zero value, this is the status of a new record.
    /// </summary>
    Locked,
    Active,
}

public enum ResearchStatus
{
    Inactive = 1,
    Active = 2,
    Completed = 3,
}

/// <summary>Save section: talents and research.</summary>
public sealed class TalentSystemPersistentData : SaveableData
{
    public List<TalentPersistentData> TalentPersistentDatas = [];
    public ResearchSystemData ResearchSystemData = new();

    public static TalentSystemPersistentData Current => DataManager.Instance.GetSaveableData<TalentSystemPersistentData>();

    public override string DataKey => "talent_system_data";

    /// <summary>
    /// Lookups take the first record with a key, so a second one would be ignored.
    /// </summary>
    public override void Repair(RepairLog log) => log.RemoveDuplicates(TalentPersistentDatas, static talent => talent.Key, "talents");
}

public sealed class TalentPersistentData
{
    public SerializableGuid Key;
    /// <summary>
    /// May exceed the configured maximum; Talent.Level caps it.
    /// </summary>
    public int TalentLevel;
    public TalentStatus Status;
}

public sealed class ResearchSystemData
{
    /// <summary>Every research ever started, including completed ones.</summary>
    public List<ResearchPersistentData> CurrentResearches = [];

    /// <summary>Completed, but not yet announced to the player.</summary>
    public List<ResearchPersistentData> JustCompletedResearches = [];
    public bool IsSecondResearchQueueActive;
    /// <summary>
    /// Equals DateTime.MinValue until it is first assigned.
    /// </summary>
    public DateTime ResearchQueueActivateTime;
}

public sealed class ResearchPersistentData
{
    public SerializableGuid TalentKey;

    /// <summary>In UTC.</summary>
    public DateTime StartTime;

    /// <summary>In UTC.</summary>
    public DateTime EndTime;
    public ResearchStatus Status = ResearchStatus.Inactive;
    [ValidRange(0, 1)] public int QueueIndex;
}
