using Game.Data;

namespace Game.Integration;

/// <summary>Remote settings for interstitial timing. Overrides of rewards and daily limits are written to the placements.</summary>
public sealed class AdRemoteConfig
{
    /// <summary>Minimum seconds between two interstitials.</summary>
    public int interstitialDisplayInterval = 30;
    public int interstitialFirstLevelToDisplay = 2;
    public int interstitialHoursToDisplay = 24;
    public int interstitialMinutesToDisplay = 30;

    /// <summary>True to start interstitials at a given level; false to start them a given time after install.</summary>
    public bool useLevelBasedInterstitialShowLogic = true;

    /// <summary>Shows the rewarded energy button in the legacy energy popup.</summary>
    public bool useAddEnergyRW;

    public void Init()
    {
        interstitialDisplayInterval = RemoteConfig.GetInt("manual_interstitial_display_interval", interstitialDisplayInterval);
        interstitialFirstLevelToDisplay = RemoteConfig.GetInt("manual_interstitial_first_level_to_display", interstitialFirstLevelToDisplay);
        interstitialHoursToDisplay = RemoteConfig.GetInt("interstitial_hours_to_display", interstitialHoursToDisplay);
        interstitialMinutesToDisplay = RemoteConfig.GetInt("interstitial_minutes_to_display", interstitialMinutesToDisplay);
        useLevelBasedInterstitialShowLogic = RemoteConfig.GetBool("use_level_based_interstitial", useLevelBasedInterstitialShowLogic);
        InitPlacements(RwSourcesContainer.Current);
        useAddEnergyRW = RemoteConfig.GetBool("use_add_energy_rw", useAddEnergyRW);
    }

    private static void InitPlacements(RwSourcesContainer placements)
    {
        InitLimit(placements.AddWarrior, "add_warrior_rw_daily_limit");
        InitLimit(placements.MultiplyCurrency, "level_end_wheel_multiplier_daily_limit");
        InitLimit(placements.AddEnergy, "add_energy_rw_daily_limit");
        var diamonds = placements.AddDiamond.GetCommandConfig<RwAddDiamondCommandConfig>();
        diamonds.DiamondAmount = RemoteConfig.GetInt("shop_rw_diamond_amount", diamonds.DiamondAmount);
        var energy = placements.AddEnergy.GetCommandConfig<RwAddEnergyCommandConfig>();
        energy.Amount = RemoteConfig.GetInt("add_energy_rw_amount", energy.Amount);

        // The new popup's video takes its values from the popup's own record.
        var refill = EnergyRemoteConfig.Current.EnergyPopupRemoteConfig.data;
        placements.AddEnergyV2.DailyLimit = refill.EnergyRWDailyLimit;
        placements.AddEnergyV2.GetCommandConfig<RwAddEnergyCommandConfig>().Amount = refill.DailyEnergyFromRW;
    }

    private static void InitLimit(RWAdSource placement, string key) => placement.DailyLimit = RemoteConfig.GetInt(key, placement.DailyLimit);
}
