using Engine;
using Game.Integration;
using Game.Tests.Integration;
using Game.Tests.Modes;
using Newtonsoft.Json.Linq;
using OmbreluxSocial;
using SocialClient = OmbreluxSocial.Social;

namespace Game.Tests.Social;

/// <summary>The social client against an HTTP server on the loopback.</summary>
public sealed class SocialClientTests : IDisposable
{
    private const string Api = "/proxy/api/v1", Me = """{"socialId":"me","playerName":"Ann"}""";

    private readonly MemoryStore _store = new();
    private readonly LoopbackServer _server;
    private readonly List<string> _outcomes = [];
    private readonly int _mainThread = Environment.CurrentManagedThreadId;
    private Func<LoopbackServer.Request, string> _respond = static _ => LoopbackServer.Ok(Me);
    private TestGame _game;

    public SocialClientTests()
    {
        _server = new(request => _respond(request));
        _store.Write(ServiceSettings.FileName, $$"""{"SocialHost":"{{_server.Address}}","TeamsHost":"{{_server.Address}}/t","GameId":"vask","SecretKey":"key","TimeoutSeconds":2}""");
        _game = Start();
    }

    private static TournamentManager Tournaments => TournamentManager.Service;

    [Theory]
    [InlineData("player", Api + "/player/a%2Fb%3Fc/detail", "{}")]
    [InlineData("save", Api + "/player/save", """{"playerName":"Zoë","profilePicture":"cat","content":"x","status":0,"badge":0}""")]
    [InlineData("board", Api + "/leaderboard/get_user", """{"leaderboardId":7}""")]
    [InlineData("honors", Api + "/honorwall", "{}")]
    [InlineData("grant", Api + "/honorwall/grant", """{"id":4}""")]
    [InlineData("teams", "/t/teams", """{"filter":"name"}""")]
    [InlineData("team", "/t/team_detail", """{"teamId":"red"}""")]
    [InlineData("join team", "/t/join_team", """{"teamId":"red"}""")]
    [InlineData("leave team", "/t/leave_team", """{"teamId":"red"}""")]
    [InlineData("create team", "/t/create_team", """{"teamName":"Red","maxMemberCount":9}""")]
    [InlineData("update team", "/t/update_team", """{"teamId":"red","isPrivate":true}""")]
    [InlineData("promote", "/t/promote_member", """{"teamId":"red","userId":"bob"}""")]
    [InlineData("demote", "/t/demote_member", """{"teamId":"red","userId":"bob"}""")]
    [InlineData("ban", "/t/ban_member", """{"teamId":"red","userId":"bob"}""")]
    [InlineData("kick", "/t/kick_member", """{"teamId":"red","userId":"bob"}""")]
    [InlineData("join run", Api + "/tournament/join", """{"tournamentId":1,"scheduleID":2,"SegmentId":3}""")]
    [InlineData("first runs", Api + "/tournament/init", "{}")]
    [InlineData("claim", Api + "/tournament/result/claim", """{"tournamentId":1,"scheduleID":2}""")]
    public void EveryOperationSendsItsRequestAndEndsInOneCallback(string operation, string path, string fields)
    {
        string[] failures = [LoopbackServer.Response("400 Bad", """{"ErrorCode":4001,"Message":"no"}"""), LoopbackServer.Response("503 Busy", "<html>"), LoopbackServer.Ok("<html>"), "nonsense", LoopbackServer.Cut];
        foreach (string response in failures)
        {
            _respond = _ => response;
            Assert.StartsWith("failed", Await(() => Send(operation)));
        }

        _respond = _ => LoopbackServer.Ok(operation == "honors" ? "[]" : Me);
        Assert.Equal("ok", Await(() => Send(operation)));
        var request = _server.Requests.FindLast(request => request.Path == path)!;
        Assert.Equal(("vask", PublisherRequests.Sign(request.Body, "key")), (request.Headers["X-Game-Id"], request.Headers["X-Signature"]));
        var body = JObject.Parse(request.Body);
        Assert.All(JObject.Parse(fields).Properties(), field => Assert.Equal($"{field}", $"{body.Property(field.Name)}"));
        Assert.Equal(OmbreluxCore.Instance!.UserId, (string?)body["user_id"]);
    }

