using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Offers;

public static class BlessingAnalyticsEvents
{
    extension(OmbreluxLogger logger)
    {
        public void BlessingIconTapped() => logger.Send("blessing_icon_tapped", "");

        public void BlessingPanelOpened() => logger.Send("blessing_panel_opened", "");

        public void BlessingPanelClosed() => logger.Send("blessing_panel_closed", "");

        public void BlessingActivated(int purchaseCount) => logger.Send("blessing_activated", $"{PlayerKeys} activated_count:int", purchaseCount);

        public void BlessingDeactivated() => logger.Send("blessing_deactivated", PlayerKeys);

        public void BlessingOfferStarted() => logger.Send("blessing_offer_started", PlayerKeys);

        public void BlessingLevel(int level, int step, bool autoBlessingActive) =>
            logger.Send("blessing_level", "main_level:text blessing_activated:text step:text", level, autoBlessingActive ? "True" : "False", step);
    }
}
