namespace Game;

/// <summary>The player's quests. There are no others to roll until the season pass exists.</summary>
public sealed class QuestManager
{
    /// <summary>Replace a quest by another one of its kind.</summary>
    public Quest? RerollQuest(Quest? quest) => quest;
}
