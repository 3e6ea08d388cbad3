using System.Security.Cryptography;
using System.Text;
using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

public sealed class PublisherTests
{
    private const string Settings = """{"Host":"https://service.example/","StorageHost":"https://storage.example","GameId":"vask","SecretKey":"secret"}""";

    [Theory]
    [InlineData(7, "LevelData", 5, "}", true)]
    [InlineData(5, "LevelData", 5, "}", false)]
    [InlineData(5, "LevelData", 7, "}", false)]
    [InlineData(7, "Lost", 5, "}", false)]
    [InlineData(5, "LevelData", 5, "", true)]
    public void TheNewerCopyOfTheSavedGameWinsIfItIsWhole(int serverVersion, string serverSection, int ownVersion, string ownEnd, bool isReplaced)
    {
        var store = DataRun.StoreWith("""{"PlayerData":{"money":1},"LevelData":{}""" + ownEnd, ownVersion);
        store.Write(ServiceSettings.FileName, Settings);
        var web = new FakeWeb(request => request.RequestUri!.AbsolutePath switch
        {
            "/v3/open" => """{"user_id":"u7","internal_config":{"storage_remote_enabled":true}}""",
            "/v3/storage/download" => $$$"""{"version":{{{serverVersion}}},"storage_data":"{\"PlayerData\":{\"money\":2},\"{{{serverSection}}}\":{}}"}""",
            "/api/v2/collectibles" => """
                [null,{"id":3,"message":"For you","button_name":"Take","payload":[null,{"key":null},
                {"key":"AppUsageData/firstInstallTime","value":"2026-01-02T03:04:05"},
                {"key":"LevelData/timelineIndex","value":5},{"key":"PlayerData/money","value":"12.5","operation":"SET"},
                {"key":"PlayerData/TutorialData/IsMineTutorialDone","value":true},{"key":"PlayerData/_secret/x","value":1},
                {"key":"AppUsageData/sendRevenueEvents","value":"a","operation":"add"},{"key":"PlayerData/highScore","value":"many"}]}]
                """,
            _ => "",
        });
        using var run = new DataRun(store, web: web);
        Start(run);
        var game = run.Load();
        Assert.Equal(isReplaced ? 2 : 1, game.PlayerData.money);

        EventBusManager.Instance.Init();
        CurrencyManager.Instance.Init();
        float shown = 0;
        CurrencyManager.Instance.Currencies[CurrencyType.Coin].OnCurrencyChanged += _ => shown = game.PlayerData.money;
        run.Host.Run(0.5f);
        run.Host.Tap(AppManager.Instance.AppManagerUIController.Dialog!.OkButton);
        FakeWeb.Settle(run.Host, () => web.Requests.Exists(request => request.Address.EndsWith("/3/claim", StringComparison.Ordinal)));
        Assert.Equal((5, 12.5f, true), (game.LevelData.timelineIndex, shown, game.PlayerData.TutorialData.IsMineTutorialDone));
        Assert.Equal(new(2026, 1, 2, 3, 4, 5), game.AppUsageData.firstInstallTime);
        Assert.Contains("\"money\":12.5", Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, ""));
        FakeWeb.Settle(run.Host, () => web.Requests.Exists(request => request.Method == "PUT" && request.Body.Contains("12.5")));
        var upload = web.Requests.Last(request => request.Method == "PUT");
        Assert.Equal("https://storage.example/v3/storage/sync", upload.Address);
        Assert.Equal("u7", JObject.Parse((string)JObject.Parse(upload.Body)["data"]!)["user_id"]);

