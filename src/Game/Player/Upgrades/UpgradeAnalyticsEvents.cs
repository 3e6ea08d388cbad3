using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Player;

/// <summary>The analytics events of the upgrades between runs.</summary>
public static class UpgradeAnalyticsEvents
{
    extension(OmbreluxLogger logger)
    {
        public void SendIdleUpgradeEvent(string upgradeType) => logger.Send("idle_upgrade_used", $"{PlayerKeys} upgrade_type:text", upgradeType);

        public void SendButtonEvent(string source) => logger.Send("button_tapped_" + source, $"{PlayerKeys} source:text", source);
    }
}
