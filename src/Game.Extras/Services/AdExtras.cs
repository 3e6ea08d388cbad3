using System.Globalization;
using Game.Core;
using Game.Integration;

namespace Game.Extras;

/// <summary>More of <see cref="AdRuntimeConfig"/> and <see cref="RWAdSourceData"/>.</summary>
public static class AdExtras
{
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
