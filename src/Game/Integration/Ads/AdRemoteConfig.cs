/*
 * Holds the limits for showing interstitials, starting from built-in values that Init may replace
 * with remote ones. Each field is handed to RemoteConfig as the fallback for its key, so a new
 * setting needs both a sensible initial value and a line in Init.
 */
namespace Game;

/// <summary>When films may come between levels.</summary>
public sealed class AdRemoteConfig
{
    public int interstitialDisplayInterval = 180;
    public int interstitialFirstLevelToDisplay = 10;
    public int interstitialHoursToDisplay = 24;
    public int interstitialMinutesToDisplay = 30;
    public bool useLevelBasedInterstitialShowLogic = true;

    /// <summary>
    /// A repeated call passes the values stored by the previous one as fallbacks, not the initial
    /// values.
    /// </summary>
    public void Init()
    {
        interstitialDisplayInterval = RemoteConfig.GetInt("manual_interstitial_display_interval", interstitialDisplayInterval);
        interstitialFirstLevelToDisplay = RemoteConfig.GetInt("manual_interstitial_first_level_to_display", interstitialFirstLevelToDisplay);
        interstitialHoursToDisplay = RemoteConfig.GetInt("interstitial_hours_to_display", interstitialHoursToDisplay);
        interstitialMinutesToDisplay = RemoteConfig.GetInt("interstitial_minutes_to_display", interstitialMinutesToDisplay);
        useLevelBasedInterstitialShowLogic = RemoteConfig.GetBool("use_level_based_interstitial", useLevelBasedInterstitialShowLogic);
    }
}
