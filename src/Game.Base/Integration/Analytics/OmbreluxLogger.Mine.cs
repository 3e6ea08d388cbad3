/*
 * Reports what the player does in the mine, its funds and the talents, with each event going
 * through Send. TicketKeys and TalentKeys hold the key runs that several events share, so a change
 * to either alters all of those events at once. Values must follow the order of the keys, which in
 * the talent events differs from the order of the method's parameters. Both second queue events
 * meet in SendSecondQueue, which takes the dates as text.
 */
using System.Globalization;

namespace Game.Integration;

/// <summary>Events for the mine and talents. Talent tickets are reported as mine currencies, drills and dynamite as boosters.</summary>
public sealed partial class OmbreluxLogger
{
    /// <summary>
    /// The leading space separates these keys from whatever they are appended to, so callers add
    /// none. The two ticket values must directly follow the values of the preceding keys.
    /// </summary>
    private const string TicketKeys = " mine_currency_1:int mine_currency_2:int";
    /// <summary>
    /// Needs three values in this order: talent index, second queue status, talent level. Extra
    /// keys go after them with a leading space.
    /// </summary>
    private const string TalentKeys = "@mine talent_index:text second_queue_active_status:text talent_level:int";

    public void MineActivated() => Send("mine_activated", "@mine");

    public void TalentsActivated() => Send("talents_activated", "@mine");

    /// <summary>
    /// Drills fill booster1 and dynamite fills booster2. Both are ints, so swapping them would go
    /// unnoticed by the compiler and by the count check in BuildParams.
    /// </summary>
    public void MineEnterTapped(int pickaxeCount, int drillCount, int dynamiteCount, double mineCurrentDepth) => Send(
        "mine_enter_tapped",
        "@mine current_pickaxe_count:int booster1_count:int booster2_count:int mine_current_depth:double",
        pickaxeCount, drillCount, dynamiteCount, mineCurrentDepth);

    public void MineShopClicked() => Send("mine_shop_clicked", "@mine");

    /// <summary>
    /// The lifetime totals arrive as text and are sent as they are, while the other three are ints.
    /// The first key fragment ends with a space so that "pickaxe_spent" starts a new key after the
    /// join.
    /// </summary>
    public void MineBackButtonTapped(
        string lifetimePickaxeSpent, string lifetimeDrillSpent, string lifetimeDynamiteSpent, int pickaxeSpent, int drillSpent, int dynamiteSpent) => Send(
        "mine_back_button_tapped",
        "@mine lifetime_pickaxe_spent:text lifetime_booster1_spent:text lifetime_booster2_spent:text " +
        "pickaxe_spent:int booster1_spent:int booster2_spent:int",
        lifetimePickaxeSpent, lifetimeDrillSpent, lifetimeDynamiteSpent, pickaxeSpent, drillSpent, dynamiteSpent);

    public void OutOfPickaxeShowed() => Send("outof_pickaxe_popup_shown", "@mine");

    public void MineFundActivated(string fundIndex, int talentTicket1, int talentTicket2) =>
        Send("mine_fund_activated", "@mine fund:text" + TicketKeys, fundIndex, talentTicket1, talentTicket2);

    public void MineFundStepUnlocked(string fundIndex, int step, int talentTicket1, int talentTicket2) =>
        Send("mine_fund_step_unlocked", "@mine fund:text step:int" + TicketKeys, fundIndex, step, talentTicket1, talentTicket2);

    public void MineFundClick(int talentTicket1, int talentTicket2) =>
        Send("mine_fund_clicked", "@mine" + TicketKeys, talentTicket1, talentTicket2);

    /// <summary>
    /// The reward type sits between fund and step, so the values can't simply be copied from the
    /// other fund step events.
    /// </summary>
    public void MineFundRewardClaimed(string fundIndex, string rewardType, int step, int talentTicket1, int talentTicket2) =>
        Send("mine_fund_reward_claimed", "@mine fund:text reward_type:text step:int" + TicketKeys, fundIndex, rewardType, step, talentTicket1, talentTicket2);

    public void MineFundPremiumActivated(string fundIndex, int step, int talentTicket1, int talentTicket2) =>
        Send("mine_fund_premium_activated", "@mine fund:text step:int" + TicketKeys, fundIndex, step, talentTicket1, talentTicket2);

