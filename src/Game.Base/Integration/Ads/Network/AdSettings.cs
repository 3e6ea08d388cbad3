namespace Game.Integration;

/// <summary>App key and ad unit ids for an external ad network. House ads don't need them.</summary>
public sealed class AdSettings
{
    public string NetworkKey = "";
    public string BannerUnit = "banner";
    public string InterstitialUnit = "interstitial";
    public string RewardedUnit = "rewarded";

    /// <summary>True to let the built-in network show the game's own banners and interstitials too, and to sell their removal.</summary>
    public bool ShowsHouseAds;

    /// <summary>Ad units with a high, a medium and no price floor. If empty, the single default unit is used.</summary>
    public List<string> InterstitialTiers = [], RewardedTiers = [];
}
