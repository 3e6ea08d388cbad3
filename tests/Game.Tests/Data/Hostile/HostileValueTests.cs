using System.Reflection;
using Engine;
using Game.App;
using Game.Data;
using Game.Levels;
using Game.Tools;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

/// <summary>
/// Sets every saved and remote field to hostile values. A failure names the field: give it a <see cref="ValidRangeAttribute"/>,
/// a <see cref="NotEmptyAttribute"/>, or a rule in its section's <see cref="SaveableData.Repair"/>.
/// </summary>
/// <remarks>
/// Every case is loaded alone. Most are then repaired to the same data as another, so only the distinct results are played.
/// One game plays several, but never two from the same section or record, where one could hide the other.
/// </remarks>
public sealed class HostileValueTests
{
    private const float MaxRunSeconds = 900, ShortRunSeconds = 2, CoarseFrameSeconds = 0.1f;

    private static readonly TimeSpan _hangTimeout = TimeSpan.FromMinutes(10);
    private static readonly Lazy<List<HostileCase>> _distinctCases = new(LoadEachAlone);

    /// <summary>Values that can lock features, which would hide the cases of those features.</summary>
    private static readonly string[] _locks = ["LevelData.timelineIndex", "LevelData.eraIndex", "['feature_unlock_config']", "['spawnable_unlock_config']"];

    /// <summary>Sections whose fields have nothing to do with each other.</summary>
    private static readonly string[] _looseSections = [nameof(VaskDB.PlayerData), nameof(VaskDB.OffersData)];

    /// <summary>Sections that are only used with <see cref="RichGame.Alternatives"/>.</summary>
    private static readonly string[] _alternativeSections = [nameof(VaskDB.AbilityData), nameof(VaskDB.MissionData), nameof(VaskDB.HeroesData)];

    private static RichGame Rich => RichGame.Instance;

    [Fact]
    public void NoSingleValueBreaksTheLoadOrLosesAnotherSection() => Assert.NotEmpty(_distinctCases.Value);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGameIsPlayableWithEveryHostileValue(bool isRemote)
    {
        var games = _distinctCases.Value.Where(test => test.IsRemote == isRemote)
            .GroupBy(SlotOf)
            .SelectMany(static slot => slot.Index())
            .GroupBy(static entry => (entry.Index, IsLock(entry.Item), NeedsAlternatives(entry.Item)), static entry => entry.Item);
        AssertPlayable(games.Select(static cases => cases.ToList()));
    }

    /// <summary>About a thousand games; run it with <c>-explicit only</c>.</summary>
    [Theory(Explicit = true)]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGameIsPlayableWithEachHostileValueAlone(bool isRemote) =>
        AssertPlayable(_distinctCases.Value.Where(test => test.IsRemote == isRemote).Select(static test => new List<HostileCase> { test }));

    private static bool IsLock(HostileCase test) => _locks.Any(test.Field.Path.StartsWith);

    private static bool NeedsAlternatives(HostileCase test) => _alternativeSections.Contains(test.Owner);

    private static string SlotOf(HostileCase test) => _looseSections.Contains(test.Owner) ? test.Field.Path.Split('.', '[')[1] : test.Owner;

    private static List<HostileCase> LoadEachAlone()
    {
        var cases = Rich.Cases;
        using var game = TestGame.WithoutBoot();
        return [.. cases.DistinctBy(static test =>
        {
            string? result = null;
            var error = Record.Exception(() => result = test.IsRemote ? LoadRemote(test) : LoadSaved(test));
            Assert.True(error == null, $"{test}: {error}");
            return (test.Owner, result);
        })];
    }

    /// <returns>The section as the game gets it.</returns>
    private static string LoadSaved(HostileCase test)
    {
        var document = new JObject { [test.Owner] = Rich.Save[test.Owner] };
        test.Field.Set(document, test.Value);
        string witness = test.Owner == nameof(VaskDB.AdData) ? """ "AppUsageData":{"soundsEnabled":false}}""" : """ "AdData":{"isAdsEnabled":false}}""";
        var loaded = new VaskDB();
        new SavedGameReader().Fill(loaded, SavedGameJson.ParseObject(document.ToString(Formatting.None)[..^1] + "," + witness));
        var section = (SaveableData)typeof(VaskDB).GetField(test.Owner)!.GetValue(loaded)!;
        section.RepairAll();
        Assert.False(loaded.AdData.isAdsEnabled && loaded.AppUsageData.soundsEnabled, "The next section was lost.");
        return SavedGameJson.Write(section);
    }