    [Fact]
    public void ARefusalCarriesTheServersMessageAndASilentServerTimesOutWithoutStallingAFrame()
    {
        _respond = static _ => LoopbackServer.Response("400 Bad", """{"ErrorCode":4001,"Message":"Name taken"}""");
        Assert.Equal("failed: Name taken", Await(() => Send("save")));

        _respond = static _ => LoopbackServer.Hang;
        _outcomes.Clear();
        Send("save");
        _game.Host.Step();
        _game.Host.Step();
        Assert.Empty(_outcomes);
        StepUntil(() => _outcomes.Count > 0);
        Assert.StartsWith("failed", Assert.Single(_outcomes));
        Assert.Equal("Ann", SocialClient.Instance.GetPlayer().playerName);
    }

    [Fact]
    public void TheCachedLeaderboardShowsTheOwnScoreAtOnce()
    {
        _respond = static request => LoopbackServer.Ok(request.Path.EndsWith("_ext")
            ? """{"global":{"records":[{"socialId":"bob","score":50},{"socialId":"me","score":10}]}}"""
            : """{"socialId":"me","score":70}""");
        var board = new Leaderboard(7);
        Await(() => board.Init(Succeed, Fail));
        Await(() => board.SetScore(60, _ => Succeed(), Fail));
        Await(() => board.AddScore(10, _ => Succeed(), Fail));

        Assert.Equal("me 70,bob 50", Await(() => board.GetLeaderboard(all => Record(string.Join(',', all.global.records.Select(entry => $"{entry.socialId} {entry.score}"))), Fail)));
        Assert.Equal(["set 60", "incr 10"], Bodies("/leaderboard/7/score").Select(body => $"{body["operation"]} {body["score"]}"));
        Assert.Single(Bodies("/leaderboard/get_board_ext"));
    }

    [Fact]
    public void ScoresMadeOfflineSurviveARestartAndCountOnceInTheResult()
    {
        var (state, hasJoined, isOnline, isClaimed, total) = (TournamentState.Running, false, true, false, 0);
        _respond = request => !isOnline ? LoopbackServer.Cut : LoopbackServer.Ok(Answer(request.Path.Split("/tournament")[^1], JObject.Parse(request.Body)));
        Await(() => Tournaments.Init(Succeed));
        var tournament = Tournaments.GetTournamentById(1)!;
        Assert.StartsWith("failed", Await(() => tournament.AddScore(99, Succeed, Fail)));
        Await(() => tournament.Join(_ => Succeed(), Fail));
        Await(() => tournament.AddScore(5, Succeed, Fail));

        isOnline = false;
        Assert.Equal("ok", Await(() => tournament.AddScore(7, Succeed, Fail)));
        Assert.Equal("ok", Await(() => tournament.AddScore(8, Succeed, Fail)));
        Assert.Equal("20", Await(() => tournament.GetBoard(board => Record($"{board[0].score}"))));

        isOnline = true;
        Restart();
        StepUntil(() => TournamentDataStore.GetAllOfflineScoreTournaments().Count == 0);
        state = TournamentState.Completed;
        Restart();
        var result = Tournaments.GetTournamentResultById(1)!;
        Assert.Equal("20", Await(() => result.GetBoard(board => Record($"{board[0].score}"))));
        Assert.Single(Bodies("/tournament/scores"));
        Await(() => result.Claim(Succeed, Fail));
        StepUntil(() => Tournaments.GetTournamentResultById(1) == null);

        string Answer(string path, JObject body)
        {
            hasJoined |= path == "/join";
            isClaimed |= path == "/result/claim";
            total += path == "/score" ? (int)body["score"]! : path == "/scores" ? body["PlayerScores"]!.Sum(score => (int)score["Score"]!) : 0;
            string run = $$"""{"tournamentID":1,"scheduleID":2,"tournamentState":{{(int)state}}}""";
            return path switch
            {
                "/all" => $$"""{"tournaments":[{{(state == TournamentState.Running ? run : "")}}]}""",
                "/mine" => $$"""{"myTournamentIds":[{{(hasJoined ? """{"id":1,"scheduleId":2}""" : "")}}]}""",
                "/result" => $$"""{"myTournamentResults":[{{(state == TournamentState.Completed && !isClaimed ? run : "")}}]}""",
                "/score" => $$"""{"addedScore":{{body["score"]}}}""",
                "/join" or "/get_board" => $$"""{"boardPlayers":[{"socialId":"me","score":{{total}}}]}""",
                _ => Me,
            };
        }
    }

    [Theory]
    [InlineData(4002, "failed: Tournament has ended", 0)]
    [InlineData(4005, "failed: Tournament has ended", 0)]
    [InlineData(5000, "ok", 1)]
    public void ARefusedScoreIsKeptUnlessItsRunIsOver(int errorCode, string outcome, int keptScores)
    {
        _respond = _ => LoopbackServer.Response("400 Bad", $$"""{"ErrorCode":{{errorCode}}}""");
        Assert.Equal(outcome, Await(() => TournamentRepository.AddScore(new(1, 2), 5, _ => Succeed(), Fail)));
        Assert.Equal(keptScores, TournamentDataStore.GetOfflineScores(new(1, 2)).Count);
    }

