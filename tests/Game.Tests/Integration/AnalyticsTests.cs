/*
 * Checks the analytics events in two ways. The first test finds the sending methods by reflection,
 * calls them with dummy arguments and compares event names, keys and value types with a text
 * table. The second fills a save with known values and checks what reaches single events. Both
 * read the events back through SentEvent, so the order of calls matters: a check looks at the
 * event sent last. xUnit builds a new instance, and with it a new game, for each test.
 */
using System.Globalization;
using System.Reflection;
using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Extras;
using Game.Integration;
using Game.Levels;
using Game.Modes;
using Game.Offers;
using Game.Pets;
using Game.Progression;

namespace Game.Tests.Integration;

public sealed class AnalyticsTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();
    private readonly VaskDB _save;

    public AnalyticsTests()
    {
        Ombrelux.Init();
        _save = _game.StartEconomy();
    }

    private static OmbreluxLogger Logger => OmbreluxLogger.Current;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryEventHasTheExpectedNameKeysAndTypes()
    {
        // In the table, a line starting with @ names a set of keys and one starting with # is
        // skipped. Other lines give a method, its event name (or - for no event), then keys or set
        // names. An empty line would make line[0] throw.
        string[] lines = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Integration", "AnalyticsEvents.txt"));
        var sets = lines.Where(line => line[0] == '@').Select(line => line.Split(' ', 2)).ToDictionary(parts => parts[0], parts => parts[1]);
        var rows = lines.Where(line => line[0] is not '@' and not '#').Select(line => line.Split(' ')).ToList();
        var methods = FindOperations().ToDictionary(method => method.Name);
        // Keeps the table complete: a sending method without a row fails here, and so does a row
        // without a method. The two exceptions are called in the other test.
        Assert.Equal(rows.Select(row => row[0]).Order(), methods.Keys.Except(["SendHardLevelSuccessful", "SendHardLevelFailed"]).Order());

        var mismatches = new List<string>();
        foreach (string[] row in rows)
        {
            int before = SentEvent.All().Count;
            var method = methods[row[0]];
            method.Invoke(method.IsStatic ? null : Logger, [.. method.GetParameters().Select(Argument)]);
            var sent = SentEvent.All().Skip(before).ToList();
            // Set names give way to their keys, then text keys go first, int keys second and other
            // types last. The sort is stable, so the table's order holds within a type: a:int
            // b:text c:int becomes b:text a:int c:int.
            string[] keys = [.. row[2..].SelectMany(part => sets.GetValueOrDefault(part, part).Split(' '))
                .OrderByDescending(key => key.Split(':')[1] == "text").ThenByDescending(key => key.Split(':')[1] == "int")];
            string expected = row[1] == "-" ? "" : $"{row[1]} {string.Join(' ', keys)}";
            // A method that sends two events shows up as a mismatch because of the joining word.
            // The dummy string argument is the word text, so it is cut from the names of button
            // events, which end with it.
            string actual = string.Join(" and ", sent.Select(one => $"{one.Name.Replace("button_tapped_text", "button_tapped_")} {string.Join(' ', one.Keys)}"));
            if (expected != actual)
            {
                mismatches.Add($"{row[0]}: {actual}, not {expected}");
            }
        }

        Assert.Empty(mismatches);
    }

    [Fact]
    public void EventsCarryTheCurrentPlayerState()
    {
        _save.LevelData.timelineIndex = 1;
        _save.LevelData.eraIndex = 1;
        _save.LevelData.globalLevelIndex = 33;
        _save.PlayerData.Diamond = 12.5f;
        _save.PlayerData.money = 340;
        _save.ChampionsData.ActiveChampions = new() { [0] = ChampionType.Viking, [2] = ChampionType.Ninja };
        _save.PlayerData.ChampionCurrencies = new() { [CurrencyType.ChampionUnlockToken] = 2.5f, [CurrencyType.ChampionUpgradeToken] = 3.5f };
        _save.PlayerData.PetCurrencies = new() { [CurrencyType.PetFood] = 2.9f };
        // Eras are numbered across timelines: index 1 in the second timeline gives the era count
        // of the first timeline plus 2.
        int firstTimeline = GameContent.Current.Timelines.GetTimelineByIndex(0).TotalEraCount;

        Logger.SendLevelStarted(7.5);
        Check("champion_type=Viking champion_2_type=None champion_3_type=Ninja champion_count=2 pet_count=0 rating=7.5 hard_currency=12.5");
        Assert.Equal((33, "33", firstTimeline + 2), ((int)SentEvent.Last()["level"], (string)SentEvent.Last()["level_id"]!, int.Parse(SentEvent.Last().Values["era"])));
        _game.Clock.Advance(TimeSpan.FromSeconds(40));
        Logger.SendLevelCompleted(8);
        Assert.Equal(40_000, (long)SentEvent.Last()["level_time"]);

        Logger.SendHardLevelSuccessful();
        Check("complete_status=success player_failed_status=not_failed");
        Logger.SendHardLevelFailed(PlayerFailedStatus.Boss);
        Check("complete_status=fail player_failed_status=boss");
        // The food amount is cut from 2.9 to 2, and the egg currency, absent from the save, reads
        // as 0.
        Logger.PetsMigrationDone();
        Check("food=2 egg=0 pet_monthly_card_activated=false");
        Logger.BattleLevelCompleted(battleLevelIndex: 4, battleIndex: 1, rating: 2);
        Check("battle_level=5 battle=2 timeline=2");
        // The shard's type is split into a token type and a champion. Halves go to the even
        // neighbour: 3.5 becomes 4, but 2.5 becomes 2.
        Logger.ChampionsTokenClaimed(CurrencyType.NinjaChampionShard, 3.5f, CurrencyActionSource.Rw);
        Check("token_type=ChampionShard champion_type=Ninja source=Rw amount=4 champion_unlock_token=2 champion_upgrade_token=4");
        Logger.ChampionsTokenClaimed(CurrencyType.ChampionUnlockToken, 1, CurrencyActionSource.None);
        Check("token_type=ChampionUnlockToken champion_type=None");
        Logger.ChampionUnlocked(ChampionType.Ice, unlockTokenAmount: 0, diamondAmount: 50);
        Check("champion_type=Ice source=diamond_only");
        Logger.ChampionSlotUnlocked(2, "level");
        Check("slot=3");
        Logger.BlessingLevel(2, 3, autoBlessingActive: true);
        Check("main_level=2 blessing_activated=True step=3");

        // None of the next three calls may send an event, so the count has to stay the same.
        int sent = SentEvent.All().Count;
        Logger.ChampionSlotUnlocked(0, "level");
        Logger.SecondQueueDeactivated(DateTime.MinValue, DateTime.MaxValue, 1, 1, 1, 1);
        Logger.TowerCompleted();
        Assert.Equal(sent, SentEvent.All().Count);
    }

    /// <summary>The logger's own methods, and the extension methods with which the features declare theirs.</summary>
    private static IEnumerable<MethodInfo> FindOperations()
    {
        // DeclaredOnly leaves out methods inherited from object, and IsSpecialName below leaves
        // out property accessors. A static method counts if its first parameter is exactly the
        // logger. Names must be unique, because the caller uses them as dictionary keys.
        const BindingFlags Declared = BindingFlags.Public | BindingFlags.DeclaredOnly;
        string[] general = [nameof(OmbreluxLogger.Send), nameof(OmbreluxLogger.SendEventAndLog), nameof(AnalyticsExtras.SendCustomEvent)];
        return typeof(OmbreluxLogger).GetMethods(Declared | BindingFlags.Instance)
            .Concat(ReflectionUtils.GameTypes.Append(typeof(AnalyticsExtras)).SelectMany(static type => type.GetMethods(Declared | BindingFlags.Static))
                .Where(static method => method.GetParameters() is [{ ParameterType: var first }, ..] && first == typeof(OmbreluxLogger)))
            .Where(method => !method.IsSpecialName && !general.Contains(method.Name));
    }

    /// <summary>
    /// Compares just the listed keys of the last event, so its other keys may hold anything. A
    /// missing key yields an empty value, which shows in the failure message. Values with a space
    /// or an equals sign can't be expected this way.
    /// </summary>
    private static void Check(string expected)
    {
        var values = SentEvent.Last().Values;
        Assert.Equal(expected, string.Join(' ', expected.Split(' ').Select(pair => pair.Split('=')[0]).Select(key => $"{key}={values.GetValueOrDefault(key)}")));
    }

    /// <summary>
    /// Numeric parameters get 3, converted to their own type. An enum gets its second value, so it
    /// needs at least two. The enum case must precede the last one, since ChangeType can't turn a
    /// number into an enum.
    /// </summary>
    private static object Argument(ParameterInfo parameter) => parameter.ParameterType switch
    {
        var type when type == typeof(OmbreluxLogger) => Logger,
        var type when type == typeof(string) => "text",
        var type when type == typeof(bool) => true,
        var type when type == typeof(DateTime) => TestGame.StartTime.UtcDateTime,
        var type when type.IsEnum => Enum.GetValues(type).GetValue(1)!,
        var type => Convert.ChangeType(3, type, CultureInfo.InvariantCulture),
    };
}
