using Game.Champions;
using Game.Hero;
using Game.Integration;
using Game.Mine;
using Game.Modes;
using Game.Offers;
using Game.Pass;
using Game.Pets;
using Game.Progression;
using Game.Social;
using Newtonsoft.Json;

namespace Game.Data;

/// <summary>The save root. Section order determines the order of serialization, migration and lookup.</summary>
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

    /// <summary>Parses a save into a new instance, to validate it without touching the running game.</summary>
    /// <exception cref="JsonException">The JSON is malformed, or its player or level section is missing or empty.</exception>
    public static VaskDB Read(string document)
    {
        var game = new VaskDB();
        SavedGameJson.Populate(game, document);
        bool hasMainSections = FindFilledSections(document).IsSupersetOf([nameof(PlayerData), nameof(LevelData)]);
        return hasMainSections ? game : throw new JsonSerializationException("PlayerData or LevelData is missing or empty");
    }

    /// <summary>The names of the sections that have values. In a document that the game wrote, all do.</summary>
    /// <param name="document">Well-formed JSON.</param>
    public static HashSet<string> FindFilledSections(string document)
    {
        using var reader = new JsonTextReader(new StringReader(document)) { DateParseHandling = DateParseHandling.None };
        var filled = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        string section = "";
        while (reader.Read())
        {
            if (reader is { TokenType: JsonToken.PropertyName, Depth: 1, Value: string name })
            {
                section = name;
            }
            else if (reader.TokenType == JsonToken.PropertyName)
            {
                filled.Add(section);
            }
        }

        return filled;
    }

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

    public List<SaveableData> GetSaveableDatas() =>
    [
        PlayerData, EnergyData, LevelData, AdData, MissionData, AbilityData, OffersData, CardData, HeroesData, HeroesV2Data,
        ItemSetData, AppUsageData, IAPProductData, ChampionsData, PetsData, PetsShopData, EnergyPopupData, TimelinePassData,
        TalentsData, TowerFundPersistentData, MineSystemPersistentData, MineFundPersistentData, PlayerProfilePersistentData,
    ];
}
