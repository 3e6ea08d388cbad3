using System.Globalization;
using Game.Core;
using Game.Data;
using Game.Integration;

namespace Game.Extras;

/// <summary>More of the classes for advertisements.</summary>
public static class AdExtras
{
    extension(AdManager)
    {
        public static RwSourcesContainer RWSourcesContainer => RwSourcesContainer.Current;
    }

    extension(EnergyPurchasePopupController)
    {
        public static int DailyEnergyFromRW => EnergyRemoteConfig.Current.EnergyPopupRemoteConfig.data.DailyEnergyFromRW;
    }

    extension(AdRuntimeConfig config)
    {
        public float GetTimeSinceLastTimeAdDisplayed(float secondsSinceStart) => secondsSinceStart - config.lastTimeAdDisplayed;

        public void LogAdTimers()
        {
            VaskLogger.Log(string.Create(CultureInfo.InvariantCulture, $"Last time ad displayed: {config.lastTimeAdDisplayed}"), LogCategoryType.Ads);
            VaskLogger.Log($"Passed time since last ad : {(int)config.GetTimeSinceLastTimeAdDisplayed(AdRuntimeConfig.SecondsSinceStart)}", LogCategoryType.Ads);
        }
    }

    public static void Log(this RWAdSourceData data) =>
        VaskLogger.Log($"[Source:{data.Guid.ToHexString()},[Daily Count:{data.DailyCount},Free Count:{data.FreeCount}]", LogCategoryType.Ads);
}
