using Engine;

namespace Game.Tests;

/// <summary>From the program's start to the game: what the publisher may make the player wait for.</summary>
public sealed class StartTests
{
    private const string Settings = """{"Host":"https://service.example"}""";

    [Theory]
    [InlineData(null, null, 0, 0.05)]
    [InlineData(Settings, "{}", 1.5, 1.7)]
    [InlineData(Settings, """{"remote_config_json":"{\"tag\":\"a\",\"data\":{\"keys\":[\"ombrelux_minimum_time_to_load_gamescene\"],\"values\":[\"3\"]}}"}""", 3, 3.2)]
    public void NobodyWaitsLongerThanThePublisherSays(string? settings, string? answer, double least, double most)
    {
        using var run = Create(settings, answer);
        var start = run.Host.Run(new OmbreluxUI().Init());
        run.Host.Step();
        while (!start.IsDone)
        {
            Thread.Sleep(answer == null ? 0 : 2); // answers travel through other threads
            run.Host.Step();
        }

        Assert.InRange(Time.Real, least, most);
    }

    [Fact]
    public void WhoIsLockedOutIsToldWhy()
    {
        using var run = Create(Settings, """{"compliance":{"blocked":true}}""");
        var start = run.Host.Run(new OmbreluxUI().Init());
        FakeWeb.Settle(run.Host, () => AppManager.Instance.AppManagerUIController.Dialog is { Active: true });
        run.Host.Run(5);
        Assert.False(start.IsDone);
        run.Host.Tap(AppManager.Instance.AppManagerUIController.Dialog!.OkButton);
        Assert.True(run.Host.WantsToQuit);
    }

    [Fact]
    public void WhoHasToAgreeIsAskedFirst()
    {
        using var run = Create(Settings, """{"consent_required":true,"consent_text":"May we count your levels?"}""");
        var start = run.Host.Run(new OmbreluxUI().Init());
        FakeWeb.Settle(run.Host, () => AppManager.Instance.AppManagerUIController.Dialog is { Active: true });
        run.Host.Run(5);
        Assert.Equal((false, "May we count your levels?"), (start.IsDone, AppManager.Instance.AppManagerUIController.Dialog!.Message));
        run.Host.Tap(AppManager.Instance.AppManagerUIController.Dialog!.OkButton);
        run.Host.Run(0.1f);
        Assert.True(start.IsDone);
    }

    [Fact]
    public void ASessionThatEndedOfflineIsReportedOnce()
    {
        var store = new MemoryStore();
        string session;
        using (var run = Create(Settings, "{}", store))
        {
            Finish(run);
            session = OmbreluxCore.Instance!.GetCurrentSession().start_time.ToString();
            NetworkReachability.Answer = static () => false;
            Desktop.FocusChanged!.Invoke(false);
        }

        store.Delete(OmbreluxQueue.FileName);
        for (int start = 1; start <= 2; start++)
        {
            var web = new FakeWeb(_ => "{}");
            using var run = new DataRun(store, web: web);
            Finish(run);
            FakeWeb.Settle(run.Host, () => !OmbreluxCore.Instance!.IsSending);
            Assert.Equal(start == 1 ? 1 : 0, web.Requests.Count(request => request.Body.Contains("previous_offline_session") && request.Body.Contains(session)));
        }
    }

    /// <summary>204 says that the last answer still holds; the user's own request may know him better than the first one.</summary>
    [Fact]
    public void TheLastAnswerHoldsUntilThereIsANewOne()
    {
        var store = new MemoryStore();
        using (var run = Create(Settings, """{"hash":"h1","user_id":"u1","remote_config_json":"{\"tag\":\"a\",\"data\":{\"keys\":[\"x\"],\"values\":[\"7\"]}}"}""", store))
        {
            Finish(run);
            Preferences.Flush();
        }

        var web = new FakeWeb(request => request.RequestUri!.AbsolutePath == "/v3/open" ? null : """{"user_id":"u2"}""");
        using var next = new DataRun(store, web: web);
        Finish(next);
        Assert.Equal(7, RemoteConfig.GetInt("x", 0));
        FakeWeb.Settle(next.Host, () => OmbreluxCore.Instance!.UserId == "u2");
        FakeWeb.Settle(next.Host, () => web.Requests.Exists(request => request.Body.Contains("open_request")));
        Assert.Contains("\"hash\":\"h1\"", web.Requests[0].Body);
    }

    private static void Finish(DataRun run)
    {
        var start = run.Host.Run(Ombrelux.Init().StartUp());
        FakeWeb.Settle(run.Host, () => start.IsDone);
    }

    private static DataRun Create(string? settings, string? answer, MemoryStore? store = null)
    {
        store ??= new MemoryStore();
        if (settings != null)
        {
            store.Write(ServiceSettings.FileName, settings);
        }

        return new DataRun(store, web: new FakeWeb(_ => answer));
    }
}
