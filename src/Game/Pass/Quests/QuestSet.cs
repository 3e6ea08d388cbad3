namespace Game.Pass;

/// <summary>The seasonal quests that arrive on one day of the season.</summary>
public sealed class QuestSet
{
    public List<QuestConfig> NormalQuestConfigs = [];
    public List<QuestConfig> PremiumQuestConfigs = [];

    public int Count => NormalQuestConfigs.Count + PremiumQuestConfigs.Count;
}