    public void TalentsTabTapped(string secondQueueActiveStatus, int talentTicket1, int talentTicket2) =>
        Send("talents_tab_tapped", "@mine second_queue_active_status:text" + TicketKeys, secondQueueActiveStatus, talentTicket1, talentTicket2);

    /// <summary>
    /// The parameters take the queue status before the talent index, but the keys want the index
    /// first, so the call swaps them. Both are strings, and passing them in parameter order would
    /// compile and put each under the other's key. The other talent events built on TalentKeys do
    /// the same.
    /// </summary>
    public void TalentClicked(string secondQueueActiveStatus, string talentIndex, int talentLevel, int talentTicket1, int talentTicket2) =>
        Send("talent_clicked", TalentKeys + TicketKeys, talentIndex, secondQueueActiveStatus, talentLevel, talentTicket1, talentTicket2);

    /// <summary>
    /// Carries no ticket counts, unlike the click before it and the start event after it, so
    /// TicketKeys is left out.
    /// </summary>
    public void TalentUpgradeTapped(string secondQueueActiveStatus, string talentIndex, int talentLevel) =>
        Send("talent_upgrade_tapped", TalentKeys, talentIndex, secondQueueActiveStatus, talentLevel);

    public void TalentUpgradeStarted(string secondQueueActiveStatus, string talentIndex, int talentLevel, int talentTicket1, int talentTicket2) =>
        Send("talent_upgrade_started", TalentKeys + TicketKeys, talentIndex, secondQueueActiveStatus, talentLevel, talentTicket1, talentTicket2);

    /// <summary>
    /// The elapsed time is passed on unconverted, so its unit is whatever the caller uses.
    /// </summary>
    public void TalentUpgradeCompleted(string secondQueueActiveStatus, string talentIndex, int talentLevel, int totalTimePassed) =>
        Send("talent_upgrade_completed", TalentKeys + " total_time_passed:int", talentIndex, secondQueueActiveStatus, talentLevel, totalTimePassed);

    public void TalentSpeedUpDiamond(string secondQueueActiveStatus, string talentIndex, int talentLevel, int diamondSpent) =>
        Send("talent_speed_up_diamond", TalentKeys + " diamond_spent:int", talentIndex, secondQueueActiveStatus, talentLevel, diamondSpent);

    public void TalentSpeedUpTicket(string secondQueueActiveStatus, string talentIndex, int talentLevel, int ticketSpent) =>
        Send("talent_speed_up_ticket", TalentKeys + " ticket_spent:int", talentIndex, secondQueueActiveStatus, talentLevel, ticketSpent);

    /// <summary>
    /// The dates go out exactly as the caller wrote them. To match the deactivation event they need
    /// the invariant culture's format.
    /// </summary>
    public void SecondQueueActivated(string startDate, string endDate, int mineDepth, int talentTicket1, int talentTicket2, double secondQueueNo) =>
        SendSecondQueue("second_queue_activated", startDate, endDate, mineDepth, talentTicket1, talentTicket2, secondQueueNo);

    /// <summary>Sends nothing if the queue was never activated.</summary>
    public void SecondQueueDeactivated(
        DateTime startDate, DateTime endDate, int mineDepth, int talentTicket1, int talentTicket2, double secondQueueNo)
    {
        // DateTime.MinValue, the default of DateTime, marks a queue that has no start date.
        if (startDate > DateTime.MinValue)
        {
            // The invariant culture keeps the text the same whatever the device's language. It
            // writes the month before the day and drops fractions of a second.
            string start = startDate.ToString(CultureInfo.InvariantCulture);
            string end = endDate.ToString(CultureInfo.InvariantCulture);
            SendSecondQueue("second_queue_deactivated", start, end, mineDepth, talentTicket1, talentTicket2, secondQueueNo);
        }
    }

    /// <summary>
    /// The queue number comes after the tickets, so its key is appended behind TicketKeys and needs
    /// its own leading space. The mine depth is sent under mine_total_depth.
    /// </summary>
    private void SendSecondQueue(
        string eventName, string startDate, string endDate, int mineDepth, int talentTicket1, int talentTicket2, double secondQueueNo) => Send(
        eventName,
        "@mine second_queue_start_date:text second_queue_finish_date:text mine_total_depth:int" + TicketKeys + " second_queue_no:double",
        startDate, endDate, mineDepth, talentTicket1, talentTicket2, secondQueueNo);
}