        Thread.Sleep(50); // one more may still travel
        int uploads = web.Requests.Count(request => request.Method == "PUT");
        DataManager.Instance.Save();
        run.Host.Run(65);
        Thread.Sleep(50);
        Assert.Equal(uploads, web.Requests.Count(request => request.Method == "PUT"));
    }

    [Fact]
    public void EventsAreSignedKeptAndTriedAgain()
    {
        bool isUp = false;
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, Settings);
        var web = new FakeWeb(request => request.RequestUri!.AbsolutePath == "/v3/open" || isUp ? "{}" : null);
        using (var run = new DataRun(store, web: web))
        {
            Start(run);
            run.Load();
            Ombrelux.Event("egg_claimed", 4, Params.New().Set("egg_count", 3).Set("source", "RW").Set("b", "2").Set("c", "3").Set("d", "4").Set("b", "5"));
            FakeWeb.Settle(run.Host, () => Events(web).Count == 1);
            FakeWeb.Settle(run.Host, () => !OmbreluxCore.Instance!.Queue.IsSending);
            run.Host.Step();
            Assert.Single(Events(web));
            run.Clock.Advance(TimeSpan.FromSeconds(2.1));
            FakeWeb.Settle(run.Host, () => Events(web).Count == 2 && !OmbreluxCore.Instance!.Queue.IsSending);

            var (_, address, body, request) = Events(web)[1];
            var envelope = JObject.Parse(body);
            var record = JObject.Parse((string)envelope["data"]!);
            Assert.Equal("https://service.example/v3/event", address);
            Assert.Equal(
                Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes("secret"), Encoding.UTF8.GetBytes(body))),
                request.Headers.GetValues("X-Signature").Single());
            Assert.True((bool)envelope["is_fail"]!);
            Assert.Equal(("egg_claimed", 4, "egg_count", 3), ((string)record["type"]!, (int)record["level"]!, (string)record["key_int1"]!, (int)record["value_int1"]!));
            Assert.Equal("source=RW b=2 c=3 d=4", string.Join(' ', Enumerable.Range(1, 4).Select(i => $"{record[$"key_string{i}"]}={record[$"value_string{i}"]}")));
            Assert.DoesNotContain("secret", body);
            Desktop.FocusChanged!.Invoke(false);
        }

        isUp = true;
        using var next = new DataRun(store, web: web);
        Start(next);
        FakeWeb.Settle(next.Host, () => Events(web).Count >= 3);
    }

    [Fact]
    public void WithoutAnAnswerTheGameGoesOnWithWhatItKnows()
    {
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, Settings);
        string configuration = """{"user_id":"u7","remote_config_json":"{\"tag\":\"A\",\"data\":{\"keys\":[\"max_energy\"],\"values\":[\"20\"]}}"}""";
        using (var run = new DataRun(store, web: new FakeWeb(_ => configuration)))
        {
            Start(run);
            Preferences.Flush();
        }

        using var next = new DataRun(store, web: new FakeWeb(_ => null));
        Start(next);
        Assert.Equal((20, "u7"), (RemoteConfig.GetInt("max_energy", 15), OmbreluxCore.Instance!.UserId));
    }

    [Theory]
    [InlineData("""{"title":"YOUR DATA","body":"A number."}""", "A number.")]
    [InlineData("{", "This can't be read at the moment. Please try again later.")]
    public void ThePlayersDataAreExplainedByTheService(string answer, string shown)
    {
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, Settings);
        using var run = new DataRun(store, web: new FakeWeb(request => request.RequestUri!.AbsolutePath == "/v3/settings" ? answer : null));
        Ombrelux.ShowSettingsView();
        var dialog = AppManager.Instance.AppManagerUIController.Dialog!;
        Assert.True(dialog.IsEnabled);
        FakeWeb.Settle(run.Host, () => dialog.Message != "");
        Assert.Equal(shown, dialog.Message);
    }

    [Fact]
    public void WithoutAHostNothingIsAskedAndAFileGivesTheRemoteValues()
    {
        var store = new MemoryStore();
        store.Write(PublisherStandIn.RemoteConfigFile, """{"tag":"B","data":{"keys":["a","b","c","d"],"values":[" TRUE ","1e3","2,5"]}}""");
        store.Write(ServiceSettings.FileName, """{"Host":"http://service.example"}""");
        var web = new FakeWeb(_ => "{}");
        using var run = new DataRun(store, web: web);
        Start(run);
        run.Load();
        Ombrelux.Event("x", 1, null);
        run.Host.Run(1);
        Desktop.FocusChanged!.Invoke(false);
        Assert.Empty(web.Requests);
        Assert.Contains("\"type\":\"x\"", store.Read(PublisherStandIn.EventFile));
        Assert.True(RemoteConfig.GetBool("a", false));
        Assert.Equal((1000, 25, 7), (RemoteConfig.GetFloat("b", 0), RemoteConfig.GetFloat("c", 0), RemoteConfig.GetInt("b", 7)));
        Assert.Equal("none", RemoteConfig.Get("d", "none"));
        Assert.Single(run.Lines, line => line.Contains("https://"));
    }

    private static List<(string Method, string Address, string Body, HttpRequestMessage Request)> Events(FakeWeb web) =>
        web.Requests.FindAll(request => request.Address.EndsWith("/v3/event", StringComparison.Ordinal) && request.Body.Contains("egg_claimed"));

    private static void Start(DataRun run)
    {
        var start = run.Host.Run(Ombrelux.Init().StartUp());
        FakeWeb.Settle(run.Host, () => start.IsDone);
    }
}
