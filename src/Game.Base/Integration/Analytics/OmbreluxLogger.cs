using System.Globalization;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>
/// Sends analytics events. Each feature declares its own as extension methods. The backend depends on event names and on key names,
/// order and types, so none may change. Keys are written as "name:type"; the value of a key that starts with @ describes
/// the player's current state and comes from an <see cref="IPlayerState"/>.
/// </summary>
public sealed class OmbreluxLogger(LevelData levelData)
{
    public const string MoneyKeys = "@era:double @hard_currency:double @soft_currency:double";
    public const string PlayerKeys = "@era:int @timeline:int @purchased_card_count:int @hard_currency:double @soft_currency:double";

    private static readonly Dictionary<string, Func<EventValue>> _playerState =
        ReflectionUtils.CreateAll<IPlayerState>().SelectMany(static feature => feature.Values).ToDictionary();

    public static OmbreluxLogger Current => OmbreluxIntegrationManager.Instance.OmbreluxLogger;

    public int Level => levelData.globalLevelIndex;

    public int LevelInEra => levelData.displayLevelIndex;

    public static string GetRewardTrackName(bool isPremium) => isPremium ? "paid" : "free";

    /// <summary>Sends an event whose parameters the caller has built.</summary>
    public void SendEventAndLog(string eventName, Params parameters) => Ombrelux.Event(eventName, Level, parameters);

    public void Send(string eventName, string keys, params ReadOnlySpan<EventValue> values) => SendEventAndLog(eventName, BuildParams(keys, values));

    /// <param name="values">The values of the keys without @, in their order.</param>
    public static Params BuildParams(string keys, params ReadOnlySpan<EventValue> values)
    {
        var parameters = Params.New();
        int next = 0;
        foreach (string part in keys.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            int colon = part.IndexOf(':');
            if (part[0] == '@')
            {
                string key = part[1..colon];
                Set(parameters, key, part[(colon + 1)..], _playerState[key]());
            }
            else
            {
                Set(parameters, part[..colon], part[(colon + 1)..], values[next++]);
            }
        }

        return next == values.Length
            ? parameters : throw new InvalidOperationException($"Value count {values.Length} does not match the keys '{keys}'.");
    }

    /// <summary>Values of int keys are truncated.</summary>
    private static void Set(Params parameters, string key, string type, EventValue value) => _ = type switch
    {
        "text" => parameters.Set(key, value.Text ?? value.Number.ToString(CultureInfo.InvariantCulture)),
        "int" => parameters.Set(key, (int)value.Number),
        "double" => parameters.Set(key, value.Number),
        _ => throw new InvalidOperationException($"Unknown type '{type}' for key '{key}'."),
    };
}
