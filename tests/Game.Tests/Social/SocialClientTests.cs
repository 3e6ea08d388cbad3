using Engine;
using Game.Data;
using Game.Integration;
using Game.Tests.Integration;
using Newtonsoft.Json.Linq;
using OmbreluxSocial;
using SocialClient = OmbreluxSocial.Social;

namespace Game.Tests.Social;

/// <summary>The social client against an HTTP server on the loopback.</summary>
public sealed class SocialClientTests : IDisposable
{
    private const string Api = "/proxy/api/v1", Me = """{"socialId":"me","playerName":"Ann"}""";

    private static readonly TournamentRun _run = new(1, 2);
    private static readonly string[] _failures =
    [
        LoopbackServer.Response("400 Bad", """{"ErrorCode":4001,"Message":"no"}"""),
        LoopbackServer.Response("503 Busy", "<html>"),
        LoopbackServer.Ok("<html>"),
        "nonsense",
        LoopbackServer.Cut,
    ];

    private readonly Dictionary<string, Action> _operations;
    private readonly MemoryStore _store = new();
    private readonly LoopbackServer _server;
    private readonly List<string> _outcomes = [];
    private readonly int _mainThread = Environment.CurrentManagedThreadId;
    private Func<LoopbackServer.Request, string> _respond = static _ => LoopbackServer.Ok(Me);
    private TestGame _game;

    public SocialClientTests()
    {
        _server = new(request => _respond(request));
        _store.Write(
            ServiceSettings.FileName, $$"""{"SocialHost":"{{_server.Address}}","TeamsHost":"{{_server.Address}}/t","GameId":"vask","SecretKey":"key"}""");
        _game = Start();
        _operations = CreateOperations();
    }

    private static TournamentManager Tournaments => TournamentManager.Service;

    [Theory]
    [InlineData("player", Api + "/player/a%2Fb%3Fc/detail", "{}")]
    [InlineData("fetch", Api + "/player", "{}")]
    [InlineData("set score", Api + "/leaderboard/7/score", """{"leaderboardId":7,"score":60,"operation":"set"}""")]
    [InlineData("add score", Api + "/leaderboard/7/score", """{"leaderboardId":7,"score":10,"operation":"incr"}""")]
    [InlineData("whole board", Api + "/leaderboard/get_board_ext", """{"leaderboardId":7}""")]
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
        foreach (string response in _failures)
        {
            RespondAt(path, response);
            Assert.StartsWith("failed", Await(() => Send(operation)));
        }

