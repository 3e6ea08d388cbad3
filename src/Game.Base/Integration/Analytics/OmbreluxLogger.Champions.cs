/*
 * Turns champion actions into analytics events. Each method passes Send an event name, a key list
 * and one value for each typed key, in the same order; keys that start with @ take no argument
 * here. A change to a key list therefore needs the same change in the arguments. Slots are sent
 * counting from 1.
 */
using Game.Champions;
using Game.Data;

namespace Game.Integration;

public sealed partial class OmbreluxLogger
{
    private const string ChampionKeys = "champion_type:text @tokens @tail";
    private const string ChampionPriceKeys = "champion_type:text source:text @tokens @tail";

    public void ChampionsActivated() => Send("champions_activated", "@tail");

    public void ChampionsTabClicked() => Send("champions_tab_clicked", "@tokens @tail");

    /// <summary>
    /// The two amounts are not sent; they only choose the source text.
    /// </summary>
    public void ChampionUnlocked(ChampionType championType, double unlockTokenAmount, double diamondAmount) =>
        Send("champion_unlocked", ChampionPriceKeys, championType.ToString(), GetUnlockSourceStr(unlockTokenAmount, diamondAmount));

    public void ChampionUnlockButtonClicked(ChampionType championType, double unlockTokenAmount, double diamondAmount) =>
        Send("champion_unlock_clicked", ChampionPriceKeys, championType.ToString(), GetUnlockSourceStr(unlockTokenAmount, diamondAmount));

    /// <summary>
    /// The level is sent under the key upgrade_count.
    /// </summary>
    public void ChampionUpgraded(ChampionType championType, int level) =>
        Send("champion_upgraded", "champion_type:text @tokens upgrade_count:int @tail", championType.ToString(), level);

    public void ChampionInventoryViewClicked(ChampionType championType) => Send("champion_clicked", ChampionKeys, championType.ToString());

    public void ChampionEquipButtonClicked(ChampionType championType) => Send("champion_equip_clicked", ChampionKeys, championType.ToString());

    public void ChampionUnlockDialogExitClicked(ChampionType championType) =>
        Send("champions_tap_to_close_clicked", ChampionKeys, championType.ToString());

    /// <summary>
    /// Slot index 0 is sent as slot 1.
    /// </summary>
    public void ChampionEquipped(ChampionType championType, int slotIndex) =>
        Send("champion_equipped", "champion_type:text @tokens slot:int @tail", championType.ToString(), slotIndex + 1);

    /// <summary>Sends nothing for the first slot, which starts unlocked.</summary>
    public void ChampionSlotUnlocked(int slotIndex, string source)
    {
        if (slotIndex != 0)
        {
            Send("champion_slot_unlocked", "source:text @tokens slot:int @tail", source, slotIndex + 1);
        }
    }

    public void ChampionsTokenClaimed(CurrencyType currencyType, float amount, CurrencyActionSource source)
    {
        // A currency that is some champion's shard is sent as "ChampionShard" with that champion's
        // type; other currencies are sent by name with champion type None.
        // ChampionsManager.Instance must exist by then.
        var champion = ChampionsManager.Instance.Config.Champions.Find(candidate => candidate.ShardType == currencyType);
        Send(
            "champions_token_claimed",
            "token_type:text champion_type:text source:text @tokens amount:int @tail",
            champion == null ? currencyType.ToString() : "ChampionShard",
            (champion?.ChampionType ?? ChampionType.None).ToString(),
            source.ToString(),
            RoundToEven(amount));
    }

    /// <summary>
    /// Only amounts above zero count: 30 tokens and 0 diamonds give unlock_token_only, while two
    /// zeros give not_unlocked.
    /// </summary>
    private static string GetUnlockSourceStr(double unlockTokenAmount, double diamondAmount) => (unlockTokenAmount > 0, diamondAmount > 0) switch
    {
        (true, true) => "unlock_token_and_diamond",
        (false, true) => "diamond_only",
        (true, false) => "unlock_token_only",
        _ => "not_unlocked",
    };
}
