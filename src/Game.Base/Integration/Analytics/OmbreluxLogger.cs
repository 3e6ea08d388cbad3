using System.Globalization;
using Game.Champions;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Progression;

namespace Game.Integration;

/// <summary>
/// One method per analytics event. The backend depends on event names and on key names, order and types, so none may change.
/// Keys are written as "name:type"; a token starting with @ expands to a set of keys describing the player's current state.
/// </summary>
public sealed partial class OmbreluxLogger(
    CardSavedList cardData,
    LevelData levelData,
    PlayerData playerData,
    ChampionsPersistentData championsPersistentData,
    PetsPersistentData petsPersistentData)
{
    private static readonly Dictionary<string, string> _keySets = new()
    {
        ["@base"] = "era:int timeline:int purchased_card_count:int hard_currency:double soft_currency:double",
        ["@level"] = "champion_type:text champion_2_type:text champion_3_type:text champion_count:int purchased_card_count:int " +
            "era:double hard_currency:double soft_currency:double pet_count:int",
        ["@mine"] = "era:double timeline:int hard_currency:double soft_currency:double",
        ["@pet"] = "food:int egg:int build_token:int era:double hard_currency:double soft_currency:double",
        ["@card"] = "pet_monthly_card_activated:text",
        ["@tokens"] = "champion_unlock_token:int champion_upgrade_token:int",
        ["@tail"] = "era:double hard_currency:double soft_currency:double",
    };

    /// <summary>Supplies the value of each key used in the @ sets.</summary>
    private static readonly Dictionary<string, Func<OmbreluxLogger, EventValue>> _playerStateGetters = new()
    {
        ["era"] = static logger => logger.GlobalEraLevel,
        ["timeline"] = static logger => logger.TimelineLevel,
        ["purchased_card_count"] = static logger => logger.CardCount,
        ["hard_currency"] = static logger => logger.CurrentHardCurrency,
        ["soft_currency"] = static logger => logger.CurrentSoftCurrency,
        ["champion_type"] = static logger => logger.ChampionInSlot(0),
        ["champion_2_type"] = static logger => logger.ChampionInSlot(1),
        ["champion_3_type"] = static logger => logger.ChampionInSlot(2),
        ["champion_count"] = static logger => logger._championsPersistentData.ActiveChampions.Count,
        ["champion_unlock_token"] = static logger => RoundToEven(logger.GetChampionCurrency(CurrencyType.ChampionUnlockToken)),
        ["champion_upgrade_token"] = static logger => RoundToEven(logger.GetChampionCurrency(CurrencyType.ChampionUpgradeToken)),
        ["pet_count"] = static logger => logger._petsPersistentData.ActivePets.Count,
        ["food"] = static logger => logger.GetPetCurrency(CurrencyType.PetFood),
        ["egg"] = static logger => logger.GetPetCurrency(CurrencyType.PetEgg),
        ["build_token"] = static logger => logger.GetPetCurrency(CurrencyType.PetBuildToken),
        ["pet_monthly_card_activated"] = static logger => logger._petsPersistentData.IsPetMonthlyCardActive ? "true" : "false",
    };

    private readonly CardSavedList _cardData = cardData;
    private readonly LevelData _levelData = levelData;
    private readonly PlayerData _playerData = playerData;
    private readonly ChampionsPersistentData _championsPersistentData = championsPersistentData;
    private readonly PetsPersistentData _petsPersistentData = petsPersistentData;

    public int Level => _levelData.globalLevelIndex;

    public int LevelInEra => _levelData.displayLevelIndex;

    /// <summary>The era number counted across all timelines.</summary>
    public int GlobalEraLevel => GameplayRuntimeConfig.Instance.GetEraGlobalIndex(_levelData.eraIndex, _levelData.timelineIndex);

    public int TimelineLevel => _levelData.timelineIndex + 1;

    public int CardCount => _cardData.PurchasedCardCount;

    public float CurrentHardCurrency => _playerData.Diamond;

    public float CurrentSoftCurrency => _playerData.money;

    /// <summary>Sends an event whose parameters the caller has built.</summary>
    public void SendEventAndLog(string eventName, Params parameters) => Ombrelux.Event(eventName, Level, parameters);

    /// <summary>Sends an event named <paramref name="type"/> + <paramref name="source"/>.</summary>
    public void SendCustomEvent(string type, string source, Params? parameters = null) => SendEventAndLog(type + source, parameters ?? Params.New());

    /// <summary>Formats one key per line, for debugging.</summary>
    public static string GetParamsString(Params parameters) =>
        string.Concat(parameters.Entries().Select(static entry => $"{entry.Key}:{entry.Value}\n"));

    private void Send(string eventName, string keys, params ReadOnlySpan<EventValue> values) => SendEventAndLog(eventName, BuildParams(keys, values));

    /// <summary>Expands the @ sets and assigns the values, in order, to the remaining keys.</summary>
    private Params BuildParams(string keys, params ReadOnlySpan<EventValue> values)
    {
        var parameters = Params.New();
        int next = 0;
        foreach (string part in keys.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!_keySets.TryGetValue(part, out string? set))
            {
                Set(parameters, part, values[next++]);
                continue;
            }

            foreach (string key in set.Split(' '))
            {
                Set(parameters, key, _playerStateGetters[key[..key.IndexOf(':')]](this));
            }
        }

        return next == values.Length
            ? parameters : throw new InvalidOperationException($"Value count {values.Length} does not match the keys '{keys}'.");
    }

    /// <summary>Values of int keys are truncated.</summary>
    private static void Set(Params parameters, string keyAndType, EventValue value)
    {
        int colon = keyAndType.IndexOf(':');
        string key = keyAndType[..colon];
        _ = keyAndType[(colon + 1)..] switch
        {
            "text" => parameters.Set(key, value.Text ?? value.Number.ToString(CultureInfo.InvariantCulture)),
            "int" => parameters.Set(key, (int)value.Number),
            "double" => parameters.Set(key, value.Number),
            string type => throw new InvalidOperationException($"Unknown type '{type}' for key '{key}'."),
        };
    }

    private string ChampionInSlot(int slot) => _championsPersistentData.ActiveChampions.GetValueOrDefault(slot).ToString();

    private float GetChampionCurrency(CurrencyType type) => _playerData.ChampionCurrencies.GetValueOrDefault(type);

    private float GetPetCurrency(CurrencyType type) => _playerData.PetCurrencies.GetValueOrDefault(type);

    /// <summary>Banker's rounding: midpoints go to the even number.</summary>
    private static float RoundToEven(float amount) => MathF.Round(amount);
}
