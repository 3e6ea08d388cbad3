using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>Reads the settings of a reward by their kind. Only the kinds that are used cost time when the game starts.</summary>
internal sealed class RwAdCommandConverter : JsonConverter<RwAdCommandConfig>
{
    private const string KindName = "Kind";

    private static readonly Dictionary<string, Type> _kinds = new()
    {
        ["AddDiamond"] = typeof(RwAddDiamondCommandConfig),
        ["AddEnergy"] = typeof(RwAddEnergyCommandConfig),
        ["AddPickaxe"] = typeof(RwAddPickaxeCommandConfig),
        ["AddDrill"] = typeof(RwAddDrillCommandConfig),
        ["AddDynamite"] = typeof(RwAddDynamiteCommandConfig),
        ["AddWarrior"] = typeof(RwAddWarriorCommandConfig),
        ["Blessing"] = typeof(RwBlessingCommandConfig),
        ["CommonChest"] = typeof(RwCommonChestCommandConfig),
        ["MultiplyCurrency"] = typeof(RwMultiplyCurrencyCommandConfig),
        ["PetBuildToken"] = typeof(RwPetBuildTokenCommandConfig),
        ["PetEgg"] = typeof(RwPetEggCommandConfig),
        ["PetFood"] = typeof(RWPetFoodCommandConfig),
        ["PlayBattle"] = typeof(RwPlayBattleCommandConfig),
        ["PlayDungeon"] = typeof(RwPlayDungeonCommandConfig),
        ["TowerTicket"] = typeof(RwTowerTicketCommandConfig),
        ["QuestReroll"] = typeof(RwQuestRerollCommandConfig),
        ["SkipResearchTime"] = typeof(RWSkipResearchTimeCommandConfig),
    };

    public override RwAdCommandConfig Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var ahead = reader; // a copy: the settings are read from their beginning
        if (!ahead.Read() || ahead.TokenType != JsonTokenType.PropertyName || !ahead.ValueTextEquals(KindName) || !ahead.Read() ||
            !_kinds.TryGetValue(ahead.GetString() ?? "", out var type))
        {
            throw new JsonException($"a reward begins with its {KindName}, one of {string.Join(", ", _kinds.Keys)}");
        }

        return (RwAdCommandConfig)JsonSerializer.Deserialize(ref reader, type, options)!;
    }

    public override void Write(Utf8JsonWriter writer, RwAdCommandConfig value, JsonSerializerOptions options) => throw new NotSupportedException();
}
