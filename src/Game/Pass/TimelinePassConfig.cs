using Engine;
using Game.Core;
using Game.Data;

namespace Game.Pass;

/// <summary>The season pass's quests, level costs and rewards.</summary>
[WarmUp("pass/season_pass")]
public sealed class TimelinePassConfig
{
    /// <summary>One set per day of the season.</summary>
    public List<QuestSet> SeasonalQuestSets = [];
    public QuestCollection DailyQuestCollection = new();
    public QuestCollection PremiumDailyQuestCollection = new();
    public float DailyQuestExperience;
    public float SeasonalQuestExperience;
    public List<IncreaseByLevelData> ExperienceValues = [];
    public List<IncreaseByLevelData> LevelUpgradeDiamondAmounts = [];
    public List<RewardStep> RewardSteps = [];

    /// <summary>The pool from which each reward beyond the last step is drawn.</summary>
    public List<RewardInfo> ExtraRewards = [];

    public static TimelinePassConfig Current => Tables.Get<TimelinePassConfig>("pass/season_pass");

    public static TimelinePassRemoteConfig RemoteConfig => Settings.Get<TimelinePassRemoteConfig>();

    /// <summary>The experience needed to leave a level.</summary>
    public float GetRequiredExperience(int level)
    {
        float required = IncreaseByLevelData.GetCumulativeValue(ExperienceValues, level, true);
        return required > 0 || ExperienceValues.Count == 0 ? required : IncreaseByLevelData.GetCumulativeValue(ExperienceValues, ExperienceValues[^1].maxLevel, true);
    }

    /// <summary>The diamond price of finishing a level.</summary>
    public float GetLevelPrice(int level) => IncreaseByLevelData.GetCumulativeValue(LevelUpgradeDiamondAmounts, level, true);
}
