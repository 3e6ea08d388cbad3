using Game.Data;
using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Champions;

public static class ChampionAnalyticsEvents
{
    private const string TokenKeys = "@champion_unlock_token:int @champion_upgrade_token:int";
    private const string ChampionKeys = $"champion_type:text {TokenKeys} {MoneyKeys}";
    private const string ChampionPriceKeys = $"champion_type:text source:text {TokenKeys} {MoneyKeys}";

    extension(OmbreluxLogger logger)
    {
        public void ChampionsActivated() => logger.Send("champions_activated", MoneyKeys);

        public void ChampionsTabClicked() => logger.Send("champions_tab_clicked", $"{TokenKeys} {MoneyKeys}");

        public void ChampionUnlocked(ChampionType championType, double unlockTokenAmount, double diamondAmount) =>
            logger.Send("champion_unlocked", ChampionPriceKeys, championType.ToString(), GetUnlockSourceStr(unlockTokenAmount, diamondAmount));

        public void ChampionUnlockButtonClicked(ChampionType championType, double unlockTokenAmount, double diamondAmount) =>
            logger.Send("champion_unlock_clicked", ChampionPriceKeys, championType.ToString(), GetUnlockSourceStr(unlockTokenAmount, diamondAmount));

        public void ChampionUpgraded(ChampionType championType, int level) =>
            logger.Send("champion_upgraded", $"champion_type:text {TokenKeys} upgrade_count:int {MoneyKeys}", championType.ToString(), level);

        public void ChampionInventoryViewClicked(ChampionType championType) => logger.Send("champion_clicked", ChampionKeys, championType.ToString());

        public void ChampionEquipButtonClicked(ChampionType championType) => logger.Send("champion_equip_clicked", ChampionKeys, championType.ToString());

        public void ChampionUnlockDialogExitClicked(ChampionType championType) =>
            logger.Send("champions_tap_to_close_clicked", ChampionKeys, championType.ToString());

        public void ChampionEquipped(ChampionType championType, int slotIndex) =>
            logger.Send("champion_equipped", $"champion_type:text {TokenKeys} slot:int {MoneyKeys}", championType.ToString(), slotIndex + 1);

        /// <summary>Sends nothing for the first slot, which starts unlocked.</summary>
        public void ChampionSlotUnlocked(int slotIndex, string source)
        {
            if (slotIndex != 0)
            {
                logger.Send("champion_slot_unlocked", $"source:text {TokenKeys} slot:int {MoneyKeys}", source, slotIndex + 1);
            }
        }

        public void ChampionsTokenClaimed(CurrencyType currencyType, float amount, CurrencyActionSource source)
        {
            var champion = ChampionsManager.Instance.Config.Champions.Find(candidate => candidate.ShardType == currencyType);
            logger.Send(
                "champions_token_claimed",
                $"token_type:text champion_type:text source:text {TokenKeys} amount:int {MoneyKeys}",
                champion == null ? currencyType.ToString() : "ChampionShard",
                (champion?.ChampionType ?? ChampionType.None).ToString(),
                source.ToString(),
                MathF.Round(amount));
        }
    }

    private static string GetUnlockSourceStr(double unlockTokenAmount, double diamondAmount) => (unlockTokenAmount > 0, diamondAmount > 0) switch
    {
        (true, true) => "unlock_token_and_diamond",
        (false, true) => "diamond_only",
        (true, false) => "unlock_token_only",
        _ => "not_unlocked",
    };
}
