namespace Game.Pass;

/// <summary>A pool from which daily quests are drawn.</summary>
public sealed class QuestCollection
{
    public List<QuestConfig> QuestConfigs = [];
}
