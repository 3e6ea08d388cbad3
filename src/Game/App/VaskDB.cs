/*
 * Holds one instance of each section of the saved game, created with its defaults.
 * GetSaveableDatas collects the sections from the public fields by reflection, so declaring a
 * field is enough to add one. CreateManagers gives DataManager a factory for this class, and the
 * VaskDB extension property gives typed access to the result.
 */
using Game.Champions;
using Game.Data;
using Game.Hero;
using Game.Integration;
using Game.Mine;
using Game.Modes;
using Game.Offers;
using Game.Pass;
using Game.Pets;
using Game.Progression;
using Game.Social;

namespace Game.App;

/// <summary>
/// The save root. It is a central list because its order is a rule: sections are written, migrated and reset in this order.
/// Features get their section with <see cref="DataManager.GetSaveableData"/>.
/// </summary>
public sealed class VaskDB : IOmbreluxStorage
{
    public PlayerData PlayerData = new();
    public EnergyData EnergyData = new();
    public LevelData LevelData = new();
    public AdData AdData = new();
    public MissionPersistent MissionData = new();
    public AbilityPersistent AbilityData = new();
    public OffersData OffersData = new();
    public CardSavedList CardData = new();
    public HeroesSavedData HeroesData = new();
    public HeroItemV2PersistentData HeroesV2Data = new();
    public ItemSetRecord ItemSetData = new();
    public AppUsageData AppUsageData = new();
    public ProductRepositoryData IAPProductData = new();
    public ChampionsPersistentData ChampionsData = new();
    public PetsPersistentData PetsData = new();
    public PetsShopPersistentData PetsShopData = new();
    public EnergyPopupSaveData EnergyPopupData = new();
    public TimelinePassData TimelinePassData = new();
    public TalentSystemPersistentData TalentsData = new();
    public TowerFundPersistentData TowerFundPersistentData = new();
    public MineSystemPersistentData MineSystemPersistentData = new();
    public MineFundPersistentData MineFundPersistentData = new();
    public PlayerProfilePersistentData PlayerProfilePersistentData = new();

    /// <summary>
    /// Takes public fields only, so a section declared as a property or a private field would be
    /// left out, and a public field of an unrelated type would make the cast throw.
    /// </summary>
    public List<SaveableData> GetSaveableDatas() => [.. typeof(VaskDB).GetFields().Select(section => (SaveableData)section.GetValue(this)!)];
}
