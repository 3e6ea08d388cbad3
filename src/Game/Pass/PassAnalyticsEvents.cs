using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Pass;

/// <summary>The analytics events of the season pass and its quests. Each starts with the season's dates; the pass number is always 1.</summary>
public static class PassAnalyticsEvents
{
    private const int PassNumber = 1;
    /// <summary>
    /// The space at the end parts the last date key from the first key that an event appends;
    /// without it the two would run together.
    /// </summary>
    private const string SeasonKeys = "battle_pass_start_date:text battle_pass_finish_date:text ";

    extension(OmbreluxLogger logger)
    {
        public void TimelinePassActivated(int step, int totalSteps, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_activated",
            SeasonKeys + "tier:int battle_pass_no:int total_steps:int @era:double",
            battlePassStartDate, battlePassFinishDate, step, PassNumber, totalSteps);

        // The source comes last in the parameters but third in the values, because its key follows
        // the two dates.
        public void TimelinePassStepUnlocked(int step, int isPremium, string battlePassStartDate, string battlePassFinishDate, string source) => logger.Send(
            "battle_pass_tier_unlocked",
            SeasonKeys + "source:text tier:int battle_pass_no:int golden_ticket_activated:int @era:double",
            battlePassStartDate, battlePassFinishDate, source, step, PassNumber, isPremium);

        // The key tier is the pass level and claimed_tier the step whose reward was taken, counted
        // from 1. At level 7, claiming the third step gives tier 7 and claimed_tier 3. The bool is
        // sent as the track name that GetRewardTrackName returns.
        public void TimelinePassRewardClaimed(int step, int claimedStep, bool isPremium, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_reward_claimed",
            SeasonKeys + "reward_type:text tier:int battle_pass_no:int claimed_tier:int @era:double",
            battlePassStartDate, battlePassFinishDate, GetRewardTrackName(isPremium), step, PassNumber, claimedStep);

        public void TimelinePassBankCompleted(int step, int isPremium, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_bank_completed",
            SeasonKeys + "tier:int battle_pass_no:int golden_ticket_activated:int @era:double",
            battlePassStartDate, battlePassFinishDate, step, PassNumber, isPremium);

        // The caller turns the consecutive purchase value into text, as its key is declared as
        // text.
        public void TimelinePassGoldenTicketActivated(
            int step, int totalSteps, string consecutivePurchase, string source, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_golden_ticket_activated",
            SeasonKeys + "consecutive_battle_pass_purchase:text source:text tier:int battle_pass_no:int total_steps:int @era:double",
            battlePassStartDate, battlePassFinishDate, consecutivePurchase, source, step, PassNumber, totalSteps);

        public void TimelinePassDeactivated(int step, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_deactivated",
            SeasonKeys + "tier:int battle_pass_no:int @era:double",
            battlePassStartDate, battlePassFinishDate, step, PassNumber);

        public void TimelinePassBankClaimed(
            int step, int isPremium, int count, string reward, double amount, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battlepass_bank_claimed",
            SeasonKeys + "reward:text step:text tier:int battle_pass_no:int golden_ticket_activated:int @era:double amount:double",
            battlePassStartDate, battlePassFinishDate, reward, count, step, PassNumber, isPremium, amount);

        public void TimelinePassQuestStart(string questId, string questType, int step, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_quest_start",
            SeasonKeys + "quest_id:text quest_type:text tier:int battle_pass_no:int @era:double",
            battlePassStartDate, battlePassFinishDate, questId, questType, step, PassNumber);

        // levelCount stands before step in the parameters but last in the values. Both are ints,
        // so the compiler wouldn't notice if they were mixed up.
        public void TimelinePassQuestEnd(
            string questId, string questType, int levelCount, int step, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_quest_end",
            SeasonKeys + "quest_id:text quest_type:text tier:int battle_pass_no:int level_count:int @era:double",
            battlePassStartDate, battlePassFinishDate, questId, questType, step, PassNumber, levelCount);

        public void TimelinePassQuestClaimed(
            string questId, string questType, int step, int isPremium, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_quest_claimed",
            SeasonKeys + "quest_id:text quest_type:text tier:int battle_pass_no:int golden_ticket_activated:int @era:double",
            battlePassStartDate, battlePassFinishDate, questId, questType, step, PassNumber, isPremium);

        // Takes the same keys as the quest start event, so only the event name tells the two
        // apart.
        public void QuestRerolled(string questId, string questType, int step, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "quest_reroll",
            SeasonKeys + "quest_id:text quest_type:text tier:int battle_pass_no:int @era:double",
            battlePassStartDate, battlePassFinishDate, questId, questType, step, PassNumber);

        public void TimelinePassSeasonEndOfferShown(int step, int isPremium, string battlePassStartDate, string battlePassFinishDate) => logger.Send(
            "battle_pass_season_end_offer_shown",
            SeasonKeys + "tier:int battle_pass_no:int golden_ticket_activated:int @era:double",
            battlePassStartDate, battlePassFinishDate, step, PassNumber, isPremium);
    }
}
