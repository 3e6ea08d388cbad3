using Game.Core;

namespace Game.Pass;

public enum QuestStatus
{
    Inactive,
    Active,
    Completed,
    Claimed,
}

public enum QuestLifetime
{
    None,
    Daily,
    Seasonal,
    Limitless,
}

public sealed class QuestData
{
    public SerializableGuid GUID;
    public QuestInfo QuestInfo = new();
    public QuestLifetime Lifetime;
    public QuestStatus Status;

    /// <summary>Progress towards the target, from 0 to 1.</summary>
    public float Progression;

    /// <summary>In UTC.</summary>
    public DateTime StartTime;
    public bool IsPremium;

    /// <summary>Levels completed while the quest was active.</summary>
    public int LevelCount;
}
