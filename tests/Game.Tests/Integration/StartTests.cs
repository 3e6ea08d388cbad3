/*
 * Runs the startup coroutine of the publisher's services against a fake web and an in-memory
 * store. Create writes the settings file before it makes the game, and answers all requests with
 * one fixed response. Some tests run the start with its UI to check waiting times and dialogs;
 * others use Finish to get through the bare start. Tests about what survives a restart pass the
 * same store to a second game.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Tests.Integration;

/// <summary>Startup steps of the publisher's services that can delay or block the boot.</summary>
public sealed class StartTests
{
    /// <summary>
    /// Holds only the service's host, so all other settings keep their defaults.
    /// </summary>
    private const string Settings = """{"Host":"https://service.example"}""";

    /// <summary>
    /// Without settings the start ends almost at once. The last case nests the remote config as a
    /// JSON string whose keys and values are parallel arrays, and its "3" makes the start last at
    /// least 3 s.
    /// </summary>
    [Theory]
    [InlineData(null, null, 0, 0.05)]
    [InlineData(Settings, "{}", 0, 1.4)] // the shipped value holds, not the built-in 1.5 s
    [InlineData(Settings, """{"remote_config_json":"{\"tag\":\"a\",\"data\":{\"keys\":[\"ombrelux_minimum_time_to_load_gamescene\"],\"values\":[\"3\"]}}"}""", 3, 3.2)]
    public void StartupWaitsForTheConfiguredMinimumTime(string? settings, string? response, double least, double most)
    {
        using var game = Create(settings, response);
        var start = game.Host.Run(new OmbreluxUI().Init());
        game.WaitUntil(() => start.IsDone);
        Assert.InRange(Time.Real, least, most);
    }

    [Fact]
    public void ABlockedPlayerSeesADialogThatQuitsTheGame()
    {
        using var game = Create(Settings, """{"compliance":{"blocked":true}}""");
        var start = game.Host.Run(new OmbreluxUI().Init());
        FakeWeb.StepUntil(game.Host, () => AppManager.Instance.AppManagerUIController.Dialog is { Active: true });
        // Five seconds of waiting show that the dialog does not time out and let the blocked
        // player in.
        game.Wait(5);
        Assert.False(start.IsDone);
        game.Tap(AppManager.Instance.AppManagerUIController.Dialog!.OkButton);
        Assert.True(game.Host.QuitRequested);
    }

    [Fact]
    public void StartupWaitsForRequiredConsent()
    {
        // The dialog is the same as for a blocked player, but here OK lets the start go on instead
        // of quitting.
        using var game = Create(Settings, """{"consent_required":true,"consent_text":"May we count your levels?"}""");
        var start = game.Host.Run(new OmbreluxUI().Init());
        FakeWeb.StepUntil(game.Host, () => AppManager.Instance.AppManagerUIController.Dialog is { Active: true });
        game.Wait(5);
        Assert.Equal((false, "May we count your levels?"), (start.IsDone, AppManager.Instance.AppManagerUIController.Dialog!.Message));
        game.Tap(AppManager.Instance.AppManagerUIController.Dialog!.OkButton);
        game.Wait(0.1f);
        Assert.True(start.IsDone);
    }

    [Fact]
    public void ASessionThatEndedOfflineIsReportedOnce()
    {
        var store = new MemoryStore();
        string session;
        using (var game = Create(Settings, "{}", store))
        {
            Finish(game);
            // The session's start time identifies it in the requests of later starts.
            session = OmbreluxCore.Instance!.GetCurrentSession().start_time.ToString();
            NetworkReachability.ReachabilityOverride = static () => false;
            // Losing the focus while offline ends the session with no chance to send it, so it has
            // to be kept in the store.
            Desktop.ChangeFocus(false);
        }

        // Without the queue file, the report can come only from the saved session and not from a
        // request left waiting.
        store.Delete(OmbreluxQueue.FileName);
        for (int start = 1; start <= 2; start++)
        {
            var web = new FakeWeb(_ => "{}");
            using var game = TestGame.WithoutBoot(store, web: web);
            Finish(game);
            FakeWeb.StepUntil(game.Host, () => !OmbreluxCore.Instance!.IsSending);
            // The first start sends the old session once. The second must find nothing more to
            // report, though it uses the same store.
            Assert.Equal(start == 1 ? 1 : 0, web.Requests.Count(request => request.Body.Contains("previous_offline_session") && request.Body.Contains(session)));
        }
    }

    /// <summary>
    /// Each fragment is spliced into otherwise good settings: a null, a line break inside an ID,
    /// and nulls in a nested object.
    /// </summary>
    [Theory]
    [InlineData(""" "SecretKey":null """)]
    [InlineData(""" "GameId":"va\nsk" """)]
    [InlineData(""" "SupportPage":null,"Advertisements":{"NetworkKey":null,"RewardedTiers":null} """)]
    public void ABadValueInTheSettingsLeavesTheOthers(string value)
    {
        using var game = Create($$"""{"Host":"https://service.example",{{value}}}""", """{"user_id":"u1"}""");
        Finish(game);
        var settings = ServiceSettings.Current;
        // The user ID comes from the web response, so "u1" proves that the host was still read
        // from the same settings.
        Assert.Equal(("u1", "", ""), (OmbreluxCore.Instance!.UserId, settings.SecretKey + settings.GameId, settings.SupportPage));
        Assert.Empty(settings.Advertisements.RewardedTiers);
    }

    /// <summary>A failed open request falls back to the cached response; the user request can still update the user ID.</summary>
    [Fact]
    public void TheCachedOpenResponseIsUsedUntilANewOneArrives()
    {
        var store = new MemoryStore();
        using (var game = Create(Settings, """{"hash":"h1","user_id":"u1","remote_config_json":"{\"tag\":\"a\",\"data\":{\"keys\":[\"x\"],\"values\":[\"7\"]}}"}""", store))
        {
            Finish(game);
            // Writes the cached response to the store before this game is disposed, as the next
            // one starts from it.
            Preferences.Flush();
        }

        // A null response makes the open request fail, while the other requests succeed and bring
        // the new user ID.
        var web = new FakeWeb(request => request.RequestUri!.AbsolutePath == "/v3/open" ? null : """{"user_id":"u2"}""");
        using var next = TestGame.WithoutBoot(store, web: web);
        Finish(next);
        // The second web never sends this key, so 7 can come only from the cached response.
        Assert.Equal(7, RemoteConfig.GetInt("x", 0));
        FakeWeb.StepUntil(next.Host, () => OmbreluxCore.Instance!.UserId == "u2");
        FakeWeb.StepUntil(next.Host, () => web.Requests.Exists(request => request.Body.Contains("open_request")));
        // The cached hash goes out with the first request, which tells the service which response
        // the player already has.
        Assert.Contains("\"hash\":\"h1\"", web.Requests[0].Body);
    }

    /// <summary>
    /// Runs the start without its UI, so no minimum time or dialog holds it up.
    /// </summary>
    private static void Finish(TestGame game)
    {
        var start = game.Host.Run(Ombrelux.Init().StartUp());
        FakeWeb.StepUntil(game.Host, () => start.IsDone);
    }

    /// <summary>
    /// Null settings leave the file out, and a null response makes each request fail. Pass a store
    /// to keep its data for a later game.
    /// </summary>
    private static TestGame Create(string? settings, string? response, MemoryStore? store = null)
    {
        store ??= new MemoryStore();
        if (settings != null)
        {
            store.Write(ServiceSettings.FileName, settings);
        }

        return TestGame.WithoutBoot(store, web: new FakeWeb(_ => response));
    }
}
