/*
 * Adds the talent events to OmbreluxLogger as extension methods, so that callers use them like its
 * own. Each one passes Send an event name, a text of "name:type" entries separated by spaces, and
 * then the values. The values must follow the order and types of the entries after MineKeys, for
 * which nothing is passed here. TalentAnalytics supplies the arguments for most of these events.
 */
using System.Globalization;
using Game.Integration;
using static Game.Mine.MineAnalyticsEvents;

namespace Game.Progression;

/// <summary>The analytics events of the talents, which carry the same player state as those of the mine.</summary>
public static class TalentAnalyticsEvents
{
    /// <summary>
    /// The index comes before the queue status here, while the methods below take the status first.
    /// Both are strings, so the compiler won't notice a swap: for talent "2-3" with the queue
    /// closed, the values must start with "2-3", "False".
    /// </summary>
    private const string TalentKeys = $"{MineKeys} talent_index:text second_queue_active_status:text talent_level:int";

    extension(OmbreluxLogger logger)
    {
        public void TalentsActivated() => logger.Send("talents_activated", MineKeys);

        // Builds its own key text, because TalentKeys would demand an index and a level, and a tab
        // has neither.
        public void TalentsTabTapped(string secondQueueActiveStatus, int talentTicket1, int talentTicket2) =>
            logger.Send("talents_tab_tapped", $"{MineKeys} second_queue_active_status:text" + TicketKeys, secondQueueActiveStatus, talentTicket1, talentTicket2);

        public void TalentClicked(string secondQueueActiveStatus, string talentIndex, int talentLevel, int talentTicket1, int talentTicket2) =>
            logger.Send("talent_clicked", TalentKeys + TicketKeys, talentIndex, secondQueueActiveStatus, talentLevel, talentTicket1, talentTicket2);

        public void TalentUpgradeTapped(string secondQueueActiveStatus, string talentIndex, int talentLevel) =>
            logger.Send("talent_upgrade_tapped", TalentKeys, talentIndex, secondQueueActiveStatus, talentLevel);

        public void TalentUpgradeStarted(string secondQueueActiveStatus, string talentIndex, int talentLevel, int talentTicket1, int talentTicket2) =>
            logger.Send("talent_upgrade_started", TalentKeys + TicketKeys, talentIndex, secondQueueActiveStatus, talentLevel, talentTicket1, talentTicket2);

        // The extra entry starts with a space, because TalentKeys ends without one and the two
        // names would otherwise run together.
        public void TalentUpgradeCompleted(string secondQueueActiveStatus, string talentIndex, int talentLevel, int totalTimePassed) =>
            logger.Send("talent_upgrade_completed", TalentKeys + " total_time_passed:int", talentIndex, secondQueueActiveStatus, talentLevel, totalTimePassed);

        public void TalentSpeedUpDiamond(string secondQueueActiveStatus, string talentIndex, int talentLevel, int diamondSpent) =>
            logger.Send("talent_speed_up_diamond", TalentKeys + " diamond_spent:int", talentIndex, secondQueueActiveStatus, talentLevel, diamondSpent);

        public void TalentSpeedUpTicket(string secondQueueActiveStatus, string talentIndex, int talentLevel, int ticketSpent) =>
            logger.Send("talent_speed_up_ticket", TalentKeys + " ticket_spent:int", talentIndex, secondQueueActiveStatus, talentLevel, ticketSpent);

        public void SecondQueueActivated(string startDate, string endDate, int mineDepth, int talentTicket1, int talentTicket2, double secondQueueNo) =>
            logger.SendSecondQueue("second_queue_activated", startDate, endDate, mineDepth, talentTicket1, talentTicket2, secondQueueNo);

        /// <summary>Sends nothing if the queue was never activated.</summary>
        public void SecondQueueDeactivated(
            DateTime startDate, DateTime endDate, int mineDepth, int talentTicket1, int talentTicket2, double secondQueueNo)
        {
            // An unset DateTime equals DateTime.MinValue, so a start date that was never assigned
            // ends here.
            if (startDate > DateTime.MinValue)
            {
                // The invariant culture keeps the text the same whatever language the device uses.
                string start = startDate.ToString(CultureInfo.InvariantCulture);
                string end = endDate.ToString(CultureInfo.InvariantCulture);
                logger.SendSecondQueue("second_queue_deactivated", start, end, mineDepth, talentTicket1, talentTicket2, secondQueueNo);
            }
        }

        // Shared by both queue events, so that their keys and the order of their six values can't
        // drift apart.
        private void SendSecondQueue(
            string eventName, string startDate, string endDate, int mineDepth, int talentTicket1, int talentTicket2, double secondQueueNo) => logger.Send(
            eventName,
            $"{MineKeys} second_queue_start_date:text second_queue_finish_date:text mine_total_depth:int" + TicketKeys + " second_queue_no:double",
            startDate, endDate, mineDepth, talentTicket1, talentTicket2, secondQueueNo);
    }
}
