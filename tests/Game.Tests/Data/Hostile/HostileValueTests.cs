using Game.Data;
using Game.Levels;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

/// <summary>
/// Sets every saved and remote field to hostile values. A failure names the field: give it a <see cref="ValidRangeAttribute"/>,
/// a <see cref="NotEmptyAttribute"/>, or a rule in its section's <see cref="SaveableData.Repair"/>.
/// </summary>
/// <remarks>
/// Loading is checked one field at a time. Playing is checked with many fields at once, so that the number of games
/// does not grow with the number of fields; a failing group is bisected.
/// </remarks>
public sealed class HostileValueTests
{
    private const float MaxRunSeconds = 900, ShortRunSeconds = 2, CoarseFrameSeconds = 0.1f;

    private static readonly TimeSpan _hangTimeout = TimeSpan.FromSeconds(60);
    private static readonly Lazy<(Subject Save, Subject Remote)> _subjects = new(Discover);

    public static TheoryData<HostileValue> Values => [.. Enum.GetValues<HostileValue>()];

    private static Subject Save => _subjects.Value.Save;

    private static Subject Remote => _subjects.Value.Remote;

    [Fact]
    public void NoSingleSavedValueBreaksTheLoadOrLosesAnotherSection()
    {
        var fields = Save.Fields; // first, because finding them runs a game of its own
        using var game = TestGame.WithoutBoot();
        foreach (var field in fields)
        {
            string name = SectionOf(field);
            foreach (var value in Enum.GetValues<HostileValue>().Where(value => field.Create(value) != null))
            {
                var document = new JObject { [name] = Save.Document[name] };
                field.Set(document, value);
                string witness = name == nameof(VaskDB.AdData) ? """ "AppUsageData":{"soundsEnabled":false}}""" : """ "AdData":{"isAdsEnabled":false}}""";
                string text = document.ToString(Formatting.None)[..^1] + "," + witness;

                var loaded = new VaskDB();
                SavedGameJson.Populate(loaded, SavedGameSalvage.Merge(text, ""));
                var error = Record.Exception(((SaveableData)typeof(VaskDB).GetField(name)!.GetValue(loaded)!).RepairAll);
                Assert.True(error == null && !(loaded.AdData.isAdsEnabled && loaded.AppUsageData.soundsEnabled), $"{field.Path} = {value}: {error}");
            }
        }
    }

    [Theory]
    [MemberData(nameof(Values))]
    public void TheGameIsPlayableWithHostileSavedValues(HostileValue value)
    {
        // Progress is a group of its own, because resetting it would lock the features whose fields are under test.
        var groups = Save.Fields.Where(field => field.Create(value) != null).GroupBy(field => (SectionOf(field) == nameof(VaskDB.LevelData), field.IsCollection));
        Assert.All(groups, group => Check(Save, [.. group], value));
    }

    [Theory]
    [MemberData(nameof(Values))]
    public void TheGameIsPlayableWithHostileRemoteValues(HostileValue value)
    {
        // Neighbours go into different groups, because one rejected number takes its whole list with it.
        bool reachesTheGame = value is HostileValue.Zero or HostileValue.Large or HostileValue.Maximum;
        var groups = Remote.Fields.Where(field => field.Create(value) != null).Index()
            .GroupBy(field => field.Item.IsCollection ? -1 : reachesTheGame ? field.Index % 3 : 0, field => field.Item);
        Assert.All(groups, group => Check(Remote, [.. group], value));
    }

    /// <summary>Thousands of games; run it with <c>-explicit only</c>.</summary>
    [Theory(Explicit = true)]
    [MemberData(nameof(Values))]
    public void TheGameIsPlayableWithEachHostileValueAlone(HostileValue value) => Assert.All(
        new[] { Save, Remote }.SelectMany(subject => subject.Fields.Where(field => field.Create(value) != null).Select(field => (subject, field))),
        test => Check(test.subject, [test.field], value));

    private static string SectionOf(JsonField field) => field.Path.Split('.')[0];

    /// <summary>Takes the fields from a late game that has started once, so that every feature has created its entries and read its keys.</summary>
    private static (Subject Save, Subject Remote) Discover()
    {
        using var game = TestGame.Start(level: 5, era: 2, timeline: 3, save: static data =>
            (data.PlayerData.money, data.PlayerData.Diamond, data.AppUsageData.hapticsEnabled) = (5000, 5000, false));
        var save = JObject.Parse(SavedGameJson.Write(JsonField.Fill(game.Data)));
        var saveFields = typeof(VaskDB).GetFields().SelectMany(static section => JsonField.FindAll(section.FieldType, section.Name));

        var builtIn = RemoteConfig.BuiltInValues.Where(static pair => pair.Key != "").ToList();
        var remote = new JObject(builtIn.Select(static pair => new JProperty(pair.Key, JToken.Parse(FlatJson.Write(JsonField.Fill(pair.Value))))));
        var remoteFields = builtIn.SelectMany(static pair => JsonField.FindAll(pair.Value.GetType(), $"['{pair.Key}']"));
        return (new(save, [.. saveFields]), new(remote, [.. remoteFields]));
    }

    private static void Check(Subject subject, List<JsonField> fields, HostileValue value)
    {
        if (Try(subject, fields, value) is not { } error)
        {
            return;
        }

        if (fields.Count > 1)
        {
            Check(subject, fields[..(fields.Count / 2)], value);
            Check(subject, fields[(fields.Count / 2)..], value);
        }

        Assert.Fail($"{Describe(fields, value)}: {error}");
    }

    private static string Describe(List<JsonField> fields, HostileValue value) => $"{string.Join(", ", fields.Select(static field => field.Path))} = {value}";

    private static Exception? Try(Subject subject, List<JsonField> fields, HostileValue value)
    {
        var document = (JObject)subject.Document.DeepClone();
        fields.ForEach(field => field.Set(document, value));
        var (save, remote) = subject == Save ? (document, []) : (Save.Document, document);

        // Whole runs take most of the time, so they are played only for the values that can stall one.
        bool playsToTheEnd = value == HostileValue.Zero || (subject == Remote && value is HostileValue.MinusOne or HostileValue.Large);
        Exception? error = null;
        var thread = new Thread(() => error = Record.Exception(() => Play(save, remote, playsToTheEnd))) { IsBackground = true };
        thread.Start();
        Assert.True(thread.Join(_hangTimeout), $"The game hangs with one of {Describe(fields, value)}");
        return error;
    }

    private static void Play(JObject save, JObject remote, bool playsToTheEnd)
    {
        var values = remote.Properties().ToDictionary(static key => key.Name, static key => key.Value is JValue { Value: string text } ? text : key.Value.ToString());
        using var game = TestGame.Start(level: 1, remote: values, store: TestGame.StoreWith(save.ToString(Formatting.None)));
        Assert.False(game.Data.AppUsageData.hapticsEnabled, "The saved game was lost.");
        Assert.DoesNotContain(game.LogLines, static line => line.StartsWith("Failed to load") || line.StartsWith("Failed to migrate"));
        game.AdvanceClock(TimeSpan.FromDays(1));
        game.StartRun();
        for (float seconds = 0; GameManager.Instance.IsRunning && (playsToTheEnd || seconds < ShortRunSeconds); seconds += CoarseFrameSeconds)
        {
            Assert.True(seconds < MaxRunSeconds, "The run never ends.");
            game.Host.Step(CoarseFrameSeconds);
        }

        game.Wait(playsToTheEnd ? 3 : 0, 1 / CoarseFrameSeconds);
    }

    private sealed record Subject(JObject Document, List<JsonField> Fields);
}
