/*
 * Sends events from a game to a LoopbackServer and checks order, signature, retries, the saved
 * queue and batching. Start writes the settings with the server's address, runs the startup and
 * waits until its traffic has ended. The tests then raise events, step the host until a condition
 * holds and read what the server recorded. Games of one test share the store, through which the
 * queue passes from one session to the next.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;
using Game.App;
using Game.Integration;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Integration;

/// <summary>Event delivery to a loopback server, including server failures.</summary>
public sealed class EventDeliveryTests
{
    /// <summary>
    /// Start writes it into the settings as the signing key. The first test recomputes the
    /// signature with it and checks that it shows up in no log line, request body or saved
    /// preference.
    /// </summary>
    private const string Secret = "a secret of the game";

    private readonly MemoryStore _store = new();

    [Fact]
    public void EventsArriveInOrderSignedAndOnce()
    {
        using var server = new LoopbackServer(_ => LoopbackServer.Ok());
        using var game = Start(server);
        for (int i = 0; i < 40; i++)
        {
            Ombrelux.Event("e" + i, i, Params.New().Set("count", i));
        }

        // Sending advances as the host is stepped, so the test steps until the client is idle
        // before it reads the requests.
        FakeWeb.StepUntil(game.Host, () => !OmbreluxCore.Instance!.IsSending);
        Assert.Equal(Enumerable.Range(0, 40).Select(i => "e" + i), Names(server));
        var orders = Records(server).ConvertAll(record => (int)record["order"]!);
        Assert.Equal(orders.Order(), orders);

        // The record is JSON inside a JSON string, so its quotes appear in the body with a
        // backslash.
        var request = server.Requests.Find(request => request.Body.Contains("\\\"e39\\\""))!; // quoted, because the player's random ID may contain the same digits
        var envelope = JObject.Parse(request.Body);
        Assert.Equal(["data", "current_session_id", "is_offline", "is_fail"], envelope.Properties().Select(property => property.Name));
        Assert.Equal((false, false), ((bool)envelope["is_offline"]!, (bool)envelope["is_fail"]!));
        Assert.Equal(OmbreluxCore.Instance!.GetCurrentSession().start_time, (long)envelope["current_session_id"]!);
        // The signature is the HMAC-SHA256 of the exact body bytes in lowercase hex. Parsing the
        // body and writing it again could change the bytes and so the result.
        Assert.Equal(Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(Secret), Encoding.UTF8.GetBytes(request.Body))), request.Headers["X-Signature"]);
        var last = Records(server)[^1];
        Assert.Equal(("android", 39, "count", 39), ((string)last["platform"]!, (int)last["level"]!, (string)last["key_int1"]!, (int)last["value_int1"]!));

        Desktop.ChangeFocus(false);
        Assert.NotNull(_store.Read(OmbreluxQueue.FileName)); // the queue is persisted in case of a kill
        // A regular stop has to leave an empty queue behind, whereas the loss of focus above
        // merely saved it.
        GameProgram.Stop(game.Host);
        Assert.Equal("[]", _store.Read(OmbreluxQueue.FileName));
        var paths = server.Requests.Select(sent => sent.Path).Where(path => path != "/health_check"); // health checks run on their own timer
        Assert.Equal(["/v3/monitoring", "/v3/session"], paths.TakeLast(2).Order()); // sent concurrently, in either order
        Assert.DoesNotContain(game.LogLines, line => line.Contains(Secret));
        Assert.DoesNotContain(server.Requests, sent => sent.Body.Contains(Secret));
        // The preferences are read after the host is disposed, so that anything written on the way
        // out is checked too.
        game.Host.Dispose();
        Assert.DoesNotContain(Secret, _store.Read("preferences.json")!);
    }

    [Theory]
    [InlineData("HTTP/1.1 503 Busy\r\nContent-Length: 0\r\n\r\n")]
    [InlineData("HTTP/1.1 400 Bad\r\nContent-Length: 0\r\n\r\n")]
    [InlineData("nonsense")]
    [InlineData(LoopbackServer.Cut)]
    [InlineData(LoopbackServer.Hang)]
    [Trait("Speed", "Slow")]
    public void FailedRequestsAreRetried(string badResponse)
    {
        // The first three event requests get the bad response, whichever events they carry. Other
        // paths don't use up the count, because the path is tested first. The server calls this
        // function under its lock, so two requests can't change the counter at once.
        int left = 3;
        var accepted = new List<string>();
        using var server = new LoopbackServer(request =>
        {
            if (request.Path == "/v3/event" && left-- > 0)
            {
                return badResponse;
            }

            accepted.Add(request.Body);
            // The body isn't JSON on purpose: a success status has to be enough for the event to
            // leave the queue.
            return LoopbackServer.Ok("<html>rubbish</html>");
        });
        using var game = Start(server, timeoutSeconds: 3); // a slow machine may exceed it too, and then sends an event again
        for (int i = 0; i < 4; i++)
        {
            Ombrelux.Event("e" + i, i, null);
        }

        // Every step also moves the game's clock by 0.1 seconds, so that delays measured on it
        // pass without waiting in real time.
        FakeWeb.StepUntil(game.Host, () =>
        {
            game.Clock.Advance(TimeSpan.FromSeconds(0.1));
            return OmbreluxCore.Instance!.Queue is { Count: 0, IsSending: false };
        });
        // Bodies from other paths are in the list too, so it is filtered before Record parses
        // anything. Distinct allows for an event that was sent again after a timeout.
        Assert.Equal(["e0", "e1", "e2", "e3"], accepted.Where(body => body.Contains("\\\"type\\\":\\\"e")).Select(body => (string)Record(body)["type"]!).Distinct().Order());
        int events = CountEvents();
        // Two more minutes must bring no further event request: what was accepted is not retried.
        game.Clock.Advance(TimeSpan.FromMinutes(2));
        game.Wait(1);
        Assert.Equal(events, CountEvents());

        int CountEvents() => server.Requests.Count(static request => request.Path == "/v3/event"); // health checks run on their own timer
    }

    [Fact]
    public void TheOfflineQueueKeepsTheNewestEventsAndSendsThemOnceAfterARestart()
    {
        string address;
        using (var server = new LoopbackServer(_ => LoopbackServer.Ok()))
        {
            // Taken while the server runs, because the port comes from its listener. It is needed
            // again after this block, where the server is out of scope.
            address = server.Address;
            using var game = Start(server);
            // From here on nothing listens at the address, so the events pile up in the queue.
            server.Dispose();
            for (int i = 0; i < OmbreluxQueue.Capacity + 300; i++)
            {
                Ombrelux.Event("e" + i, i, null);
                game.Host.Step();
            }

            Assert.InRange(OmbreluxCore.Instance!.Queue.Count, OmbreluxQueue.Capacity - 1, OmbreluxQueue.Capacity);
            Desktop.ChangeFocus(false);
        }

        using var good = new LoopbackServer(_ => LoopbackServer.Ok());
        // Saved requests contain the address of the first server. The new one listens on another
        // port, so the address is replaced before the next game loads the queue.
        _store.Write(OmbreluxQueue.FileName, _store.Read(OmbreluxQueue.FileName)!.Replace(address, good.Address));
        using (var next = Start(good))
        {
            FakeWeb.StepUntil(next.Host, () => OmbreluxCore.Instance!.Queue is { Count: 0, IsSending: false });
            // The numbers fit a capacity of 500: of 800 events, e0 to e799, the newest 500 start
            // at e300. So e799 must arrive and e200 must not.
            Assert.Contains("e799", Names(good));
            Assert.DoesNotContain("e200", Names(good));
            Assert.Equal(Names(good).Distinct().Count(), Names(good).Count);
        }

        // A third session on the same store must not raise this count, or the delivered events
        // would have stayed in the saved queue.
        int sent = good.Requests.Count(request => request.Path == "/v3/event" && request.Body.Contains("e799"));
        using var third = Start(good);
        third.Wait(1);
        Assert.Equal(sent, good.Requests.Count(request => request.Path == "/v3/event" && request.Body.Contains("e799")));
    }

    [Fact]
    public void AKilledGameSendsNothingTwice()
    {
        using var server = new LoopbackServer(_ => LoopbackServer.Ok());
        using (var game = Start(server))
        {
            for (int i = 0; i < 5; i++)
            {
                Ombrelux.Event("e" + i, i, null);
            }

            // Saves the queue while e4 is still in it. Events delivered after this point must not
            // be sent again by the next session, although no regular stop takes place.
            Desktop.ChangeFocus(false);
            Assert.Contains("e4", _store.Read(OmbreluxQueue.FileName));
            FakeWeb.StepUntil(game.Host, () => Names(server).Contains("e2"));
        } // disposed without GameProgram.Stop

        using var next = Start(server);
        FakeWeb.StepUntil(next.Host, () => !OmbreluxCore.Instance!.IsSending);
        Assert.Equal(Names(server).Distinct(), Names(server));
    }

    [Fact]
    public void FailedEventsAreBatchedWhenTheServiceEnablesBatching()
    {
        bool isBusy = true;
        using var server = new LoopbackServer(request => request.Path switch
        {
            "/v3/open" => LoopbackServer.Ok("""{"internal_config":{"batch_events_enabled":true}}"""),
            "/v3/event" when isBusy => LoopbackServer.Response("503 Busy"),
            _ => LoopbackServer.Ok(),
        });
        using var game = Start(server);
        for (int i = 0; i < 4; i++)
        {
            Ombrelux.Event("e" + i, i, null);
        }

        // The client goes idle with its failed events still queued. They are sent after the clock
        // has moved on by a minute, when the server accepts them.
        FakeWeb.StepUntil(game.Host, () => !OmbreluxCore.Instance!.IsSending);
        isBusy = false;
        game.Clock.Advance(TimeSpan.FromMinutes(1));
        FakeWeb.StepUntil(game.Host, () => OmbreluxCore.Instance!.Queue is { Count: 0, IsSending: false });
        // In a batch, data holds an array instead of a single object, so Record can't read it. The
        // filter on the first letter drops events that the game sent by itself.
        var records = JArray.Parse((string)JObject.Parse(server.Requests[^1].Body)["data"]!);
        Assert.Equal(["e0", "e1", "e2", "e3"], records.Select(record => (string)record["type"]!).Where(name => name[0] == 'e').Order());
    }

    /// <summary>
    /// The tests give their events levels from 0 up. Records with a negative level are dropped, so
    /// that the lists of names can be compared exactly.
    /// </summary>
    private static List<JObject> Records(LoopbackServer server) =>
        [.. server.Requests.Where(request => request.Path == "/v3/event").Select(request => Record(request.Body)).Where(record => (int)record["level"]! >= 0)];

    /// <summary>
    /// Parses twice, because the envelope's data is a string that itself contains JSON.
    /// </summary>
    private static JObject Record(string body) => JObject.Parse((string)JObject.Parse(body)["data"]!);

    private static List<string> Names(LoopbackServer server) => Records(server).ConvertAll(record => (string)record["type"]!);

    private TestGame Start(LoopbackServer server, int timeoutSeconds = 30)
    {
        _store.Write(ServiceSettings.FileName, $$"""{"Host":"{{server.Address}}","GameId":"vask","SecretKey":"{{Secret}}","TimeoutSeconds":{{timeoutSeconds}}}""");
        var game = TestGame.WithoutBoot(_store);
        try
        {
            var start = game.Host.Run(Ombrelux.Init().StartUp());
            FakeWeb.StepUntil(game.Host, () => start.IsDone);
            // Startup may send events of its own. Waiting for them keeps them from mixing with
            // those of the test.
            FakeWeb.StepUntil(game.Host, () => !OmbreluxCore.Instance!.IsSending);
            return game;
        }
        catch
        {
            game.Dispose(); // or every later test on this thread would fail too
            throw;
        }
    }
}
