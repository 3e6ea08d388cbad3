/*
 * Runs whole games against a loopback server that plays the social host, and checks which player
 * name survives when the host fails. Respond is the server's side: it keeps the name in
 * _nameOnServer, then answers normally or with _fault. A test breaks or restores the host by
 * setting _fault, and drives the client through Rename and UploadContent, which step the game
 * until the service reports back. The shared _store carries the host settings and the saved player
 * across restarts.
 */
using Engine;
using Game.App;
using Game.Integration;
using Game.Levels;
using Game.Social;
using Game.Social.Screens;
using Game.Tests.Integration;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Social;

/// <summary>The whole game against a social host that comes and goes.</summary>
public sealed class SocialStartTests : IDisposable
{
    private readonly MemoryStore _store = new();
    private readonly LoopbackServer _server;
    private string _nameOnServer = "Ann";

    /// <summary>Replaces the server's answer; the request still takes effect.</summary>
    private string? _fault;

    public SocialStartTests()
    {
        _server = new(Respond);
        // Needs the server's address, so it follows the server's creation, and it precedes any
        // game that reads the settings from the store.
        SetHosts(development: _server.Address);
    }

    private static SocialPlayerService Service => SocialPlayerService.Current;

    public void Dispose() => _server.Dispose();

    [Fact]
    public void WithoutAStoredPlayerADeadHostOnlyHidesTheProfile()
    {
        _fault = LoopbackServer.Cut;
        using var game = Start();
        Assert.Null(Scenes.Find<PlayerProfileButton>());
    }

    [Fact]
    public void AnOfflineStartUsesTheStoredPlayerAndNeverUploadsItsOldName()
    {
        using var game = Start();
        Assert.Equal(PlayerUpdateResult.Stored, Rename(game, "Bea"));
        _fault = LoopbackServer.Cut;
        // The server's name now differs from the stored "Bea", so the last assertion can tell
        // which side won.
        _nameOnServer = "Cleo";
        game.RestartAfterKill();
        Assert.Equal("Bea", Service.GetPlayer().playerName);
        Assert.NotNull(Scenes.Find<PlayerProfileButton>());

        _fault = null;
        UploadContent(game);
        // An upload that carried the stored name would have turned "Cleo" back into "Bea" on the
        // server.
        Assert.Equal(("Cleo", "Cleo"), (_nameOnServer, Service.GetPlayer().playerName));
    }

    [Fact]
    public void ARenameWhoseAnswerWasLostIsNotUndone()
    {
        using var game = Start();
        _fault = LoopbackServer.Cut;
        // Respond stores "Bea" before the connection is cut, so the server has the new name
        // although the client sees a failure.
        Assert.Equal(PlayerUpdateResult.Unreachable, Rename(game, "Bea"));

        _fault = null;
        UploadContent(game);
        Assert.Equal(("Bea", "Bea"), (_nameOnServer, Service.GetPlayer().playerName));
    }

    [Fact]
    public void TheLocalBackendNeverReplacesARealPlayer()
    {
        using var game = Start();
        SetHosts(development: "");
        game.Restart();
        // "me" is the id from the first start's answer. It is read before Rename runs, as tuple
        // elements are evaluated from left to right.
        Assert.Equal(("me", PlayerUpdateResult.Unreachable), (Service.GetPlayer().socialId, Rename(game, "Bea")));
    }

    [Fact]
    public void ASilentHostDelaysTheBootByTenSecondsAtMostAndStallsNoFrame()
    {
        _fault = LoopbackServer.Hang;
        using var game = TestGame.WithoutBoot(_store);
        game.SetRemote(new() { ["social_player_timeout"] = "600" });
        GameProgram.Start(game.Host);
        // The clock starts once the request has arrived, which leaves earlier boot work out of the
        // measured time.
        FakeWeb.StepUntil(game.Host, () => _server.Requests.Count > 0);

        // A frame that waited for the answer would outlast the real-time limit of StepUntil.
        double start = Time.Real;
        FakeWeb.StepUntil(game.Host, static () => Scenes.Find<GameManager>() != null);
        // The lower bound proves that the boot did wait for the host, the upper one that the
        // remote value of 600 is not used in full.
        Assert.InRange(Time.Real - start, 1, 11);
    }

    private static PlayerUpdateResult? Rename(TestGame game, string name)
    {
        PlayerUpdateResult? result = null;
        Service.UpdatePlayerName(name, answer => result = answer);
        game.WaitUntil(() => result != null);
        return result;
    }

    private static void UploadContent(TestGame game)
    {
        bool isDone = false;
        Service.OnPlayerUpdateSucceed += () => isDone = true;
        Service.UpdatePlayerInventory();
        game.WaitUntil(() => isDone);
    }

    private TestGame Start() => TestGame.Start(level: 4, era: 2, store: _store);

    /// <summary>Tests count as a debug build, which uses the development host.</summary>
    private void SetHosts(string development) =>
        _store.Write(ServiceSettings.FileName, $$"""{"SocialHost":"{{_server.Address}}","SocialDevelopmentHost":"{{development}}"}""");

    private string Respond(LoopbackServer.Request request)
    {
        // A body without playerName leaves the name as it is, so content uploads can't clear it.
        _nameOnServer = (string?)JObject.Parse(request.Body)["playerName"] ?? _nameOnServer;
        return _fault ?? LoopbackServer.Ok($$"""{"socialId":"me","playerName":"{{_nameOnServer}}"}""");
    }
}
