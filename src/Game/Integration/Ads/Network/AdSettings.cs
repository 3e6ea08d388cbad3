namespace Game;

/// <summary>What a network outside knows the game's advertisements by. The game's own need none of it.</summary>
public sealed class AdSettings
{
    public string NetworkKey = "";
    public string BannerUnit = "banner";
    public string InterstitialUnit = "interstitial";
    public string RewardedUnit = "rewarded";

    /// <summary>Three units that ask for a high, a middle and any price; empty: the one unit takes what it gets.</summary>
    public List<string> InterstitialTiers = [], RewardedTiers = [];
}
