/*
 * Checks the season pass config and returns a message for each broken rule. Check gathers all
 * quests and rewards into flat sequences, turns every rule into a pair of a flag and a message,
 * and keeps the pairs whose flag is set. UnlocksAfterThePass supplies the rule for daily quests,
 * comparing unlock points from the feature table.
 */
using Engine;
using Game.Data;
using Game.Pass;

namespace Game.Tools;

internal sealed class PassContentRules : IContentRules
{
    private const string File = "tables/pass/season_pass.json";

    public IEnumerable<string> Check()
    {
        var config = TimelinePassConfig.Current;
        // Daily quests are kept apart from the seasonal ones because the unlock rule covers only
        // them, while the validity rule covers both kinds.
        var daily = config.DailyQuestCollection.QuestConfigs.Concat(config.PremiumDailyQuestCollection.QuestConfigs).ToList();
        var quests = daily.Concat(config.SeasonalQuestSets.SelectMany(static set => set.NormalQuestConfigs.Concat(set.PremiumQuestConfigs)));
        var rewards = config.RewardSteps.SelectMany(static step => step.FreeRewards.Concat(step.PremiumRewards)).Concat(config.ExtraRewards);
        (bool IsBroken, string Message)[] rules =
        [
            (config.DailyQuestCollection.QuestConfigs.Count == 0, "DailyQuestCollection is empty."),
            (config.PremiumDailyQuestCollection.QuestConfigs.Count == 0, "PremiumDailyQuestCollection is empty."),
            (config.ExtraRewards.Count == 0, "ExtraRewards is empty."),
            (!LevelRows.CoverAllLevels(config.ExperienceValues) || config.GetRequiredExperience(1) <= 0, "ExperienceValues must give every level a cost."),
            (!LevelRows.CoverAllLevels(config.LevelUpgradeDiamondAmounts), "LevelUpgradeDiamondAmounts must cover every level."),
            .. quests.Select(static quest => (!quest.QuestInfo.IsValid, $"The quest '{quest.QuestInfo.Name}' needs a QuestType and a TargetValue.")),
            .. daily.Select(static quest => (UnlocksAfterThePass(quest.QuestInfo), $"The daily quest '{quest.QuestInfo.Name}' needs a locked feature.")),
            .. rewards.Select(static reward => (!RewardFactory.CanGrant(reward), $"RewardType {reward.RewardType} can't be granted.")),
        ];
        // A flag of true means broken. Each message is already built by now, even for rules that
        // hold, so its text must not rely on the rule being broken.
        return rules.Where(static rule => rule.IsBroken).Select(static rule => $"{File}: {rule.Message}");
    }

    /// <summary>A daily quest lasts too briefly to wait for its feature.</summary>
    private static bool UnlocksAfterThePass(QuestInfo quest)
    {
        var unlocks = Tables.Get<FeatureUnlockRemoteConfig>("feature_unlocks").data.UnlockNavigationPanelLevels;
        // Matches the feature by its enum name and gives null when the table has no entry for it.
        TimeLineEraPair? GetUnlockPoint(NavigationState feature) => unlocks.Find(entry => entry?.NavigationStateName == $"{feature}")?.TimeLineEra;

        // A quest without a feature passes, and so does any quest when the pass itself has no
        // unlock point. A feature missing from the table is reported. Otherwise the limit is the
        // pass's timeline and era with the activation level: for timeline 1, era 3 and level 4 it
        // is (1, 3, 4). A feature unlocking exactly there passes, a later one doesn't.
        return quest.Feature is { } feature && GetUnlockPoint(NavigationState.TimelinePass) is { } pass &&
            (GetUnlockPoint(feature) is not { } point || point > new TimeLineEraPair(pass.Timeline, pass.Era, new TimelinePassRemoteConfig().data.ActivationEraLevel));
    }
}
