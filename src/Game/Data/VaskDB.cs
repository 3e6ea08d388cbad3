/*
 * Gathers the sections of a saved game in one object whose public fields are the top-level names
 * of the document. Read builds a separate instance from text and insists on the player and level
 * sections, and CanRead turns that into a yes or no. GetSaveableDatas lists the same section
 * objects for work that goes through all of them, such as Repair. A new section needs both a field
 * and a place in that list.
 */
using Game.Champions;
using Game.Core;
using Game.Hero;
using Game.Integration;
using Game.Levels;
using Game.Mine;
using Game.Modes;
using Game.Offers;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Progression;
using Game.Social;
using Newtonsoft.Json;

namespace Game.Data;

/// <summary>The save root. Section order determines the order of serialization, migration and lookup.</summary>
public sealed class VaskDB : IOmbreluxStorage
{
    /// <summary>
    /// The field names are the keys in the document: after a renaming, the old section is no longer
    /// found and the new field keeps its defaults.
    /// </summary>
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

    /// <summary>Parses a save into a new instance, to validate it without touching the running game.</summary>
    /// <exception cref="JsonException">The JSON is malformed or lacks the player or level section.</exception>
    public static VaskDB Read(string document)
    {
        var game = new VaskDB();
        // These are the default sections, kept to be compared by reference after reading. A
        // section found in the document is put in as a new object, so one that is still the same
        // object was missing, or null, which is ignored for fields that can't be null.
        var (player, progress) = (game.PlayerData, game.LevelData);
        SavedGameJson.Populate(game, document);
        return game.PlayerData != player && game.LevelData != progress
            ? game : throw new JsonSerializationException("PlayerData or LevelData is missing");
    }

    /// <summary>
    /// Does a complete Read and drops the result. Only a JsonException means no; any other
    /// exception reaches the caller.
    /// </summary>
    public static bool CanRead(string document)
    {
        try
        {
            Read(document);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>Replaces the impossible values of every section and logs each repair.</summary>
    public void Repair() => GetSaveableDatas().ForEach(static section => section.RepairAll());

    /// <summary>
    /// Each call makes a new list, but the sections in it are the live ones, so changes to them
    /// change this save.
    /// </summary>
    public List<SaveableData> GetSaveableDatas() =>
    [
        PlayerData, EnergyData, LevelData, AdData, MissionData, AbilityData, OffersData, CardData, HeroesData, HeroesV2Data,
        ItemSetData, AppUsageData, IAPProductData, ChampionsData, PetsData, PetsShopData, EnergyPopupData, TimelinePassData,
        TalentsData, TowerFundPersistentData, MineSystemPersistentData, MineFundPersistentData, PlayerProfilePersistentData,
    ];
}