    /// <returns>The value as the game gets it, or null if it is rejected.</returns>
    private static string? LoadRemote(HostileCase test)
    {
        var document = new JObject { [test.Owner] = Rich.Remote[test.Owner] };
        test.Field.Set(document, test.Value);
        var type = Rich.RemoteTypes[test.Owner];
        if (type.IsPrimitive || type == typeof(string))
        {
            return document.ToString();
        }

        try
        {
            object record = Read(document);
            ValueRepair.RepairRemote(record, Read(Rich.Remote), new RepairLog(test.Owner));
            return FlatJson.Write(record);
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }

        object Read(JObject values) => typeof(FlatJson).GetMethod(nameof(FlatJson.Read))!.MakeGenericMethod(type)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [values[test.Owner]!.ToString()], null)!;
    }

    private static void AssertPlayable(IEnumerable<List<HostileCase>> games)
    {
        var failures = games.SelectMany(FindFailures).ToList();
        Assert.True(failures.Count == 0, string.Join("\n", failures));
    }

    /// <summary>Bisects a failing game down to the cases that fail alone.</summary>
    private static List<string> FindFailures(List<HostileCase> cases)
    {
        Exception? error = null;
        var thread = new Thread(() => error = Record.Exception(() => Play(cases))) { IsBackground = true };
        thread.Start();
        Assert.True(thread.Join(_hangTimeout), $"The game hangs with one of {string.Join(", ", cases)}");
        List<string> parts = error != null && cases.Count > 1 ? [.. cases.Chunk((cases.Count + 1) / 2).SelectMany(static half => FindFailures([.. half]))] : [];
        return error == null || parts.Count > 0 ? parts : [$"{string.Join(", ", cases)}: {error}"];
    }

    private static void Play(List<HostileCase> cases)
    {
        var save = (JObject)Rich.Save.DeepClone();
        var remote = (JObject)Rich.Remote.DeepClone();
        cases.ForEach(test => test.Field.Set(test.IsRemote ? remote : save, test.Value));
        var values = cases[0].IsRemote
            ? remote.Properties().ToDictionary(static key => key.Name, static key => key.Value is JValue { Value: string text } ? text : key.Value.ToString())
            : NeedsAlternatives(cases[0]) ? RichGame.Alternatives
            : null;

        using var game = TestGame.Start(level: 1, remote: values, store: TestGame.StoreWith(save.ToString(Formatting.None)));
        Assert.False(game.Data.AppUsageData.hapticsEnabled, "The saved game was lost.");
        Assert.DoesNotContain(game.LogLines, static line => line.StartsWith("Failed to load") || line.StartsWith("Failed to migrate"));
        Follow(game, VisitTheMenu());

        // Whole runs take most of the time, so they are played only for the values that can stall one.
        PlayRun(game, toTheEnd: cases.Exists(static test => test.Value is HostileValue.Zero or HostileValue.MinusOne || (test.IsRemote && test.Value == HostileValue.Large)));
    }

    private static IEnumerator<Wait> VisitTheMenu()
    {
        yield return Wait.For(Bot.AdvanceClock(TimeSpan.FromDays(1)));
        foreach (var state in Enum.GetValues<NavigationState>().Where(AutoNavigator.IsOpen))
        {
            yield return Wait.For(Bot.Settle());
            yield return Wait.For(AutoNavigator.GoTo(state));
        }

        yield return Wait.For(Bot.Settle());
    }

    private static void PlayRun(TestGame game, bool toTheEnd)
    {
        game.StartRun();
        for (float seconds = 0; GameManager.Instance.IsRunning && (toTheEnd || seconds < ShortRunSeconds); seconds += CoarseFrameSeconds)
        {
            Assert.True(seconds < MaxRunSeconds, "The run never ends.");
            game.Host.Step(CoarseFrameSeconds);
        }

        if (toTheEnd)
        {
            Follow(game, Bot.Settle());
        }
    }

    /// <summary>Alternates long frames, which save time, with ordinary ones, which wait for assets.</summary>
    private static void Follow(TestGame game, IEnumerator<Wait> script)
    {
        for (var routine = game.Host.Run(script); !routine.IsDone; game.Wait(Host.FixedSeconds))
        {
            game.Host.Step(2 * CoarseFrameSeconds);
        }
    }
}
