namespace Game.Integration;

/// <summary>Events for currencies, energy and ads.</summary>
public sealed partial class OmbreluxLogger
{
    public void DiamondEarned(string source, int amount) => Send("diamond_earned", $"{PlayerKeys} source:text amount:int", source, amount);

    public void DiamondSpent(string source, int amount) => Send("diamond_spent", $"{PlayerKeys} source:text amount:int", source, amount);

    public void EnergyEarned(string source, double amount) => Send("energy_earned", $"{PlayerKeys} source:text amount:double", source, amount);

    /// <summary>Sent when a level cannot start because the player is out of energy.</summary>
    public void EnergyLockedPlayer() => Send("energy_locked_player", $"{PlayerKeys} level_in_era:int", LevelInEra);

    public void EnergyPurchasedByDiamond(double energyAmount, double diamondPrice, int step) =>
        Send("energy_purchased", $"{PlayerKeys} energy_count:double diamond_count:double step:text", energyAmount, diamondPrice, step);

    /// <summary>Sent when the device clock differs too much from server time.</summary>
    public void TimeHackDetectEvent() => Send("time_hack_detected", PlayerKeys);

    public void AdsNotReady(string adType, string source) => Send("ad_is_not_ready", "ad_type:text source:text", adType, source);

    /// <summary>Sent after a rewarded ad has finished and granted its reward.</summary>
    public void RwCompleted(string source) => Send("rw_ad_completed", $"{PlayerKeys} source:text", source);
}
