/*
 * Picks the concrete reward config for a JSON object from its first property and lets the
 * serializer fill it. Read looks ahead on a copy of the reader, finds the type in _kinds, then
 * deserializes the whole object from its start.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Integration;

/// <summary>Deserializes reward configs by <c>Kind</c>. Only the kinds in use add to the startup time.</summary>
internal sealed class RwAdCommandConverter : JsonConverter<RwAdCommandConfig>
{
    private const string KindProperty = "Kind";

    /// <summary>
    /// A new kind of reward must be entered here before a table can use it; the names are matched
    /// with their exact case.
    /// </summary>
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
        var peek = reader; // peek with a copy, so deserialization still starts at the object's first token
        // For {"Kind":"AddEnergy", ...} the first Read reaches the property name and the second
        // its value, which selects RwAddEnergyCommandConfig. Kind in any later position is
        // rejected, as is an unknown name.
        if (!peek.Read() || peek.TokenType != JsonTokenType.PropertyName || !peek.ValueTextEquals(KindProperty) || !peek.Read() ||
            !_kinds.TryGetValue(peek.GetString() ?? "", out var type))
        {
            throw new JsonException($"a reward's first property must be {KindProperty}, one of {string.Join(", ", _kinds.Keys)}");
        }

        // Asks for the concrete type, which does not inherit the converter attribute of its base.
        // Asking for RwAdCommandConfig would call this method again without end.
        return (RwAdCommandConfig)JsonSerializer.Deserialize(ref reader, type, options)!;
    }

    public override void Write(Utf8JsonWriter writer, RwAdCommandConfig value, JsonSerializerOptions options) => throw new NotSupportedException();
}
