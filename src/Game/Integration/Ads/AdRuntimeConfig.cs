using System.Globalization;
using Engine;

namespace Game;

/// <summary>What is known of the advertisements since the game started.</summary>
public sealed class AdRuntimeConfig
{
    /// <summary>The network can be used.</summary>
    public bool isSDKInitialized;
    public bool isBannerLoaded;

    /// <summary>When a film was shown or a video paid out, in seconds since the start; 0: not yet.</summary>
    public float lastTimeAdDisplayed;

    public static float SecondsSinceStart => (float)Time.Real;

    public void Init() => (isSDKInitialized, isBannerLoaded, lastTimeAdDisplayed) = (false, false, 0);

    public float GetTimeSinceLastTimeAdDisplayed(float secondsSinceStart) => secondsSinceStart - lastTimeAdDisplayed;

    public void LogAdTimers()
    {
        VaskLogger.Log(string.Create(CultureInfo.InvariantCulture, $"Last time ad displayed: {lastTimeAdDisplayed}"), LogCategoryType.Ads);
        VaskLogger.Log($"Passed time since last ad : {(int)GetTimeSinceLastTimeAdDisplayed(SecondsSinceStart)}", LogCategoryType.Ads);
    }
}
