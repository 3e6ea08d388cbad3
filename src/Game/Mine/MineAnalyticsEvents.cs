/*
 * Extends the logger with one method per mine event. Each builds a key list of space-separated
 * name:type entries and passes its values in the same order. Keys that start with @ come first and
 * get no value from these methods, so values line up with the keys after them. When adding a key,
 * add its argument at the same place.
 */
using Game.Integration;

namespace Game.Mine;

/// <summary>The analytics events of the mine. Talent tickets are reported as mine currencies, drills and dynamite as boosters.</summary>
public static class MineAnalyticsEvents
{
    public const string MineKeys = "@era:double @timeline:int @hard_currency:double @soft_currency:double";
    /// <summary>
    /// Starts with a space because it is appended directly to another key list.
    /// </summary>
    public const string TicketKeys = " mine_currency_1:int mine_currency_2:int";

    extension(OmbreluxLogger logger)
    {
        public void MineActivated() => logger.Send("mine_activated", MineKeys);

        public void MineEnterTapped(int pickaxeCount, int drillCount, int dynamiteCount, double mineCurrentDepth) => logger.Send(
            "mine_enter_tapped",
            $"{MineKeys} current_pickaxe_count:int booster1_count:int booster2_count:int mine_current_depth:double",
            pickaxeCount, drillCount, dynamiteCount, mineCurrentDepth);

        public void MineShopClicked() => logger.Send("mine_shop_clicked", MineKeys);

        // Both groups run pickaxe, drill, dynamite. The lifetime totals are sent as text, the
        // other three counts as whole numbers.
        public void MineBackButtonTapped(
            string lifetimePickaxeSpent, string lifetimeDrillSpent, string lifetimeDynamiteSpent, int pickaxeSpent, int drillSpent, int dynamiteSpent) => logger.Send(
            "mine_back_button_tapped",
            $"{MineKeys} lifetime_pickaxe_spent:text lifetime_booster1_spent:text lifetime_booster2_spent:text " +
            "pickaxe_spent:int booster1_spent:int booster2_spent:int",
            lifetimePickaxeSpent, lifetimeDrillSpent, lifetimeDynamiteSpent, pickaxeSpent, drillSpent, dynamiteSpent);

        public void OutOfPickaxeShowed() => logger.Send("outof_pickaxe_popup_shown", MineKeys);

        public void MineFundActivated(string fundIndex, int talentTicket1, int talentTicket2) =>
            logger.Send("mine_fund_activated", $"{MineKeys} fund:text" + TicketKeys, fundIndex, talentTicket1, talentTicket2);

        // For fund "1", step 3, 40 and 7 tickets, the values fill fund, step, mine_currency_1 and
        // mine_currency_2 in that order.
        public void MineFundStepUnlocked(string fundIndex, int step, int talentTicket1, int talentTicket2) =>
            logger.Send("mine_fund_step_unlocked", $"{MineKeys} fund:text step:int" + TicketKeys, fundIndex, step, talentTicket1, talentTicket2);

        public void MineFundClick(int talentTicket1, int talentTicket2) =>
            logger.Send("mine_fund_clicked", MineKeys + TicketKeys, talentTicket1, talentTicket2);

        // The reward type goes before the step, unlike the parameter order of the controller's
        // ReportRewardClaimed.
        public void MineFundRewardClaimed(string fundIndex, string rewardType, int step, int talentTicket1, int talentTicket2) =>
            logger.Send("mine_fund_reward_claimed", $"{MineKeys} fund:text reward_type:text step:int" + TicketKeys, fundIndex, rewardType, step, talentTicket1, talentTicket2);

        // The controller passes the number of unlocked steps as the step here, not a step's index.
        public void MineFundPremiumActivated(string fundIndex, int step, int talentTicket1, int talentTicket2) =>
            logger.Send("mine_fund_premium_activated", $"{MineKeys} fund:text step:int" + TicketKeys, fundIndex, step, talentTicket1, talentTicket2);
    }
}
