using Game.Data;
using Game.Pets;

namespace Game.Integration;

public sealed partial class OmbreluxLogger
{
    public void PetsActivated() => Send("pets_activated", "@base");

    public void PetsTabClicked() => Send("pets_tab_clicked", "@base");

    public void PetClicked(PetType petType) => Send("pets_clicked", "pet_type:text @pet", petType.ToString());

    public void PetUnlocked(PetType petType, string source) => Send("pet_unlocked", "pet_type:text source:text @pet", petType.ToString(), source);

    /// <summary>
    /// The keys start with the count, so amount is passed before source although the method takes
    /// them the other way round.
    /// </summary>
    public void EggClaimed(string source, int amount, double diamondPrice) =>
        Send("egg_claimed", "egg_count:int source:text diamond_price:double @pet", amount, source, diamondPrice);

    /// <summary>
    /// The summon level is the first parameter but the last value. Its key is text, so a level of 3
    /// is sent as "3".
    /// </summary>
    public void EggOpened(int petSummonLevel, PetType petType, RarityQuality rarity) =>
        Send("egg_opened", "pet_type:text rarity:text pet_summon_level:text @pet", petType.ToString(), rarity.ToString(), petSummonLevel);

    public void PetShopClicked() => Send("pet_shop_clicked", "@base");

    public void PetBuildTabClicked() => Send("pet_build_tab_clicked", "@base");

    /// <summary>
    /// Converts a 0-based index, so the first slot is sent as 1.
    /// </summary>
    public void PetSlotUnlocked(int slotIndex) => Send("pet_slot_unlocked", "slot:int @pet", slotIndex + 1);

    /// <summary>
    /// Unlike PetSlotUnlocked, this sends the slot index as given, without adding 1.
    /// </summary>
    public void PetEquipped(int equippedSlotIndex, PetType petType, RarityQuality rarity) =>
        Send("pet_equipped", "pet_type:text rarity:text @pet equipped_slot:int", petType.ToString(), rarity.ToString(), equippedSlotIndex);

    public void PetUpgraded(int upgradedLevel, PetType petType, RarityQuality rarity) =>
        Send("pet_upgraded", "pet_type:text rarity:text @pet upgraded_level:int", petType.ToString(), rarity.ToString(), upgradedLevel);

    /// <summary>
    /// Reports the level the pet had before the downgrade, whereas PetUpgraded sends the level it
    /// is given as upgraded.
    /// </summary>
    public void PetDowngraded(PetType petType, RarityQuality rarity, int levelBeforeDowngrade) =>
        Send("pet_downgraded", "pet_type:text rarity:text @pet downgrade_level:int", petType.ToString(), rarity.ToString(), levelBeforeDowngrade);

    /// <summary>
    /// The two slot counts are sent as text, the tokens as an int and the build level as a double.
    /// Moving a value would change its type as well as its key.
    /// </summary>
    public void PetBuildRoll(int openSlotCount, int lockedSlotCount, int consumedBuildToken, double buildLevel) => Send(
        "pet_build_roll",
        "open_slot_count:text locked_slot_count:text consumed_build_token:int build_level:double @pet",
        openSlotCount, lockedSlotCount, consumedBuildToken, buildLevel);

    /// <param name="slotIndex">The number of slots now unlocked.</param>
    public void BuildSlotUnlocked(int slotIndex) => Send("build_slot_unlocked", "slot:int @pet", slotIndex);

    public void PetShopOfferClaimed(string offer, string source, int diamondPrice) =>
        Send("pet_shop_offer_claimed", "offer:text source:text diamond_price:int @card @pet", offer, source, diamondPrice);

    public void PetsMigrationDone() => Send("pets_migration_done", "@card @pet");

    /// <summary>
    /// The summon level is read from the saved pet data when the event is sent, so update that data
    /// first if the event should show a new level. "Source" has a capital S here, unlike in the
    /// other events.
    /// </summary>
    public void PetMonthlyCardActivated() => Send(
        "pet_monthly_card_activated", "pet_summon_level:text Source:text @pet", _petsPersistentData.PetSummonQualityLevel, "pet_monthly_card_menu");

    public void PetMonthlyCardDeactivated() =>
        Send("pet_monthly_card_deactivated", "pet_summon_level:text @pet", _petsPersistentData.PetSummonQualityLevel);
}
