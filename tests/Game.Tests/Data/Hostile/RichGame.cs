using Game.App;
using Game.Data;
using Game.Tools;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

/// <summary>A saved game in which every feature has been used, all remote values, and every hostile case for their fields.</summary>
internal sealed record RichGame(JObject Save, JObject Remote, Dictionary<string, Type> RemoteTypes, List<HostileCase> Cases)
{
    /// <summary>Selects the features that replace cards and rarity items.</summary>
    public static readonly Dictionary<string, string> Alternatives = new() { ["use_ability"] = "true", ["use_item_sets"] = "false" };

    private static readonly Lazy<RichGame> _instance = new(Create);

    /// <summary>The first use runs a game of its own.</summary>
    public static RichGame Instance => _instance.Value;

    private static RichGame Create()
    {
        using var game = TestGame.StartLate();
        game.Play(AutoPlayer.Play(1, static _ => { }));
        game.RestartWith(Alternatives);
        game.FillBalances();
        game.Play(AutoPlayer.Play(1, static _ => { }));
        game.RestartWith([]);
        game.Play(Bot.Settle());
        game.Data.AppUsageData.hapticsEnabled = false; // shows later that this game was loaded

        var builtIn = RemoteConfig.BuiltInValues.Where(static pair => pair.Key != "").ToList();
        var fields = typeof(VaskDB).GetFields().SelectMany(static section => JsonField.FindAll(section.FieldType, section.Name))
            .Concat(builtIn.SelectMany(static pair => JsonField.FindAll(pair.Value.GetType(), $"['{pair.Key}']")));
        return new(
            JObject.Parse(SavedGameJson.Write(JsonField.Fill(game.Data))),
            new(builtIn.Select(static pair => new JProperty(pair.Key, JToken.Parse(FlatJson.Write(JsonField.Fill(pair.Value))))))
            {
                ["use_item_sets"] = true,
                ["use_early_content_opening_era_remote_config"] = true,
            },
            builtIn.ToDictionary(static pair => pair.Key, static pair => pair.Value.GetType()),
            [.. fields.SelectMany(static field => Enum.GetValues<HostileValue>().Where(value => field.Create(value) != null).Select(value => new HostileCase(field, value)))]);
    }
}
