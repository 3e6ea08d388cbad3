/*
 * Turns moments in the season pass into calls on the current OmbreluxLogger. Callers pass just
 * what is particular to the event; the level, step count, premium flag and season dates are read
 * from TimelinePassManager during the call. So the time of the call matters: an event sent before
 * a level or purchase is recorded reports the state before it. The event names and keys are in
 * PassAnalyticsEvents.
 */
using Game.Data;
using Game.Integration;

namespace Game.Pass;

/// <summary>Sends the pass's analytics events, which all carry the pass level and the season's dates.</summary>
internal static class PassAnalytics
{
    private static OmbreluxLogger Logger => OmbreluxLogger.Current;

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    /// <summary>
    /// A number rather than a bool, because the events declare their premium key as an int.
    /// </summary>
    private static int Premium => Pass.IsPremiumUser ? 1 : 0;

    private static int StepCount => Pass.TimelinePassConfig.RewardSteps.Count;

    private static string Start => TimelinePassManager.GetFormattedStartDate();

    private static string End => TimelinePassManager.GetFormattedEndDate();

    public static void SeasonStarted() => Logger.TimelinePassActivated(Pass.Level, StepCount, Start, End);

    public static void SeasonEnded() => Logger.TimelinePassDeactivated(Pass.Level, Start, End);

    public static void SeasonEndOfferShown() => Logger.TimelinePassSeasonEndOfferShown(Pass.Level, Premium, Start, End);

    public static void PremiumBought(string source) =>
        Logger.TimelinePassGoldenTicketActivated(Pass.Level, StepCount, Pass.ConsecutivePremiumPurchase.ToString(), source, Start, End);

    public static void StepUnlocked(string source) => Logger.TimelinePassStepUnlocked(Pass.Level, Premium, Start, End, source);

    /// <summary>
    /// Steps are counted from 0 in the code and from 1 in the event: claiming stepIndex 0 reports
    /// step 1.
    /// </summary>
    public static void RewardClaimed(int stepIndex, bool isPremium) => Logger.TimelinePassRewardClaimed(Pass.Level, stepIndex + 1, isPremium, Start, End);

    public static void BankCompleted() => Logger.TimelinePassBankCompleted(Pass.Level, Premium, Start, End);

    public static void BankClaimed(int count, RewardInfo reward) =>
        Logger.TimelinePassBankClaimed(Pass.Level, Premium, count, reward.RewardType.ToString(), reward.Amount, Start, End);

    public static void QuestStart(Quest quest) => Logger.TimelinePassQuestStart(Id(quest), quest.Lifetime.ToString(), Pass.Level, Start, End);

    public static void QuestEnd(Quest quest, int levelCount) => Logger.TimelinePassQuestEnd(Id(quest), quest.Lifetime.ToString(), levelCount, Pass.Level, Start, End);

    public static void QuestClaimed(Quest quest) => Logger.TimelinePassQuestClaimed(Id(quest), quest.Lifetime.ToString(), Pass.Level, Premium, Start, End);

    public static void QuestRerolled(Quest quest) => Logger.QuestRerolled(Id(quest), quest.Lifetime.ToString(), Pass.Level, Start, End);

    /// <summary>
    /// The id is built from the quest's info, not from its Key, so two quests with equal type,
    /// champion and target share an id.
    /// </summary>
    private static string Id(Quest quest) => QuestManager.GetQuestIdString(quest.Info);
}
