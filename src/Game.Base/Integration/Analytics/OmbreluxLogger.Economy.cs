using Game.Data;

namespace Game.Integration;

/// <summary>Events for currencies, energy, cards, equipment and the tower fund.</summary>
public sealed partial class OmbreluxLogger
{
    public void DiamondEarned(string source, int amount) => Send("diamond_earned", "@base source:text amount:int", source, amount);

    public void DiamondSpent(string source, int amount) => Send("diamond_spent", "@base source:text amount:int", source, amount);

    public void EnergyEarned(string source, double amount) => Send("energy_earned", "@base source:text amount:double", source, amount);

    /// <summary>Sent when a level cannot start because the player is out of energy.</summary>
    public void EnergyLockedPlayer() => Send("energy_locked_player", "@base level_in_era:int", LevelInEra);

    public void EnergyPurchasedByDiamond(double energyAmount, double diamondPrice, int step) =>
        Send("energy_purchased", "@base energy_count:double diamond_count:double step:text", energyAmount, diamondPrice, step);

    public void SendIdleUpgradeEvent(string upgradeType) => Send("idle_upgrade_used", "@base upgrade_type:text", upgradeType);

    public void SendButtonEvent(string source) => Send("button_tapped_" + source, "@base source:text", source);

    /// <summary>Sent when the device clock differs too much from server time.</summary>
    public void TimeHackDetectEvent() => Send("time_hack_detected", "@base");

    public void CardPurchased() => Send("card_purchased", "@base");

    public void CardUpgraded(string id, int level) => Send("card_upgraded", "@base id:text card_level:double", id, level);

    public void PurchaseAbility() => Send("ability_purchased", "@base");

    public void HeroItemPurchased(int itemCount, RarityQuality rarityQuality) =>
        Send("hero_item_purchased", "@base unique_item_count:int rarity:text", itemCount, rarityQuality.ToString());

    public void HeroItemUpgraded(int itemCount) => Send("hero_item_upgraded", "@base unique_item_count:int", itemCount);

    public void ChestOpened(string chestName) => Send("chest_opened", "@base chest_name:text", chestName);

    public void HeroItemMerged(RarityQuality rarityQuality) => Send("hero_item_merged", "@base rarity:text", rarityQuality.ToString());

    public void HeroItemSetActivated(string itemSetName) => Send("hero_item_set_activated", "@base item_set_name:text", itemSetName);

    public void TowerFundActivated(int fundIndex) => Send("tower_fund_activated", "fund:text @pet", fundIndex + 1);

    public void TowerFundStepUnlocked(int fundIndex, int stepIndex) =>
        Send("tower_fund_step_unlocked", "fund:text step:int @pet", fundIndex + 1, stepIndex + 1);

    public void TowerFundRewardClaimed(int fundIndex, int stepIndex, bool isPremiumReward) =>
        Send("tower_fund_reward_claimed", "fund:text step:int reward_type:text @pet", fundIndex + 1, stepIndex + 1, GetRewardTrackName(isPremiumReward));

    /// <param name="step">The number of unlocked steps.</param>
    public void TowerFundPremiumActivated(int fundIndex, int step) =>
        Send("tower_fund_premium_activated", "fund:text step:int @pet", fundIndex + 1, step);

    public void TowerFundClicked() => Send("tower_fund_clicked", "@base");

    private static string GetRewardTrackName(bool isPremium) => isPremium ? "paid" : "free";
}
