namespace Game.Pass;

/// <summary>Manages quests. Rerolling has no effect until the season pass is implemented.</summary>
public sealed class QuestManager
{
    /// <summary>Replaces a quest with another of the same kind.</summary>
    public Quest? RerollQuest(Quest? quest) => quest;
}