        RespondAt(path, LoopbackServer.Ok(operation == "honors" ? "[]" : Me));
        Assert.Equal("ok", Await(() => Send(operation)));
        AssertRequest(path, fields);
    }

    [Theory]
    [InlineData("/all", """{"tournaments":[{"tournamentID":8}]}""", "{}")]
    [InlineData("/mine", """{"myTournamentIds":[{"id":8,"scheduleId":2}]}""", "{}")]
    [InlineData("/result", """{"myTournamentResults":[{"tournamentID":8}]}""", "{}")]
    [InlineData("/get_board", """{"boardPlayers":[{"score":8}]}""", """{"tournamentId":1,"scheduleID":2}""")]
    public void AFailingTournamentReadGivesTheLastGoodAnswer(string read, string answer, string fields)
    {
        string path = Api + "/tournament" + read;
        RespondAt(path, LoopbackServer.Cut);
        Assert.Equal("", Await(Read));
        foreach (string response in _failures.Prepend(LoopbackServer.Ok(answer)))
        {
            RespondAt(path, response);
            Assert.Equal("8", Await(Read));
        }

        AssertRequest(path, fields);

        void Read() => (read switch
        {
            "/all" => () => TournamentRepository.GetTournaments(all => Record(string.Concat(all.tournaments.Select(static run => run.tournamentID)))),
            "/mine" => () => TournamentRepository.GetMyTournaments(runs => Record(string.Concat(runs.Select(static run => run.TournamentId)))),
            "/result" => () => TournamentRepository.GetMyTournamentResults(runs => Record(string.Concat(runs.Select(static run => run.tournamentID)))),
            _ => (Action)(() => TournamentRepository.GetBoard(_run, (board, _) => Record(string.Concat(board.boardPlayers.Select(static entry => entry.score))))),
        })();
    }

    [Fact]
    public void ScoresAreKeptThroughEveryFailureOfBothUploads()
    {
        foreach (var (index, response) in _failures.Index())
        {
            _respond = _ => response;
            Assert.Equal("ok", Await(() => TournamentRepository.AddScore(_run, 5, _ => Succeed(), Fail)));

            // The next upload goes out only once the failed one has ended.
            int sent = Bodies("/tournament/scores").Count;
            StepUntil(() =>
            {
                TournamentRepository.SyncOfflineScores(_run);
                return Bodies("/tournament/scores").Count > sent + 1;
            });
            Assert.Equal(index + 1, TournamentDataStore.GetOfflineScores(_run).Count);
        }

        AssertRequest(Api + "/tournament/score", """{"tournamentId":1,"scheduleID":2,"score":5}""");
        AssertRequest(Api + "/tournament/scores", """{"tournamentId":1,"scheduleID":2}""");
    }

    [Fact]
    public void TwoPollsUploadOnceAndAScoreMadeMeanwhileIsKept()
    {
        TournamentDataStore.SaveOfflineScore(_run, 3);
        TournamentRepository.SyncOfflineScores(_run);
        TournamentRepository.SyncOfflineScores(_run);
        TournamentDataStore.SaveOfflineScore(_run, 4);
        StepUntil(() => TournamentDataStore.GetOfflineScores(_run).Count < 2);

        Assert.Equal(4, Assert.Single(TournamentDataStore.GetOfflineScores(_run)).Score);
        Assert.Single(Bodies("/tournament/scores"));
    }

    [Theory]
    [InlineData("save", "400 Bad", """{"ErrorCode":4001,"Message":"Name taken"}""", "failed: Name taken")]
    [InlineData("save", "400 Bad", "null", "failed: Error code is null")]
    [InlineData("team", "500 Oops", "<html>", "failed: Error parsing response, error: ")]
    [InlineData("claim", "400 Bad", """{"ErrorCode":4001,"Message":"no"}""", "failed: Error 4001: no")]
    [InlineData("save", "201 Created", "Created", "ok")]
    [InlineData("save", "201 Created", "{}", "ok")]
    [InlineData("claim", "201 Created", "Created", "ok")]
    [InlineData("save", "204 No Content", "", "failed")]
    [InlineData("claim", "204 No Content", "", "failed")]
    public void StatusAndBodyDecideTheOutcome(string operation, string status, string body, string outcome)
    {
        _respond = _ => LoopbackServer.Response(status, body);
        Assert.StartsWith(outcome, Await(() => Send(operation)));
        Assert.Equal((operation, outcome) == ("save", "ok") ? "Zoë" : "Ann", SocialClient.Instance.GetPlayer().playerName);
    }

    [Fact]
    public void EveryOperationTimesOutAtASilentServer()
    {
        var board = new Leaderboard(7);
        Await(() => board.Init(Succeed, Fail));
        SetTimeouts(1);
        (_respond, int count) = (static _ => LoopbackServer.Hang, _operations.Count + 5);
        _outcomes.Clear();
        TournamentDataStore.SaveOfflineScore(new(9, 9), 1);
        TournamentRepository.SyncOfflineScores(new(9, 9));
        _operations.Values.ToList().ForEach(static send => send());
        board.AddScore(1, _ => Succeed(), Fail);
        TournamentManager.IsOnline(isOnline => Fail($"online {isOnline}"));
        TournamentRepository.GetTournaments(_ => Fail("stored runs"));
        TournamentRepository.GetBoard(_run, (_, isStored) => Fail($"stored board {isStored}"));
        TournamentRepository.AddScore(_run, 5, _ => Fail("kept"), _ => Succeed());

        StepUntil(() => _outcomes.Count >= count && _game.LogLines.Exists(static line => line.Contains("Failed to sync scores")));
        _game.Wait(0.1f);
        Assert.Equal(count, _outcomes.Count);
        Assert.All(_outcomes, static outcome => Assert.Matches("^failed(?!.*(online True|board False))", outcome));
    }

    [Theory]
    [InlineData("200 OK", true)]
    [InlineData("404 Not Found", false)]
    [InlineData(null, false)]
    public void TheHealthCheckIsAPlainGet(string? status, bool isOnline)
    {
        _respond = _ => status == null ? LoopbackServer.Cut : LoopbackServer.Response(status, "fine");
        Assert.Equal($"{isOnline}", Await(() => TournamentManager.IsOnline(result => Record($"{result}"))));

        var request = _server.Requests[^1];
        Assert.Equal(("/", "", false), (request.Path, request.Body, request.Headers.ContainsKey("X-Game-Id")));
        Assert.Contains(_game.LogLines, line => line.Contains(isOnline ? "Server is healthy: fine" : "Server health check failed: "));
    }

    [Fact]
    public void ASecondInitIsRefusedWithoutARequest()
    {
        var board = new Leaderboard(7);
        Await(() => board.Init(Succeed, Fail));
        int requests = _server.Requests.Count;
        SocialClient.Instance.OnInitializeCallback += Succeed;
        SocialClient.Instance.OnInitializeFailedCallback += Fail;

        Assert.Equal("failed: Multiple init requested", Await(() => SocialClient.Instance.Init(new(OmbreluxEnvironment.Production))));
        Assert.Equal("failed: Multiple init requested", Await(() => board.Init(Succeed, Fail)));
        Assert.Equal(requests, _server.Requests.Count);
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

        Assert.Equal(
            "me 70,bob 50", Await(() => board.GetLeaderboard(all => Record(string.Join(',', all.global.records.Select(entry => $"{entry.socialId} {entry.score}"))), Fail)));
        Assert.Equal(["set 60", "incr 10"], Bodies("/leaderboard/7/score").Select(body => $"{body["operation"]} {body["score"]}"));
        Assert.Single(Bodies("/leaderboard/get_board_ext"));
    }

    [Fact]
    public void ScoresMadeOfflineSurviveARestartAndCountOnceInTheResult()
    {
        var state = TournamentState.Running;
        bool hasJoined = false;
        bool isOnline = true;
        bool isClaimed = false;
        int total = 0;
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

    private static TournamentData Run(TournamentState state) => new() { tournamentID = 1, scheduleID = 2, tournamentState = state };

    private static void SetTimeouts(int seconds)
    {
        string[] keys = ["social_player_timeout", "tournament_base_timeout", "tournament_add_score_timeout", "tournament_add_scores_timeout", "tournament_health_check_timeout"];
        ServiceSettings.Current.TimeoutSeconds = seconds;
        RemoteConfig.Init(JObject.FromObject(new { tag = "", data = new { keys, values = keys.Select(_ => $"{seconds}") } }).ToString());
    }

    private Dictionary<string, Action> CreateOperations() => new()
    {
        ["fetch"] = () => SocialClient.Instance.FetchPlayer(Succeed, Fail),
        ["player"] = () => new SocialIdPlayerCache().GetPlayer("a/b?c", _ => Succeed(), Fail, Fail),
        ["save"] = () => SocialClient.Instance.UpdatePlayer(new() { playerName = "Zoë", profilePicture = "cat", content = "x" }, Succeed, Fail, Fail),
        ["board"] = () => new Leaderboard(7).Init(Succeed, Fail),
        ["honors"] = () => HonorWall.GetHonors(_ => Succeed(), Fail),
        ["grant"] = () => HonorWall.GrantHonor(4, Succeed, Fail),
        ["teams"] = () => TeamsOps.GetTeams(Filter.ByName, _ => Succeed(), Fail),
        ["team"] = () => TeamsOps.GetTeamDetail("red", _ => Succeed(), Fail),
        ["join team"] = () => TeamsOps.JoinTeam("red", _ => Succeed(), Fail),
        ["leave team"] = () => TeamsOps.LeaveTeam("red", _ => Succeed(), Fail),
        ["create team"] = () => TeamsOps.CreateTeam(new() { teamName = "Red", maxMemberCount = 9 }, _ => Succeed(), Fail),
        ["update team"] = () => TeamsOps.UpdateTeam(new() { teamId = "red", isPrivate = true }, _ => Succeed(), Fail),
        ["promote"] = () => TeamsOps.PromoteMember("red", "bob", _ => Succeed(), Fail),
        ["demote"] = () => TeamsOps.DemoteMember("red", "bob", _ => Succeed(), Fail),
        ["ban"] = () => TeamsOps.BanMember("red", "bob", _ => Succeed(), Fail),
        ["kick"] = () => TeamsOps.KickMember("red", "bob", _ => Succeed(), Fail),
        ["first runs"] = () => TournamentOps.GetTournamentInitialConfig(_ => Succeed(), Fail),
        ["join run"] = () => new Tournament(Run(TournamentState.Running)).Join(_ => Succeed(), Fail, segmentId: 3),
        ["claim"] = () => new TournamentResult(Run(TournamentState.Completed)).Claim(Succeed, Fail),
        ["whole board"] = () => new Leaderboard(7).Init(Succeed, Fail),
        ["set score"] = () => WithBoard(board => board.SetScore(60, _ => Succeed(), Fail)),
        ["add score"] = () => WithBoard(board => board.AddScore(10, _ => Succeed(), Fail)),
    };

    private void Send(string operation) => _operations[operation]();

    private void WithBoard(Action<Leaderboard> use)
    {
        var board = new Leaderboard(7);
        board.Init(() => use(board), Fail);
    }

    /// <summary>Requests to other paths succeed.</summary>
    private void RespondAt(string path, string response) => _respond = request => request.Path == path ? response : LoopbackServer.Ok(Me);

    private void AssertRequest(string path, string fields)
    {
        var request = _server.Requests.FindLast(request => request.Path == path)!;
        Assert.Equal(("vask", PublisherRequests.Sign(request.Body, "key")), (request.Headers["X-Game-Id"], request.Headers["X-Signature"]));
        var body = JObject.Parse(request.Body);
        string userId = OmbreluxCore.Instance!.UserId;
        Assert.All(JObject.Parse(fields).Properties(), field => Assert.Equal($"{field}", $"{body.Property(field.Name)}"));
        Assert.Equal(userId, (string?)body["user_id"]);

        bool isGeneral = path.Split("/tournament")[^1] is "/all" or "/mine" or "/result" or "/init";
        Assert.Equal(!isGeneral && !path.StartsWith("/t/"), body.ContainsKey("requestId"));
        Assert.True(!isGeneral || userId == (string?)body["ombreluxId"]);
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
