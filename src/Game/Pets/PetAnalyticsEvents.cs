/*
 * Defines the pet events as extension methods on the logger, so callers write them as if they were
 * its own. Each method sends an event name, a string of keys written as name:type, and the values
 * for those keys. Values are matched by position, so a key and its argument must be added, moved
 * or removed together. Keys that begin with @ get no argument here; PetState supplies values under
 * the same names.
 */
using Game.Data;
using Game.Integration;
using static Game.Integration.OmbreluxLogger;

namespace Game.Pets;

public static class PetAnalyticsEvents
{
    /// <summary>
    /// Shared by most pet events; a name changed here must also change in PetState.
    /// </summary>
    public const string Keys = $"@food:int @egg:int @build_token:int {MoneyKeys}";
    public const string CardKey = "@pet_monthly_card_activated:text";

    extension(OmbreluxLogger logger)
    {
        public void PetsActivated() => logger.Send("pets_activated", PlayerKeys);

        public void PetsTabClicked() => logger.Send("pets_tab_clicked", PlayerKeys);

        public void PetClicked(PetType petType) => logger.Send("pets_clicked", $"pet_type:text {Keys}", petType.ToString());

        public void PetUnlocked(PetType petType, string source) => logger.Send("pet_unlocked", $"pet_type:text source:text {Keys}", petType.ToString(), source);

        // The count goes before the source, following the key string and not the parameter list.
        public void EggClaimed(string source, int amount, double diamondPrice) =>
            logger.Send("egg_claimed", $"egg_count:int source:text diamond_price:double {Keys}", amount, source, diamondPrice);

        // The level is the first parameter but the last value, because its key stands last.
        public void EggOpened(int petSummonLevel, PetType petType, RarityQuality rarity) =>
            logger.Send("egg_opened", $"pet_type:text rarity:text pet_summon_level:text {Keys}", petType.ToString(), rarity.ToString(), petSummonLevel);

        public void PetShopClicked() => logger.Send("pet_shop_clicked", PlayerKeys);

        public void PetBuildTabClicked() => logger.Send("pet_build_tab_clicked", PlayerKeys);

        // Sent counting from 1: slot index 0 is reported as 1.
        public void PetSlotUnlocked(int slotIndex) => logger.Send("pet_slot_unlocked", $"slot:int {Keys}", slotIndex + 1);

        // The slot key follows the shared keys, yet its value comes third, since those keys take
        // no argument. The index is sent as given, without adding 1.
        public void PetEquipped(int equippedSlotIndex, PetType petType, RarityQuality rarity) =>
            logger.Send("pet_equipped", $"pet_type:text rarity:text {Keys} equipped_slot:int", petType.ToString(), rarity.ToString(), equippedSlotIndex);

        public void PetUpgraded(int upgradedLevel, PetType petType, RarityQuality rarity) =>
            logger.Send("pet_upgraded", $"pet_type:text rarity:text {Keys} upgraded_level:int", petType.ToString(), rarity.ToString(), upgradedLevel);

        public void PetBuildRoll(int openSlotCount, int lockedSlotCount, int consumedBuildToken, double buildLevel) => logger.Send(
            "pet_build_roll",
            $"open_slot_count:text locked_slot_count:text consumed_build_token:int build_level:double {Keys}",
            openSlotCount, lockedSlotCount, consumedBuildToken, buildLevel);

        /// <param name="slotIndex">The number of slots now unlocked.</param>
        public void BuildSlotUnlocked(int slotIndex) => logger.Send("build_slot_unlocked", $"slot:int {Keys}", slotIndex);

        public void PetShopOfferClaimed(string offer, string source, int diamondPrice) =>
            logger.Send("pet_shop_offer_claimed", $"offer:text source:text diamond_price:int {CardKey} {Keys}", offer, source, diamondPrice);

        public void PetsMigrationDone() => logger.Send("pets_migration_done", $"{CardKey} {Keys}");

        // The level is read from the saved data at the time of sending, and the source is fixed.
        public void PetMonthlyCardActivated() => logger.Send(
            "pet_monthly_card_activated", $"pet_summon_level:text Source:text {Keys}",
            PetsPersistentData.Current.PetSummonQualityLevel, "pet_monthly_card_menu");

        public void PetMonthlyCardDeactivated() =>
            logger.Send("pet_monthly_card_deactivated", $"pet_summon_level:text {Keys}", PetsPersistentData.Current.PetSummonQualityLevel);
    }
}
