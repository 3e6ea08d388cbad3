/*
 * Runs the publisher integration against FakeWeb or a local file: the choice between local and
 * cloud save, gifts, signed events, cached config and the support and privacy texts. Most tests
 * write the service settings to a MemoryStore, create a TestGame without boot and call Start, then
 * LoadSave if they need the saved data. Replies come through other threads, so tests step the host
 * until a condition holds. Where a second game follows, it gets the same store, which carries
 * events and config over.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;
using Game.App.Screens;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Ui;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

public sealed class PublisherTests
{
    private const string Settings = """{"Host":"https://service.example/","StorageHost":"https://storage.example","GameId":"vask","SecretKey":"secret"}""";

    /// <summary>
    /// Version 7 beats 5, but a tie keeps the local save. A newer cloud save without LevelData is
    /// refused, and a local save that lacks its closing brace loses even to an equal version.
    /// </summary>
    [Theory]
    [InlineData(7, "LevelData", 5, "}", true)]
    [InlineData(5, "LevelData", 5, "}", false)]
    [InlineData(5, "LevelData", 7, "}", false)]
    [InlineData(7, "Lost", 5, "}", false)]
    [InlineData(5, "LevelData", 5, "", true)]
    public void TheNewerOfLocalAndCloudSaveWinsIfItIsValid(int serverVersion, string serverSection, int ownVersion, string ownEnd, bool isReplaced)
    {
        var store = TestGame.StoreWith("""{"PlayerData":{"money":1},"LevelData":{"eraIndex":0}""" + ownEnd, ownVersion);
        store.Write(ServiceSettings.FileName, Settings);
        // The downloaded save is JSON text inside a JSON string, hence the escaped quotes. The
        // gift mixes usable entries with nulls and odd ones; the asserts below look at the usable
        // ones.
        var web = new FakeWeb(request => request.RequestUri!.AbsolutePath switch
        {
            "/v3/open" => """{"user_id":"u7","internal_config":{"storage_remote_enabled":true}}""",
            "/v3/storage/download" => $$$"""{"version":{{{serverVersion}}},"storage_data":"{\"PlayerData\":{\"money\":2},\"{{{serverSection}}}\":{\"eraIndex\":0}}"}""",
            "/api/v2/collectibles" => """
                [null,{"id":3,"message":"For you","button_name":"Take","payload":[null,{"key":null},
                {"key":"AppUsageData/firstInstallTime","value":"2026-01-02T03:04:05"},
                {"key":"LevelData/timelineIndex","value":5},{"key":"PlayerData/money","value":"12.5","operation":"SET"},
                {"key":"PlayerData/TutorialData/IsMineTutorialDone","value":true},{"key":"PlayerData/_secret/x","value":1},
                {"key":"AppUsageData/sendRevenueEvents","value":"a","operation":"add"},{"key":"PlayerData/highScore","value":"many"}]}]
                """,
            _ => "",
        });
        using var game = TestGame.WithoutBoot(store, web: web);
        Start(game);
        var save = game.LoadSave();
        // Money marks the source: 1 is the local save, 2 the cloud save.
        Assert.Equal(isReplaced ? 2 : 1, save.PlayerData.money);

        EventBusManager.Instance.Init();
        CurrencyManager.Instance.Init(static () => GameplayRuntimeConfig.CurrentEra.IdleCurrencyType);
        float shown = 0;
        // Reads the balance inside the event, so 12.5 shows that listeners are told after the new
        // value is set.
        CurrencyManager.Instance.Currencies[CurrencyType.Coin].OnCurrencyChanged += _ => shown = save.PlayerData.money;
        game.Wait(0.5f);
        game.Tap(AppManager.Instance.AppManagerUIController.Dialog!.OkButton);
        FakeWeb.StepUntil(game.Host, () => web.Requests.Exists(request => request.Address.EndsWith("/3/claim", StringComparison.Ordinal)));
        Assert.Equal((5, 12.5f, true), (save.LevelData.timelineIndex, shown, save.PlayerData.TutorialData.IsMineTutorialDone));
        Assert.Equal(new(2026, 1, 2, 3, 4, 5), save.AppUsageData.firstInstallTime);
        // Once the claim has been sent, the gift must already be in the local save, or a crash
        // could lose it.
        Assert.Contains("\"money\":12.5", Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, ""));
        FakeWeb.StepUntil(game.Host, () => web.Requests.Exists(request => request.Method == "PUT" && request.Body.Contains("12.5")));
        var upload = web.Requests.Last(request => request.Method == "PUT");
        Assert.Equal("https://storage.example/v3/storage/sync", upload.Address);
        // The body holds its data as JSON text, so it is parsed twice. The user id is the one that
        // /v3/open returned.
        Assert.Equal("u7", JObject.Parse((string)JObject.Parse(upload.Body)["data"]!)["user_id"]);

        // Saving unchanged data must not cause another upload, even after 65 seconds.
        int uploads = web.Requests.Count(request => request.Method == "PUT");
        DataManager.Instance.Save();
        game.Wait(65);
        Assert.Equal(uploads, web.Requests.Count(request => request.Method == "PUT"));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("https://help.example", true)]
    public void TheSettingsOfferSupportIfThereIsAPageForIt(string page, bool isShown)
    {
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, $$"""{"SupportPage":"{{page}}"}""");
        using var game = TestGame.Start(store: store);
        UIManager.Instance.GetDialog<SettingsDialog>().Init();
        game.Wait(1);
        Assert.Equal(isShown, game.VisibleTexts.Contains("Support"));
    }

    [Fact]
    public void EventsAreSignedPersistedAndRetried()
    {
        // The delegate captures this variable, so setting it later changes the answers of the same
        // FakeWeb. Until then every address but /v3/open gets a 503.
        bool isUp = false;
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, Settings);
        var web = new FakeWeb(request => request.RequestUri!.AbsolutePath == "/v3/open" || isUp ? "{}" : null);
        using (var game = TestGame.WithoutBoot(store, web: web))
        {
            Start(game);
            game.LoadSave();
            // The key b is set twice, and the check below expects its first value, 2. Numbers and
            // texts are numbered separately, so egg_count becomes key_int1 and source key_string1.
            Ombrelux.Event("egg_claimed", 4, Params.New().Set("egg_count", 3).Set("source", "RW").Set("b", "2").Set("c", "3").Set("d", "4").Set("b", "5"));
            FakeWeb.StepUntil(game.Host, () => Events(web).Count == 1);
            // The failed send has to finish first; only then does the extra step show that no
            // retry follows at once. It comes after the clock moves 2.1 seconds.
            FakeWeb.StepUntil(game.Host, () => !OmbreluxCore.Instance!.Queue.IsSending);
            game.Host.Step();
            Assert.Single(Events(web));
            game.Clock.Advance(TimeSpan.FromSeconds(2.1));
            FakeWeb.StepUntil(game.Host, () => Events(web).Count == 2 && !OmbreluxCore.Instance!.Queue.IsSending);

            var (_, address, body, request) = Events(web)[1];
            var envelope = JObject.Parse(body);
            var record = JObject.Parse((string)envelope["data"]!);
            Assert.Equal("https://service.example/v3/event", address);
            // The signature is the lower-case hex HMAC-SHA256 of the exact body text, so any
            // change to the body after signing would break it.
            Assert.Equal(
                Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes("secret"), Encoding.UTF8.GetBytes(body))),
                request.Headers.GetValues("X-Signature").Single());
            Assert.True((bool)envelope["is_fail"]!);
            Assert.Equal(("egg_claimed", 4, "egg_count", 3), ((string)record["type"]!, (int)record["level"]!, (string)record["key_int1"]!, (int)record["value_int1"]!));
            Assert.Equal("source=RW b=2 c=3 d=4", string.Join(' ', Enumerable.Range(1, 4).Select(i => $"{record[$"key_string{i}"]}={record[$"value_string{i}"]}")));
            Assert.DoesNotContain("secret", body);
            Desktop.ChangeFocus(false);
        }

        isUp = true;
        using var next = TestGame.WithoutBoot(store, web: web);
        Start(next);
        // The two earlier attempts are still in the list, so the third must come from the second
        // game, which knows the event only through the store.
        FakeWeb.StepUntil(next.Host, () => Events(web).Count >= 3);
    }

    [Fact]
    public void CachedConfigIsUsedWhenTheServerIsDown()
    {
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, Settings);
        string configuration = """{"user_id":"u7","remote_config_json":"{\"tag\":\"A\",\"data\":{\"keys\":[\"max_energy\"],\"values\":[\"20\"]}}"}""";
        using (var game = TestGame.WithoutBoot(store, web: new FakeWeb(_ => configuration)))
        {
            Start(game);
            // Writes the preferences out before this game ends, so that the next one finds the
            // config in the store.
            Preferences.Flush();
        }

        using var next = TestGame.WithoutBoot(store, web: new FakeWeb(_ => null));
        Start(next);
        // The default is 15, so 20 can only come from the cached reply.
        Assert.Equal((20, "u7"), (RemoteConfig.GetInt("max_energy", 15), OmbreluxCore.Instance!.UserId));
    }

    [Theory]
    [InlineData("""{"title":"YOUR DATA","body":"A number."}""", "A number.")]
    [InlineData("{", "This can't be read at the moment. Please try again later.")]
    public void ThePrivacyDialogShowsTheServiceTextOrAFallback(string response, string shown)
    {
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, Settings);
        using var game = TestGame.WithoutBoot(store, web: new FakeWeb(request => request.RequestUri!.AbsolutePath == "/v3/settings" ? response : null));
        Ombrelux.ShowSettingsView();
        var dialog = AppManager.Instance.AppManagerUIController.Dialog!;
        Assert.True(dialog.IsEnabled);
        // The dialog opens before the reply is there and gets its message later.
        FakeWeb.StepUntil(game.Host, () => dialog.Message != "");
        Assert.Equal(shown, dialog.Message);
    }

    [Fact]
    public void WithoutAServiceHostRemoteValuesComeFromALocalFile()
    {
        var store = new MemoryStore();
        // There are four keys but three values, so d falls back to its default. Spaces and case
        // don't matter for a bool, 1e3 is 1000 as a float but no valid int, and the comma in 2,5
        // is skipped as a group separator, which gives 25.
        store.Write(LocalPublisherBackend.RemoteConfigFile, """{"tag":"B","data":{"keys":["a","b","c","d"],"values":[" TRUE ","1e3","2,5"]}}""");
        // A plain http address counts as no host: nothing is requested, and one log line mentions
        // https.
        store.Write(ServiceSettings.FileName, """{"Host":"http://service.example"}""");
        var web = new FakeWeb(_ => "{}");
        using var game = TestGame.WithoutBoot(store, web: web);
        Start(game);
        game.LoadSave();
        Ombrelux.Event("x", 1, null);
        game.Wait(1);
        Desktop.ChangeFocus(false);
        Assert.Empty(web.Requests);
        Assert.Contains("\"type\":\"x\"", store.Read(LocalPublisherBackend.EventFile));
        Assert.True(RemoteConfig.GetBool("a", false));
        Assert.Equal((1000, 25, 7), (RemoteConfig.GetFloat("b", 0), RemoteConfig.GetFloat("c", 0), RemoteConfig.GetInt("b", 7)));
        Assert.Equal("none", RemoteConfig.Get("d", "none"));
        Assert.Single(game.LogLines, line => line.Contains("https://"));
    }

    [Theory]
    [InlineData("")]
    [InlineData(""" "tag":null, """)]
    public void ARemoteConfigNeedsNoTag(string tag)
    {
        using var game = TestGame.WithoutBoot();
        RemoteConfig.SetTag("A");
        // The first of the four braces is literal, the other three enclose the tag. Whether the
        // tag is missing or null, the earlier A stays.
        RemoteConfig.Init($$$"""{{{{tag}}}"data":{"keys":["max_energy"],"values":["20"]}}""");
        Assert.Equal(("A", 20), (RemoteConfig.GetTag(), RemoteConfig.GetInt("max_energy", 15)));
    }

    /// <summary>
    /// Filters by event name, so that other events don't disturb the counts.
    /// </summary>
    private static List<(string Method, string Address, string Body, HttpRequestMessage Request)> Events(FakeWeb web) =>
        web.Requests.FindAll(request => request.Address.EndsWith("/v3/event", StringComparison.Ordinal) && request.Body.Contains("egg_claimed"));

    private static void Start(TestGame game)
    {
        var start = game.Host.Run(Ombrelux.Init().StartUp());
        // StartUp only advances while the host is stepped.
        FakeWeb.StepUntil(game.Host, () => start.IsDone);
    }
}
