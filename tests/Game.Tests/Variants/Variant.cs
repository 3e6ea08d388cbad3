using Game.Data;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Variants;

/// <summary>
/// Turns a list of switches into remote values. A switch is <c>key</c> or <c>key.Field</c>, which is flipped from its shipped position,
/// or either of them with <c>=value</c>.
/// </summary>
internal static class Variant
{
    private static readonly Lazy<Dictionary<string, string>> _shipped = new(ReadShipped);

    /// <summary>The first use runs a game of its own.</summary>
    public static Dictionary<string, string> ToRemote(string switches)
    {
        var values = new Dictionary<string, JToken>();
        foreach (string[] change in switches.Split(' ').Select(static change => change.Split('=')))
        {
            string[] path = change[0].Split('.');
            var root = values.GetValueOrDefault(path[0]) ?? JToken.Parse(_shipped.Value[path[0]]);
            var shipped = path is [_, var field] ? root[field] ?? throw new ArgumentException($"There is no switch {change[0]}.") : root;
            JToken flipped = change is [_, var value] ? JToken.Parse(value) : !(bool)shipped;
            Assert.False(JToken.DeepEquals(shipped, flipped), $"{change[0]} is shipped as {flipped}.");
            if (shipped != root)
            {
                shipped.Replace(flipped);
            }

            values[path[0]] = shipped == root ? flipped : root;
        }

        return values.ToDictionary(static pair => pair.Key, static pair => pair.Value.ToString());
    }

    private static Dictionary<string, string> ReadShipped()
    {
        using var game = TestGame.Start();
        return RemoteConfig.BuiltInValues.ToDictionary(static pair => pair.Key, static pair => RemoteConfig.Variables.GetValueOrDefault(pair.Key) ?? FlatJson.Write(pair.Value));
    }
}
