using static Game.Integration.OmbreluxLogger;

namespace Game.Integration;

/// <summary>Events for currencies, energy and ads.</summary>
public static class EconomyAnalyticsEvents
{
    extension(OmbreluxLogger logger)
    {
        public void DiamondEarned(string source, int amount) => logger.Send("diamond_earned", $"{PlayerKeys} source:text amount:int", source, amount);

        public void DiamondSpent(string source, int amount) => logger.Send("diamond_spent", $"{PlayerKeys} source:text amount:int", source, amount);

        public void EnergyEarned(string source, double amount) => logger.Send("energy_earned", $"{PlayerKeys} source:text amount:double", source, amount);

        /// <summary>Sent when a level cannot start because the player is out of energy.</summary>
        public void EnergyLockedPlayer() => logger.Send("energy_locked_player", $"{PlayerKeys} level_in_era:int", logger.LevelInEra);

        public void EnergyPurchasedByDiamond(double energyAmount, double diamondPrice, int step) =>
            logger.Send("energy_purchased", $"{PlayerKeys} energy_count:double diamond_count:double step:text", energyAmount, diamondPrice, step);

        /// <summary>Sent when the device clock differs too much from server time.</summary>
        public void TimeHackDetectEvent() => logger.Send("time_hack_detected", PlayerKeys);

        public void AdsNotReady(string adType, string source) => logger.Send("ad_is_not_ready", "ad_type:text source:text", adType, source);

        /// <summary>Sent after a rewarded ad has finished and granted its reward.</summary>
        public void RwCompleted(string source) => logger.Send("rw_ad_completed", $"{PlayerKeys} source:text", source);
    }
}