    [Theory]
    [InlineData("201 Created", """{"addedScore":5}""")]
    [InlineData("202 Accepted", """{"addedScore":5}""")]
    public void AnyAcceptedScoreIsNeverSentAgain(string status, string body)
    {
        TournamentDataStore.SaveOfflineScore(new(1, 2), 3);
        _respond = _ => LoopbackServer.Response(status, body);
        TournamentRepository.SyncOfflineScores(new(1, 2));
        Assert.Equal("ok", Await(() => TournamentRepository.AddScore(new(1, 2), 5, _ => Succeed(), Fail)));
        StepUntil(() => TournamentDataStore.GetOfflineScores(new(1, 2)).Count == 0);
    }

    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    private void Send(string operation)
    {
        TournamentData Run(TournamentState state) => new() { tournamentID = 1, scheduleID = 2, tournamentState = state };
        Action send = operation switch
        {
            "player" => () => SocialClient.Instance.GetPlayer("a/b?c", _ => Succeed(), Fail, Fail),
            "save" => () => SocialClient.Instance.UpdatePlayer(new() { playerName = "Zoë", profilePicture = "cat", content = "x" }, Succeed, Fail, Fail),
            "board" => () => new Leaderboard(7).Init(Succeed, Fail),
            "honors" => () => HonorWall.GetHonors(_ => Succeed(), Fail),
            "grant" => () => HonorWall.GrantHonor(4, Succeed, Fail),
            "teams" => () => Teams.GetTeams(Filter.ByName, _ => Succeed(), Fail),
            "team" => () => Teams.GetTeamDetail("red", _ => Succeed(), Fail),
            "join team" => () => Teams.JoinTeam("red", _ => Succeed(), Fail),
            "leave team" => () => Teams.LeaveTeam("red", _ => Succeed(), Fail),
            "create team" => () => Teams.CreateTeam(new() { teamName = "Red", maxMemberCount = 9 }, _ => Succeed(), Fail),
            "update team" => () => Teams.UpdateTeam(new() { teamId = "red", isPrivate = true }, _ => Succeed(), Fail),
            "promote" => () => Teams.PromoteMember("red", "bob", _ => Succeed(), Fail),
            "demote" => () => Teams.DemoteMember("red", "bob", _ => Succeed(), Fail),
            "ban" => () => Teams.BanMember("red", "bob", _ => Succeed(), Fail),
            "kick" => () => Teams.KickMember("red", "bob", _ => Succeed(), Fail),
            "first runs" => () => TournamentRepository.GetTournamentInitialConfig(_ => Succeed(), Fail),
            "join run" => () => new Tournament(Run(TournamentState.Running)).Join(_ => Succeed(), Fail, segmentId: 3),
            _ => () => new TournamentResult(Run(TournamentState.Completed)).Claim(Succeed, Fail),
        };
        send();
    }

    private TestGame Start()
    {
        var game = TestGame.WithoutBoot(_store);
        var start = game.Host.Run(Ombrelux.Init().StartUp());
        FakeWeb.StepUntil(game.Host, () => start.IsDone);
        SocialClient.Instance.Init(new(OmbreluxEnvironment.Production));
        FakeWeb.StepUntil(game.Host, () => SocialClient.Instance.IsInitialized);
        return game;
    }

    private void Restart()
    {
        _game.Dispose();
        _game = Start();
        Await(() => Tournaments.Init(Succeed));
    }

    /// <summary>Starts an operation and returns its only outcome.</summary>
    private string Await(Action operation)
    {
        _outcomes.Clear();
        operation();
        FakeWeb.StepUntil(_game.Host, () => _outcomes.Count > 0);
        _game.Wait(0.1f);
        return Assert.Single(_outcomes);
    }

    private void StepUntil(Func<bool> condition) => FakeWeb.StepUntil(_game.Host, condition);

    private List<JObject> Bodies(string path) => [.. _server.Requests.Where(request => request.Path == Api + path).Select(request => JObject.Parse(request.Body))];

    private void Succeed() => Record("ok");

    private void Fail(string error) => Record("failed: " + error);

    private void Record(string outcome) => _outcomes.Add(Environment.CurrentManagedThreadId == _mainThread ? outcome : "wrong thread");
}
