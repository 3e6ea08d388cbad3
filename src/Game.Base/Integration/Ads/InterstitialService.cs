using System.Globalization;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Decides whether to show an interstitial when the player leaves a level.</summary>
public sealed class InterstitialService(AdRuntimeConfig adRuntimeConfig)
{
    /// <summary>New players get a grace period without interstitials, measured in levels or in time since install.</summary>
    internal static bool IsGracePeriodOver => RemoteConfig.useLevelBasedInterstitialShowLogic
        ? LevelData.Current.globalLevelIndex >= RemoteConfig.interstitialFirstLevelToDisplay
        : TimeSinceInstall > TimeSpan.FromMinutes(RemoteConfig.interstitialMinutesToDisplay);

    private static AdRemoteConfig RemoteConfig => Settings.Get<AdRemoteConfig>();

    private static TimeSpan TimeSinceInstall =>
        (GameClock.Now - Time.ToUtc(AppUsageData.Current.firstInstallTime)).Duration();

    public void Init() => PavlorAdvertisementManager.OnPavlorAdsInterstitialShownEvent += OnShown;

    public void Exit() => PavlorAdvertisementManager.OnPavlorAdsInterstitialShownEvent -= OnShown;

    /// <summary>Shows an interstitial if one is due and loaded.</summary>
    public void Trigger()
    {
        if (IsInterConditionsMet() && AdData.Current.isAdsEnabled)
        {
            Show();
        }
    }

    public void Show()
    {
        if (IsIntegrationReady())
        {
            PavlorAdvertisementManager.Instance.ShowInterstitial(InterstitialAdSource.LevelComplete);
        }
    }

    public bool IsIntegrationReady() => adRuntimeConfig.isSDKInitialized && PavlorAdvertisementManager.Instance.IsInterstitialReady();

    public bool IsInterConditionsMet()
    {
        string hours = TimeSinceInstall.TotalHours.ToString(CultureInfo.InvariantCulture);
        VaskLogger.Log("Time Difference since install in hours: " + hours, LogCategoryType.Ads);
        return IsTimerReady(AdRuntimeConfig.SecondsSinceStart) && IsGracePeriodOver;
    }

    /// <summary>True before the first ad, and afterwards once less than a second of the interval remains.</summary>
    public bool IsTimerReady(float secondsSinceStart)
    {
        float interval = RemoteConfig.interstitialDisplayInterval;
        float last = adRuntimeConfig.lastTimeAdDisplayed;
        return (secondsSinceStart < interval && last == 0) || (int)(last - secondsSinceStart + interval) < 1;
    }

    private void OnShown() => adRuntimeConfig.lastTimeAdDisplayed = AdRuntimeConfig.SecondsSinceStart;
}
