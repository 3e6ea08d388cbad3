using Game.Data;
using Game.Pass;

namespace Game.Tools;

internal sealed class PassContentRules : IContentRules
{
    private const string File = "tables/pass/season_pass.json";

    /// <summary>Quests for features that unlock after the pass; a daily quest lasts too briefly to wait for them.</summary>
    private static readonly QuestType[] _lateQuests =
        [QuestType.DungeonComplete, QuestType.TowerLevelComplete, QuestType.CollectPet, QuestType.LevelUpPet, QuestType.UsePetBuild];

    public IEnumerable<string> Check()
    {
        var config = TimelinePassConfig.Current;
        var daily = config.DailyQuestCollection.QuestConfigs.Concat(config.PremiumDailyQuestCollection.QuestConfigs).ToList();
        var quests = daily.Concat(config.SeasonalQuestSets.SelectMany(static set => set.NormalQuestConfigs.Concat(set.PremiumQuestConfigs)));
        var rewards = config.RewardSteps.SelectMany(static step => step.FreeRewards.Concat(step.PremiumRewards)).Concat(config.ExtraRewards);
        (bool IsBroken, string Message)[] rules =
        [
            (config.DailyQuestCollection.QuestConfigs.Count == 0, "DailyQuestCollection is empty."),
            (config.PremiumDailyQuestCollection.QuestConfigs.Count == 0, "PremiumDailyQuestCollection is empty."),
            (config.ExtraRewards.Count == 0, "ExtraRewards is empty."),
            (!LevelTable.CoversAllLevels(config.ExperienceValues) || config.GetRequiredExperience(1) <= 0, "ExperienceValues must give every level a cost."),
            (!LevelTable.CoversAllLevels(config.LevelUpgradeDiamondAmounts), "LevelUpgradeDiamondAmounts must cover every level."),
            .. quests.Select(static quest => (!quest.QuestInfo.IsValid, $"The quest '{quest.QuestInfo.Name}' needs a QuestType and a TargetValue.")),
            .. daily.Select(static quest => (_lateQuests.Contains(quest.QuestInfo.QuestType), $"The daily quest '{quest.QuestInfo.Name}' needs a locked feature.")),
            .. rewards.Select(static reward => (!RewardFactory.CanGrant(reward), $"RewardType {reward.RewardType} can't be granted.")),
        ];
        return rules.Where(static rule => rule.IsBroken).Select(static rule => $"{File}: {rule.Message}");
    }
}
